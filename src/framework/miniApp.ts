import type { Reading, Sensor } from '../stage';

/** What the native app around the game wants to know. */
export type AppMessage = 'SendRequre' | 'AgreePrivacy' | 'NotAgreePrivacy';

/** What some hosts do or know themselves, by the names that they have for it. */
export type HostRequest =
  | 'login'
  | 'getUserInfo'
  | 'getSetting'
  | 'authorize'
  | 'getLocation'
  | 'showModal'
  | 'showLoading'
  | 'hideLoading'
  | 'navigateToMiniProgram';

/** A list of the best players, which the host keeps and shows. False when the player refuses. */
export interface Ranking {
  commitRank(rankId: string, score: number): Promise<boolean>;
  showRank(rankId: string): Promise<boolean>;
}

/** The phone's desktop, on which players may put the game's sign. */
export interface Desktop {
  /** Rejects when the player or the host refuses. */
  addShortcut(): Promise<void>;
  isStartedFromIt(): boolean;
  /** Not all apps of a host offer it. */
  isShortcutOpen(): boolean;
}

/** Everything the game asks of the host that it runs in. */
export interface MiniApp {
  /** Called once, before anything else. */
  preCreateUnits(): void;
  /** A short buzz of the device. */
  vibrate(): void;
  /**
   * Exactly one of `onRewarded` (seen to its end) and `onFail` runs, then `onClosed`. The label
   * says what the video pays for.
   */
  loadAndShowVideoAd(
    onRewarded: () => void,
    onFail: (message: string) => void,
    onClosed: (() => void) | null,
    label: string,
  ): void;
  reportAnalytics(event: string, payload: Record<string, string | number>): void;
  /** Ends by itself after that many seconds. */
  gameRecordStart(options: { duration: number }): void;
  gameRecordStop(): void;
  isHaveShareVideo(): boolean;
  /** `onFail` without a fault means that the recording is too short. */
  shareGameRecordVideo(onOk: () => void, onFail?: (fault?: unknown) => void): void;
  shareAppMessage(options: { title?: string }): void;
  /** Whether the player can send the game to a friend. */
  canShareApp(): boolean;
  showToast(options: { title: string }): void;
  hideBanner(): void;
  showAppBoxAD(): void;
  /** Reports readings until the answer is called; a host without the sensor never does. */
  sense(sensor: Sensor, hear: (reading: Reading) => void): () => void;
  /** Whether `tilt` says that the phone stands on its head. Not every host can tell. */
  isOnItsHead(reading: Reading): boolean;
  /** Only the Android app listens. */
  tellApp(message: AppMessage): void;
  readonly desktop?: Desktop;
  readonly ranking?: Ranking;
  /**
   * The host's own answer; null where it has none, or doesn't even know the request. Rejects when it
   * or the player refuses.
   */
  ask(request: string, options?: object): Promise<unknown>;
  /** A recording waits to be shared. */
  isGameRecordOver(): boolean;
  /** The player is in one of the cities that the tunables name. */
  LocalInBlockCityList(): Promise<boolean>;
  /** A video of the app around the game; nobody hears when it ends. */
  fullScreenVideo(): void;
  /** No build for testers. */
  isProduction(): boolean;
}
