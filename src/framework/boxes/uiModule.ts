import { log, type Node, type PictureName, stage } from '../../stage';
import { PATIENCE, within } from '../../stage/patience';
import { gameConfig } from '../gameConfig';
import { write } from '../parts';
import { soundManager } from '../soundManager';
import { readNumber } from '../storage';
import { REWARD_TYPE } from '../userService';
import { Dialog } from './dialog';
import { kvDialogBox, type Question } from './kvDialogBox';
import { kvLoading } from './kvLoading';
import { hushMessages, kvMessageBox } from './kvMessageBox';
import { owned } from './purse';
import { INFINITY_KEY, INFINITY_TIME_KEY, minutesText } from './unlimited';

/** Stacking of what lies over the scene; pages and the dialogs with a code of their own are at 0. */
enum UI_Z_INDEX {
  NORMAL = 0,
  DIALOG = 10,
  MESSAGE = 11,
  LOADING = 12,
}

/** There a message hides nothing of a dialog that sells or gives. */
const BELOW_PANEL = -370;

interface Opening {
  /** Else the layer above all scenes. */
  parent?: Node;
  order?: number;
}

/** Puts the shared boxes on the screen. */
class UiModule {
  private loading: Node | null = null;
  /** Grows when the boxes are closed. */
  private era = 0;

  /**
   * A short message that goes by itself; play goes on below it. It appears a little above the middle,
   * or where it hides nothing that matters.
   */
  showMessageBox(words: string, picture?: PictureName, y?: number): void {
    this.place(kvMessageBox(stage.overlay, words, picture, y), { order: UI_Z_INDEX.MESSAGE });
  }

  /** What was said in a level doesn't cover the page that ends it. */
  hushMessages(): void {
    hushMessages(stage.overlay);
  }

  showDialogBox(question: Question): void {
    this.place(kvDialogBox('kvDialogBox', question), { order: UI_Z_INDEX.DIALOG });
  }

  /** The same for what keys pay. It shows how many there are. */
  showBox(question: Question): void {
    const box = kvDialogBox('kvShowBox', { picture: 'things/key', ...question });
    const panel = box.child('showNode');
    panel?.append(owned(REWARD_TYPE.KEY, panel));
    this.place(box, { order: UI_Z_INDEX.DIALOG });
  }

  /** Boxes go with the page or scene that asked for them, also those that are only on their way. */
  closeBoxes(): void {
    this.era++;
    for (const node of stage.overlay.children) node.get<Dialog>(Dialog)?.hideAction();
  }

  /** There is one loading box, however often it is asked for, and one `hideLoading` removes it. */
  showLoading(words = '正在加载', parent = stage.overlay): void {
    if (!this.loading?.isValid) this.loading = kvLoading(words);
    write(this.loading, 'lbLoadText', words);
    this.place(this.loading, { parent, order: UI_Z_INDEX.LOADING });
  }

  hideLoading(): void {
    this.loading?.destroy();
    this.loading = null;
  }

  /** Any prefab of the framework's bundle. Null when it can't be loaded or its parent is gone. */
  showFramePrefab(path: string, opening: Opening = {}): Promise<Node | null> {
    return this.open(async () => {
      const bundle = await stage.bundles.load('kvModuleRes');
      return (await bundle.prefab(path))();
    }, opening);
  }

  /** Offers a currency for a video. */
  showUserPropGet(type: REWARD_TYPE, count: number): Promise<Node | null> {
    const onGranted = () => {
      if (type === REWARD_TYPE.POWER) this.showPower(count, BELOW_PANEL);
      else this.showGetRewarded(type, count);
    };
    return this.open(async () =>
      (await import('./addUserProp')).addUserProp(type, count, onGranted),
    );
  }

  /** Power has no show of its own, and most pages no counter for it. */
  showPower(count: number, y?: number): void {
    this.showGain(`获得体力${count}点`, 'things/lightning', y);
  }

  /** For keys that are given by the way. */
  showKeys(count: number): void {
    this.showGain(`获得${count}把钥匙`, 'things/key');
  }

  private showGain(words: string, picture: PictureName, y?: number): void {
    this.showMessageBox(words, picture, y);
    soundManager.playSound('ding');
  }

  /** Shows what the player has just got; power is never shown. */
  async showGetRewarded(
    type: REWARD_TYPE,
    count: number,
    title?: string,
    picture?: PictureName,
  ): Promise<Node | null> {
    if (type === REWARD_TYPE.POWER) return null;
    const make = async () => (await import('./RewardView')).rewardView(type, count, title, picture);
    return this.open(make, { order: 2 });
  }

  /** Offers unlimited power with a probability from 0 to 1; surely when it is the first time. */
  async showInfinityPower(probability: number, parent?: Node): Promise<Node | null> {
    const isFirst = !stage.storage.get(INFINITY_TIME_KEY);
    if (isFirst) stage.storage.set(INFINITY_TIME_KEY, String(stage.now()));
    else if (readNumber(INFINITY_KEY, 0) !== 0) {
      const time = minutesText(gameConfig.INFINITY_POWER_VIDEO_HAND_TIME);
      this.showMessageBox(`无限畅玩 ${time} 已解锁`);
      return null;
    } else if (stage.random() >= probability) return null;
    return this.open(async () => (await import('./infinitypower')).infinitypower(), { parent });
  }

  /** Any dialog, once it can be drawn. */
  async open(make: () => Promise<Node>, opening: Opening = {}): Promise<Node | null> {
    const { era } = this;
    const node = await this.load(async () => {
      const made = await within(PATIENCE, make());
      await stage.view.prepare(made);
      return made;
    });
    if (!node || era === this.era) return node && this.place(node, opening);
    node.destroyNow();
    return null;
  }

  /**
   * To be told whether the player is between two levels. After an update the server lacks the
   * files of a page that is still open: only then can the page begin again without a loss.
   */
  setIdle(isIdle: boolean): void {
    stage.isIdle = isIdle;
    if (isIdle && stage.lacksFiles) this.renew();
  }

  private async renew(): Promise<boolean> {
    stage.lacksFiles = !stage.isIdle;
    return stage.isIdle && stage.renew();
  }

  /**
   * Fetches what the player waits for, with the loading box between him and everything else. Null
   * after telling him that it failed.
   */
  async load<T>(fetch: () => Promise<T>): Promise<T | null> {
    this.showLoading();
    try {
      return await fetch();
    } catch (fault) {
      log.error('loading failed', fault);
      if (!(await this.renew())) this.showMessageBox('加载失败，请检查网络后再试');
      return null;
    } finally {
      this.hideLoading();
    }
  }

  private place(node: Node, { parent = stage.overlay, order = 0 }: Opening): Node | null {
    if (!parent.isValid) {
      node.destroyNow();
      return null;
    }
    node.order = order;
    parent.append(node);
    return node;
  }
}

export const uiModule = new UiModule();
