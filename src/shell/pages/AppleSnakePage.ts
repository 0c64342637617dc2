import { uiModule, watchVideo } from '../../framework/boxes';
import { GAME_EVENT } from '../../framework/events';
import { gameManager } from '../../framework/gameManager';
import { type Button, click, type Direction, type Node, stage } from '../../stage';
import { directionPad, inputSystem, pageButtons } from '../input';
import { MainRoot } from '../MainRoot';
import { InGamePage, pageOver } from './InGamePage';
import { showCost } from './price';

/** Stands over the greedy wolf's board: it steers, and its tips and skips cost videos, not keys. */
class AppleSnakePage extends InGamePage {
  protected override showCosts(): void {
    showCost(this.node, 'TIpsBtn', MainRoot.GotTips ? undefined : 'video');
    showCost(this.node, 'SkipBtn', 'video');
  }

  OnDirBtn(direction: Direction, button: Button): void {
    // Whoever is in a hurry sees that this one did not count.
    if (inputSystem.enableInput) inputSystem.OnOnceDown(direction);
    else button.refuse();
  }

  protected override get isStuck(): boolean {
    return inputSystem.isStuck;
  }

  protected override get isWon(): boolean {
    return inputSystem.isWon;
  }

  /** Once paid for, the way to win can be seen again and again. */
  override async OnTipsBtn(): Promise<void> {
    if (this.isWon) return;
    if (MainRoot.GotTips) await this.showGuide();
    else
      watchVideo({
        label: '看广告获取提示',
        onRewarded: () => {
          MainRoot.GotTips = true;
          this.showGuide();
        },
      });
  }

  /** The way begins where the level does, so the board starts afresh. */
  private async showGuide(): Promise<void> {
    if (await gameManager.selectMode(this.m_mode)) stage.bus.emit(GAME_EVENT.ON_TIPS_OPEN);
  }

  override OnNextLevelBtn(): void {
    if (this.isWon) return;
    const video = '看视频跳关';
    const skip = () => MainRoot.LevelSystem.SkipLevel(this.m_mode);
    const { lastWarning } = this;
    if (!lastWarning) watchVideo({ label: video, onRewarded: skip });
    else
      uiModule.showDialogBox({
        title: '从头再玩',
        message: lastWarning,
        ok: '跳过',
        cancel: '不跳',
        video,
        onResult: (agrees) => agrees && skip(),
      });
  }
}

export const snakePage = (): Node =>
  pageOver(
    'AppleSnakePage',
    AppleSnakePage,
    directionPad((direction) => ({
      name: pageButtons[direction],
      click: click(AppleSnakePage, 'OnDirBtn', direction),
    })),
  );
