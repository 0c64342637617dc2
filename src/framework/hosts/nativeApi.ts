/*
 * Runs the game inside a native app by calling static methods through the host bridge. The os the
 * host reports decides which calls go out, so a call meant for one platform does nothing on the
 * other.
 */
import { log } from '../../stage';
import type { AppMessage } from '../miniApp';
import type { NativeHost } from './globals';
import { HostApp } from './HostApp';
import { settings } from './settings';

/** What only mini-games have. */
const MISSING = [
  'showBannerAD',
  'showInterstitialAd',
  'showNativeAd',
  'reportAdClickNativeAd',
  'createMoreGameBtn',
  'addShortcut',
  'operateGameLive',
  'getShareVideoRank',
  'drawUrlImage',
  'showVideo',
  'subscribeMessage',
  'showAddFavoriteGuide',
  'StartRecordSound',
  'StopRecordSound',
  'PlayLastRecordSound',
];

/** The app for Android and iOS around the game. */
export class nativeApi extends HostApp {
  protected override readonly answers = {
    login: () => ({ code: null }),
    navigateToMiniGame: () => log.error('#23102559 未实现跳转'),
  };

  constructor(private readonly host: NativeHost) {
    super();
  }

  /**
   * The method is async, so a listed request reaches the caller as a rejected promise, not as a
   * synchronous throw.
   */
  override async ask(request: string, options?: object): Promise<unknown> {
    if (MISSING.includes(request)) throw new Error('Method not implemented.');
    return super.ask(request, options);
  }

  override isProduction(): boolean {
    return ['Android', 'iOS'].includes(this.host.os);
  }

  override fullScreenVideo(): void {
    if (this.host.os === 'iOS')
      this.host.callStaticMethod('RootViewController', 'loadFullScreenVideo', '');
  }

  /**
   * The message is itself the method's name, and '()V' is the JNI signature for no arguments and
   * no result, so the Java method must match both.
   */
  override tellApp(message: AppMessage): void {
    if (this.host.os === 'Android')
      this.host.callStaticMethod(settings.androidActivity, message, '()V');
  }
}
