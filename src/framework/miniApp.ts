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
    count?: number,
  ): void;
  reportAnalytics(event: string, payload: Record<string, string | number>): void;
  /** Ends by itself after that many seconds. */
  gameRecordStart(options: { duration: number }): void;
  gameRecordStop(): void;
  isHaveShareVideo(): boolean;
  /** `onFail` without a fault means that the recording is too short. */
  shareGameRecordVideo(onOk: () => void, onFail?: (fault?: unknown) => void): void;
  shareAppMessage(options: { title?: string }): void;
  showToast(options: { title: string }): void;
  hideBanner(): void;
  showAppBoxAD(): void;
}
