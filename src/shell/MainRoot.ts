import { uiModule } from '../framework/boxes';
import { GAME_EVENT } from '../framework/events';
import { gameManager } from '../framework/gameManager';
import type { GAME_MODE } from '../framework/modes';
import { type Component, stage } from '../stage';
import type { PAGE } from './levels/enums';
import type { LevelEntry } from './levels/LevelInfo';
import type { LevelSystem } from './levels/LevelSystem';
import type { WayToWin } from './solution';

/** What a page is told when it opens. */
export interface PageData {
  mode?: GAME_MODE;
  /** The level that has just been won. */
  level?: number;
  title?: string;
  tips?: string;
  winText?: string;
  loseText?: string;
  onReward?: (() => void) | null;
  onClose?: (() => void) | null;
}

export interface Pages {
  /**
   * True once the page stands. False when it can't be loaded, which the player has been told, and
   * when he has gone elsewhere meanwhile.
   */
  OpenPage(name: PAGE, data?: PageData): Promise<boolean>;
  ClosePage(name: PAGE): void;
  CloseAllPage(): void;
  /** Fetches pages before they are asked for. */
  Prefetch(...names: PAGE[]): Promise<void>;
}

/** Where levels, pages and menus find one another. The start fills it. */
class Root {
  UISystem!: Pages;
  LevelSystem!: LevelSystem;
  WayToWin!: (level: LevelEntry) => Promise<WayToWin | undefined>;
  private gotTips = false;

  /** Leaves the scene and all its pages for the hall. False when the hall can't be shown. */
  async BackMain(): Promise<boolean> {
    const stands = await gameManager.returnMainScene();
    if (stands) this.UISystem.CloseAllPage();
    return stands;
  }

  /** Ends a level with its last page. Where that can't be had, the player is back in the hall. */
  async ShowResult(level: Component, page: PAGE, data: PageData): Promise<void> {
    uiModule.hushMessages();
    const stands = await this.UISystem.OpenPage(page, data);
    if (!stands && level.isValid) await this.BackMain();
  }

  /** The tips of the running level are paid for. */
  get GotTips(): boolean {
    return this.gotTips;
  }
  set GotTips(got: boolean) {
    this.gotTips = got;
    stage.bus.emit(GAME_EVENT.ON_TIPS_GOT);
  }
}

export const MainRoot = new Root();
