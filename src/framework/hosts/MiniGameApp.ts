import type { Reading, Sensor } from '../../stage';
import type { HostRequest } from '../miniApp';
import { soundManager } from '../soundManager';
import type { MiniGame } from './globals';
import { HostApp } from './HostApp';
import type { Sense } from './hostSensor';
import type { Recording } from './Recording';
import { type VideoAd, watch } from './videoAd';

/** What the mini-game hosts do alike. */
export abstract class MiniGameApp<Host extends MiniGame = MiniGame> extends HostApp {
  /** Names the place where the videos are shown. */
  protected abstract readonly adUnitId: string;
  protected abstract readonly sensors: Partial<Record<Sensor, Sense>>;
  /** What is left to the host. */
  protected readonly requests: readonly HostRequest[] = ['login'];
  /** Only where recordings can be shared. */
  protected recording?: Recording;
  private ad: VideoAd | null = null;

  constructor(protected readonly host: Host) {
    super();
  }

  /** Made on the first call, and the same from then on. The host begins to load it at once. */
  protected videoAd(): VideoAd | null {
    this.ad ??= this.host.createRewardedVideoAd?.({ adUnitId: this.adUnitId }) ?? null;
    return this.ad;
  }

  override async loadAndShowVideoAd(
    onRewarded: () => void,
    onFail: (message: string) => void,
    onClosed: (() => void) | null,
  ): Promise<void> {
    const fault = await this.watch();
    try {
      if (fault === null) onRewarded();
      else onFail(fault);
    } finally {
      onClosed?.();
      soundManager.playMusic('BGM1');
    }
  }

  /** Whatever a host throws, the player gets an answer. */
  private async watch(): Promise<string | null> {
    try {
      return await watch(this.videoAd());
    } catch (fault) {
      return `视频错误  :${fault}`;
    }
  }

  override gameRecordStart({ duration }: { duration: number }): void {
    this.recording?.start(duration);
  }
  override gameRecordStop(): void {
    this.recording?.stop();
  }
  override isHaveShareVideo(): boolean {
    return this.recording !== undefined;
  }
  override shareGameRecordVideo(onOk: () => void, onFail?: (fault?: unknown) => void): void {
    this.recording?.share(onOk, (fault) => onFail?.(fault));
  }

  override isGameRecordOver(): boolean {
    return this.recording?.isOver ?? false;
  }

  override ask(request: string, options: object = {}): Promise<unknown> {
    const { host } = this;
    const known = this.requests.find((name) => name === request);
    const answer = known && host[known];
    if (!answer) return super.ask(request, options);
    return new Promise((success, fail) => {
      answer.call(host, { ...options, success, fail });
    });
  }

  /** The host tells when the phone needs memory elsewhere. */
  protected shareMemory(): void {
    this.host.onMemoryWarning?.(() => this.host.triggerGC?.());
  }

  override showToast(options: { title: string }): void {
    this.host.showToast?.(options);
  }

  override sense(sensor: Sensor, hear: (reading: Reading) => void): () => void {
    return this.sensors[sensor]?.(hear) ?? super.sense(sensor, hear);
  }

  override isOnItsHead({ y }: Reading): boolean {
    return y > 0.95;
  }
}
