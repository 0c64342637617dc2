/*
 * Adapts the WeChat host and sends events to the uma statistics object when one is present.
 * preCreateUnits sets up sharing, the video and the statistics, and has to run before
 * reportAnalytics for events to be tracked under the configured key.
 */
import type { HostRequest } from '../miniApp';
import type { WeChatHost } from './globals';
import { weChatSensors } from './hostSensor';
import { MiniGameApp } from './MiniGameApp';
import { settings } from './settings';

/** WeChat with statistics of its own. No host gets it yet. */
export class wxApi extends MiniGameApp<WeChatHost> {
  protected readonly adUnitId = settings.adverts.wx;
  protected override readonly requests: readonly HostRequest[] = [
    'login',
    'getUserInfo',
    'showLoading',
    'hideLoading',
    'navigateToMiniProgram',
  ];
  protected override readonly answers = {
    addShortcut: () => false,
    clearMemory: () => this.host.triggerGC?.(),
    createRewardedVideoAd: () => this.videoAd(),
    // Passes the options on under the host's own request name, which is why navigateToMiniProgram
    // is among the requests above.
    navigateToMiniGame: (options: object) => this.ask('navigateToMiniProgram', options),
  };
  protected readonly sensors = weChatSensors(this.host);

  override preCreateUnits(): void {
    this.host.showShareMenu?.({});
    this.shareMemory();
    // The result is dropped here; the call is made for its effect alone.
    this.videoAd();
    globalThis.uma?.init({
      appKey: settings.analyticsKey,
      useOpenid: false,
      autoGetOpenid: true,
      debug: true,
      uploadUserInfo: true,
    });
  }

  override reportAnalytics(event: string, payload: Record<string, string | number>): void {
    globalThis.uma?.trackEvent(event, payload);
  }

  override shareAppMessage({ title }: { title?: string }): void {
    this.host.shareAppMessage?.({ title });
  }
  override canShareApp(): boolean {
    return true;
  }

  /**
   * Fixed for this host, whatever settings.isProduction says.
   */
  override isProduction(): boolean {
    return true;
  }
}
