/*
 * Adapts the ByteDance host to the game: sensors, rewarded video, ranking, desktop shortcut,
 * screen recording and statistics. Several host functions are called optionally, so an older host
 * or another app of the house yields a default or nothing instead of throwing. The recording
 * exists only after preCreateUnits has run.
 */
import { log } from '../../stage';
import type { Desktop, HostRequest } from '../miniApp';
import type { ByteDanceHost } from './globals';
import { hostSensor, scaled } from './hostSensor';
import { MiniGameApp } from './MiniGameApp';
import { type Recorder, Recording } from './Recording';
import { settings } from './settings';
import { ttRanking } from './ttRanking';

/** What the host calls a start from the sign on the desktop. */
const FROM_DESKTOP = '021020';
/** The house's apps that put no signs there. */
const WITHOUT_SIGNS = ['Toutiao', 'XiGua', 'news_article_lite'];

/** ByteDance. */
export class ttApi extends MiniGameApp<ByteDanceHost> {
  protected readonly adUnitId = settings.adverts.tt;
  protected readonly sensors = {
    // In g and downwards.
    tilt: hostSensor(this.host, 'Accelerometer', (reading) => scaled(reading, -10)),
    turn: hostSensor(this.host, 'Gyroscope', (reading) => reading, 20),
  };

  protected override readonly answers = {
    createRewardedVideoAd: () => this.videoAd(),
    navigateToMiniGame: () => log.error('#1000102904 未实现跳转'),
  };
  protected override readonly requests: readonly HostRequest[] = [
    'login',
    'getUserInfo',
    'getSetting',
    'authorize',
    'showModal',
    'showLoading',
    'hideLoading',
  ];
  /**
   * The ranking receives this object before its construction is finished, which works because
   * ttRanking's constructor only stores it and asks later.
   */
  readonly ranking = new ttRanking(this, this.host);

  readonly desktop: Desktop = {
    addShortcut: () =>
      new Promise((resolve, reject) => {
        // Without this rejection the promise would stay pending on such a host, because the
        // optional call below would never reach a callback.
        if (!this.host.addShortcut) reject(new Error('an old host'));
        this.host.addShortcut?.({ success: () => resolve(), fail: reject });
      }),
    // Without launch options the comparison is with undefined and gives false.
    isStartedFromIt: () => this.host.getLaunchOptionsSync?.().scene === FROM_DESKTOP,
    isShortcutOpen: () => !WITHOUT_SIGNS.includes(this.appName),
  };

  override preCreateUnits(): void {
    this.recording = new Recording(recorderOf(this.host));
    this.shareMemory();
  }

  override vibrate(): void {
    this.host.vibrateShort?.({});
  }

  /** The house's app for novels shows no videos of others. */
  override isHaveShareVideo(): boolean {
    return super.isHaveShareVideo() && this.appName !== 'novelapp';
  }

  /**
   * Empty when the host can't tell its name. An empty name is in no list of exceptions, so
   * isShortcutOpen then answers true.
   */
  private get appName(): string {
    return this.host.getSystemInfoSync?.().appName ?? '';
  }

  override reportAnalytics(event: string, payload: Record<string, string | number>): void {
    this.host.reportAnalytics?.(event, payload);
  }
}

/**
 * Wraps the host's recorder in the form Recording takes, or gives null when there is none.
 * Stopping hands on just the video's path. If the host can't share, neither success nor fail is
 * called.
 */
function recorderOf(host: ByteDanceHost): Recorder | null {
  const recorder = host.getGameRecorderManager?.();
  if (!recorder) return null;
  return {
    start: (duration) => recorder.start({ duration }),
    stop: () => recorder.stop(),
    onStop: (hear) => recorder.onStop(({ videoPath }) => hear(videoPath)),
    share: (videoPath, success, fail) =>
      host.shareAppMessage?.({ channel: 'video', extra: { videoPath }, success, fail }),
  };
}
