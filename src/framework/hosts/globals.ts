/*
 * Describes the objects that hosts put beside the game, so that `findHost` can tell them apart and
 * the adapters can call them. These are types alone and check nothing at run time. The hosts'
 * methods are mostly optional, which makes the compiler demand `?.` or a test before a call, so
 * that an old host without a method does not crash the game.
 */
import type { Reading } from '../../stage';
import type { HostRequest } from '../miniApp';
import type { VideoAd } from './videoAd';

/** Hosts answer most requests through these. */
export interface Answers {
  /**
   * `MiniGameApp.ask` passes the two ends of a promise here, so a request settles when the host
   * calls either.
   */
  success?(answer?: unknown): void;
  fail?(fault: unknown): void;
}

/** Which of these a reading has depends on the host and the sensor. */
export interface HostReading extends Reading {
  alpha: number;
  beta: number;
  gamma: number;
  /**
   * Off iOS, `weChatSensors` reads this where it is present, else the reading itself.
   */
  result?: Reading;
}

interface SensorStart extends Answers {
  interval?: string | number;
}

/**
 * Gives no way to take the listener back, so `hostSensor` registers one and changes whom it tells.
 */
type Listen = (hear: (reading: HostReading) => void) => void;

/**
 * One optional method for each `HostRequest`: a name added there is known here without a change.
 */
type Requests = { [Name in HostRequest]?: (options: Answers) => void };

/** What the mini-game hosts have in common. Older versions of each lack some of it. */
export interface MiniGame extends Requests {
  createRewardedVideoAd?(options: { adUnitId: string }): VideoAd | null;
  showToast?(options: { title: string }): void;
  shareAppMessage?(options: ShareOptions): void;
  getSystemInfoSync?(): { platform: string; appName?: string };
  onMemoryWarning?(hear: () => void): void;
  triggerGC?(): void;

  startAccelerometer?(options: SensorStart): void;
  stopAccelerometer?(options: Answers): void;
  onAccelerometerChange?: Listen;
  startGyroscope?(options: SensorStart): void;
  stopGyroscope?(options: Answers): void;
  onGyroscopeChange?: Listen;
  startDeviceMotionListening?(options: SensorStart): void;
  stopDeviceMotionListening?(options: Answers): void;
  onDeviceMotionChange?: Listen;
}

interface ShareOptions extends Answers {
  title?: string;
  channel?: string;
  extra?: { videoPath: string };
}

export interface KuaishouHost extends MiniGame {
  getGameRecorder?(): {
    start(): void;
    stop(): void;
    /**
     * A result without `videoID` leaves `Recording` with nothing to share.
     */
    on(event: 'stop', hear: (result?: { videoID?: string }) => void): void;
    publishVideo(options: { video: string; callback(fault?: unknown): void }): void;
  } | null;
}

export interface ByteDanceHost extends MiniGame {
  getGameRecorderManager?(): {
    start(options: { duration: number }): void;
    stop(): void;
    onStop(hear: (result: { videoPath: string }) => void): void;
  } | null;
  vibrateShort?(options: Answers): void;
  reportAnalytics?(event: string, payload: Record<string, string | number>): void;
  setUserGroup?(options: { groupId: string }): void;
  getOpenDataContext?(): { postMessage(message: object): void };
  addShortcut?(options: Answers): void;
  getLaunchOptionsSync?(): { scene?: string };
}

/** vivo and OPPO share the name of their object. */
export interface QuickGameHost extends MiniGame {
  getProvider?(): string;
  subscribeCompass?(options: { callback(reading: Reading): void }): void;
}

export interface WeChatHost extends MiniGame {
  showShareMenu?(options: object): void;
}

interface Analytics {
  init(options: Record<string, string | boolean>): void;
  trackEvent(event: string, payload: Record<string, string | number>): void;
}

export interface NativeHost {
  os: string;
  callStaticMethod(className: string, method: string, signature: string): void;
}

// Each host puts one object of its own beside the game.
declare global {
  // `var` is needed: `let` and `const` would not make these properties of `globalThis`, from which
  // `findHost` takes them.
  var ks: KuaishouHost | undefined;
  var tt: ByteDanceHost | undefined;
  var qg: QuickGameHost | undefined;
  var wx: WeChatHost | undefined;
  var hbs: object | undefined;
  var uma: Analytics | undefined;
  var nativeHost: NativeHost | undefined;
}
