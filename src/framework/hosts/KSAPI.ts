/*
 * Adapts a Kuaishou host, or WeChat's with `isWeChat`, to what the game asks of a host. The
 * constructor picks the sensors; `preCreateUnits` then makes the recording and the video advert,
 * and until it has run, starting or stopping a recording does nothing. The functions below the
 * class turn the host's own calls into the shared `Sense` and `Recorder`.
 */
import type { Reading } from '../../stage';
import { log } from '../../stage';
import type { KuaishouHost } from './globals';
import { hostSensor, weChatSensors } from './hostSensor';
import { MiniGameApp } from './MiniGameApp';
import { type Recorder, Recording } from './Recording';
import { settings } from './settings';

/** Kuaishou. WeChat, whose runtime it copies, is served too. */
export class KSAPI extends MiniGameApp<KuaishouHost> {
  protected readonly adUnitId = settings.adverts.ks;
  protected readonly sensors: MiniGameApp['sensors'];
  protected override readonly answers = {
    createRewardedVideoAd: () => this.videoAd(),
    navigateToMiniGame: () => log.error('#501025 未实现跳转方法'),
  };
  private readonly isWeChat: boolean;

  constructor(host: KuaishouHost, { isWeChat = false } = {}) {
    super(host);
    this.isWeChat = isWeChat;
    this.sensors = isWeChat ? weChatSensors(host) : { tilt: tiltOf(host) };
  }

  override preCreateUnits(): void {
    this.recording = new Recording(recorderOf(this.host));
    this.videoAd();
  }

  override showToast(): void {}

  /** Its own sensor tells angles, not what hangs down. */
  override isOnItsHead(reading: Reading): boolean {
    return this.isWeChat && super.isOnItsHead(reading);
  }
}

const tiltOf = (host: KuaishouHost) =>
  hostSensor(
    host,
    'DeviceMotion',
    ({ alpha, beta, gamma }) => ({ x: alpha, y: beta, z: gamma }),
    'game',
  );

/**
 * Null on a host without a recorder: `Recording` then starts nothing, and sharing fails with an
 * error.
 */
function recorderOf(host: KuaishouHost): Recorder | null {
  const recorder = host.getGameRecorder?.();
  if (!recorder) return null;
  return {
    // The host is not told how long to record; `Recording` ends it with its own timer.
    start: () => recorder.start(),
    stop: () => recorder.stop(),
    onStop: (hear) => recorder.on('stop', (result) => hear(result?.videoID)),
    share: (video, onOk, onFail) =>
      recorder.publishVideo({ video, callback: (fault) => (fault ? onFail(fault) : onOk()) }),
  };
}
