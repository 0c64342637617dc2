import { Dialog, disarm } from '../../framework/boxes/dialog';
import { GAME_MODE } from '../../framework/modes';
import { soundManager } from '../../framework/soundManager';
import { Component, stage } from '../../stage';
import { PAGE } from '../levels/enums';
import { MainRoot, type PageData } from '../MainRoot';

/**
 * Base of the pages, which lie over the scene. A child "Content" pops up after the page has begun
 * to show, while the children of "ButtonRoot" appear one by one.
 */
export abstract class PageBase<Given extends object = object> extends Component<Given> {
  pageName!: PAGE;
  m_mode = GAME_MODE.NORMAL;
  private onClose: PageData['onClose'];
  protected onReward: PageData['onReward'];
  /** The level below it stands still. */
  protected readonly halts: boolean = false;
  private isClosing = false;

  /** Whether the player has to do with something else before the level goes on. */
  static get coversLevel(): boolean {
    return stage.overlay.children.some((node) => {
      const page = node.get<PageBase>(PageBase);
      return node.get<Dialog>(Dialog)?.isOpen || (page?.halts && !page.isClosing);
    });
  }

  /** Seconds for which it holds back touches after it has gone from sight. */
  protected readonly afterglow: number = 0;

  /** Subclasses set themselves up in it; the animation goes on after it. */
  OnPageOpen({ mode = GAME_MODE.NORMAL, onClose, onReward }: PageData): void {
    Object.assign(this, { m_mode: mode, onClose, onReward });
    this.appear();
  }

  private async appear(): Promise<void> {
    const { node } = this;
    if (this.isBack) return;
    const content = node.child('Content');
    const buttons = node.find('ButtonRoot')?.children ?? [];
    // Nobody taps what can't be seen yet.
    for (const button of buttons) button.active = false;
    node.opacity = 0;
    node.tween().to(0.25, { opacity: 255 });
    if (content) {
      content.scale = 0;
      await this.wait(0.2);
      soundManager.playSound('tanchuang');
      content.tween().to(0.3, { scaleX: 1, scaleY: 1 }, 'backOut');
    }
    for (const button of buttons) {
      Object.assign(button, { active: true, opacity: 0 });
      button.tween().to(0.2, { opacity: 255 });
      await this.wait(0.1);
    }
  }

  /**
   * The same page is just fading away, as when a level starts again: it stays where it is, and the
   * player can go on at once.
   */
  private get isBack(): boolean {
    const { node } = this;
    return node.parent?.children.some((page) => page !== node && page.name === node.name) ?? false;
  }

  ClosePage(): void {
    MainRoot.UISystem.ClosePage(this.pageName);
  }

  /** For a menu, which a tap on what it covers closes, too. */
  OnTapBeside(): void {
    soundManager.playSound('anNiu');
    this.ClosePage();
  }

  /** Called once, when the page goes. */
  OnPageClose(): void {
    const { node, onClose } = this;
    this.isClosing = true;
    disarm(node);
    this.onClose = null;
    onClose?.();
    // It uncovers what comes in its place.
    node.order = 1;
    node
      .tween()
      .to(0.1, { opacity: 0 })
      .wait(this.afterglow)
      .call(() => node.destroy());
  }

  /** The way back: to the hall, with the level menu of this page's mode. */
  async OnMainBtn(): Promise<void> {
    if (!(await MainRoot.BackMain())) return;
    await MainRoot.UISystem.OpenPage(PAGE.LEVELMENU, { mode: this.m_mode });
  }
}
