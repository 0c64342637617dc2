import type { Reading, Sensor } from '../../stage';
import type { AppMessage, MiniApp } from '../miniApp';
import { settings } from './settings';

/**
 * A host that offers nothing. Where there are no adverts to watch, what they would pay is paid at
 * once. Each host overrides what it can do.
 */
export class HostApp implements MiniApp {
  /** What the adapter answers itself, whatever the host can do. */
  protected readonly answers: Record<string, (options: object) => unknown> = {};

  preCreateUnits(): void {}
  vibrate(): void {}
  loadAndShowVideoAd(
    onRewarded: () => void,
    _onFail: (message: string) => void,
    onClosed: (() => void) | null,
    _label: string,
  ): void {
    onRewarded();
    onClosed?.();
  }
  reportAnalytics(_event: string, _payload: Record<string, string | number>): void {}
  gameRecordStart(_options: { duration: number }): void {}
  gameRecordStop(): void {}
  isHaveShareVideo(): boolean {
    return false;
  }
  shareGameRecordVideo(_onOk: () => void, _onFail?: (fault?: unknown) => void): void {}
  shareAppMessage(_options: { title?: string }): void {}
  canShareApp(): boolean {
    return false;
  }
  showToast(_options: { title: string }): void {}
  hideBanner(): void {}
  showAppBoxAD(): void {}
  sense(_sensor: Sensor, _hear: (reading: Reading) => void): () => void {
    return () => {};
  }
  isOnItsHead(_reading: Reading): boolean {
    return false;
  }
  tellApp(_message: AppMessage): void {}
  async ask(request: string, options: object = {}): Promise<unknown> {
    return (await this.answers[request]?.(options)) ?? null;
  }
  isGameRecordOver(): boolean {
    return false;
  }
  async LocalInBlockCityList(): Promise<boolean> {
    return false;
  }
  fullScreenVideo(): void {}
  isProduction(): boolean {
    return settings.isProduction;
  }
}
