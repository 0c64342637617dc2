/*
 * Adapts the shared mini-game app to WeChat: it names the host requests, answers some calls itself
 * and adds statistics through the global uma. Preparation turns on sharing, makes a first call for
 * the video advert and starts the statistics, to which later events are reported.
 */
import type { WeChatHost } from '../framework/hosts/globals';
import { weChatSensors } from '../framework/hosts/hostSensor';
import { MiniGameApp } from '../framework/hosts/MiniGameApp';
import { settings } from '../framework/hosts/settings';
import type { HostRequest } from '../framework/miniApp';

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
    // Answers false without asking the host for anything.
    addShortcut: () => false,
    clearMemory: () => this.host.triggerGC?.(),
    createRewardedVideoAd: () => this.videoAd(),
    // The game's name for this request differs from WeChat's, so it is passed on under the one
    // listed in requests.
    navigateToMiniGame: (options: object) => this.ask('navigateToMiniProgram', options),
  };
  /**
   * Runs right after the base constructor, so host must be set by then.
   */
  protected readonly sensors = weChatSensors(this.host);

  override preCreateUnits(): void {
    this.host.showShareMenu?.({});
    this.shareMemory();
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
    // Without a global uma the event is dropped silently, just as init is skipped.
    globalThis.uma?.trackEvent(event, payload);
  }

  override shareAppMessage({ title }: { title?: string }): void {
    this.host.shareAppMessage?.({ title });
  }
  override canShareApp(): boolean {
    return true;
  }

  override isProduction(): boolean {
    return true;
  }
}
