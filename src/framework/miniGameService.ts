import type { Service } from './lifecycle';
import type { MiniApp } from './miniApp';

/** A plain web page: there are no adverts to watch, so what they would pay is paid at once. */
const webPage: MiniApp = {
  preCreateUnits() {},
  vibrate() {},
  loadAndShowVideoAd(onRewarded, _onFail, onClosed) {
    onRewarded();
    onClosed?.();
  },
  reportAnalytics() {},
  gameRecordStart() {},
  gameRecordStop() {},
  isHaveShareVideo: () => false,
  shareGameRecordVideo() {},
  shareAppMessage() {},
  showToast() {},
  hideBanner() {},
  showAppBoxAD() {},
};

class MiniGameService implements Service {
  private app = webPage;
  /** Names the host in the addresses of remote files. */
  readonly platformKey: string = 'h5';

  /** The host that the game runs in. */
  getAppApiInstance(): MiniApp {
    return this.app;
  }

  async loadService(): Promise<void> {
    this.app.preCreateUnits();
  }
}

export const miniGameService = new MiniGameService();
