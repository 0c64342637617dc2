import { uiModule, watchVideo } from '../framework/boxes';
import { miniGameService } from '../framework/miniGameService';
import { LevelBase, MainRoot } from '../shell/levels';
import { hasPower, playLevel } from '../shell/pages/play';

/**
 * A level that is its mode's whole scene. A host's own skin of such a scene may have buttons; these
 * are their handlers. Of these the game itself only shows `shareButton`: the page over the level has
 * the others.
 */
export abstract class SceneLevel<Given extends object = object> extends LevelBase<Given> {
  override readonly recordSeconds: number = 300;
  /** The tip is paid for. */
  protected hasSeenVideo = false;

  /** A video pays for the level's tip. */
  onBtnTool(): void {
    if (this.hasSeenVideo) {
      uiModule.showMessageBox('本关已经观看过视频');
      return;
    }
    const onRewarded = () => {
      this.hasSeenVideo = true;
      this.OnTips();
    };
    watchVideo({ label: '看视频获取提示', onRewarded });
  }

  async onBtnAgain(): Promise<void> {
    if (hasPower(this.m_mode, this.offersUnlimited)) await playLevel(this.m_mode);
  }

  async onBtnNextLevel(next = this.levelInfo.place + 1): Promise<void> {
    if (hasPower(this.m_mode)) await playLevel(this.m_mode, next);
  }

  /** Shares how the level was played, or at least the game. */
  async onBtnHelp(): Promise<void> {
    const app = miniGameService.getAppApiInstance();
    if (!app.isHaveShareVideo()) {
      app.shareAppMessage({});
      return;
    }
    app.gameRecordStop();
    uiModule.showLoading('正在提取录屏');
    await this.wait(1.5);
    uiModule.hideLoading();
    const share = () =>
      app.shareGameRecordVideo(
        () => {},
        (fault) => {
          uiModule.showMessageBox(fault ? '分享失败' : '录屏时间过短，请3秒后再试');
          app.gameRecordStart({ duration: this.recordSeconds });
        },
      );
    uiModule.showDialogBox({
      title: '分享',
      message: '确定分享视频?',
      onResult: (agrees) => agrees && share(),
    });
  }

  async onBtnReturn(): Promise<void> {
    await MainRoot.BackMain();
  }
}
