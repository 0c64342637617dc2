import { uiModule } from '../../framework/boxes';
import { GAME_EVENT } from '../../framework/events';
import { gameConfig } from '../../framework/gameConfig';
import { GAME_MODE } from '../../framework/modes';
import { popIn, ringMark } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { userService } from '../../framework/userService';
import { Component, log, Node, type Point, stage, type Touch } from '../../stage';
import { Follow } from '../components/Follow';
import { MainRoot } from '../MainRoot';
import type { Move } from '../solution';
import { type Culprit, castOf, placeBeside, spotOf, wordsIn } from './culprits';
import { PAGE } from './enums';
import { type FingerRules, type Gesture, watchGestures } from './gestures';
import type { LevelInfo } from './LevelInfo';
import { taskOf } from './task';

/** Seconds in which only the culprit is to be seen. */
const LOOK = 0.35;

/**
 * Base of every level. `Init` runs before the level's tree enters the scene: nodes, timers, tweens
 * and touch handlers work there already. A level ends once, by `Win` or `Lose`.
 */
export abstract class LevelBase<Given extends object = object> extends Component<Given> {
  /** Known from `Init` on. */
  levelInfo!: LevelInfo;
  m_mode = GAME_MODE.NORMAL;
  /** The level has been won or lost; most levels answer no touch from then on. */
  hadEnd = false;
  /** How it ends, from the moment on in which that is certain; it may still be acted out. */
  verdict?: 'won' | 'lost';
  /** Lost, or about to be: one sees by what. */
  isLost = false;
  /**
   * To be set when nothing more can happen by itself, or no move is left that wins: "重来" beckons.
   * That is no loss. Set it back when the player has helped himself.
   */
  isStuck = false;
  /** The level itself holds out the next try: while it is stuck, "重来" keeps still. */
  offersRetry = false;
  /** Things with faces; the tick hides them as little as figures. */
  protected readonly glad: readonly Node[] = [];
  /** Levels sell no tips before they begin, nor while they are busy. */
  canShowTips = true;
  /** What whoever asks for one then is told. */
  readonly tipsLater?: string;
  /** For which the player's game is recorded, to be shared; else three minutes. */
  readonly recordSeconds?: number;
  /** Whoever lacks the power for "重来" is offered unlimited power, too. */
  readonly offersUnlimited: boolean = false;

  /**
   * Acts out a move of the way that a tip shows, in as many seconds, for the show only. Without a
   * move all is as before. The level does not stand still meanwhile, so it must have no clock.
   */
  Rehearse?(move?: Move, seconds?: number): void;

  /**
   * Leaves a trace of the way to win on the stage, for whoever has bought a tip. It comes back when
   * the player begins the level anew.
   */
  protected Trace?(): void;

  /** It does; else the strokes of the tip stay until they are done. */
  get leavesTrace(): boolean {
    return this.Trace !== undefined;
  }

  /** Levels that override it call this one first, with the same data. */
  async Init(levelInfo: LevelInfo): Promise<void> {
    this.levelInfo = levelInfo;
    this.m_mode = levelInfo.mode;
    stage.bus.on(GAME_EVENT.ON_BTN_TIPS, this.OnTips, this);
    if (MainRoot.GotTips) this.Trace?.();
    const { mode, tips } = levelInfo;
    const title = levelInfo.title || taskOf(this.node);
    await MainRoot.UISystem.OpenPage(PAGE.INGAMEPAGE, { mode, title, tips });
  }

  /** Shows the tip, which has been paid for. Its trace comes once it has been read. */
  OnTips(): void {
    const { mode, tips, reward } = this.levelInfo;
    const payPower = () => {
      if (MainRoot.GotTips) return;
      userService.setPower(gameConfig.ADD_ONCE_POWER, true, true);
      uiModule.showPower(gameConfig.ADD_ONCE_POWER);
    };
    MainRoot.UISystem.OpenPage(PAGE.TIPSPAGE, {
      mode,
      tips,
      onReward: reward && !MainRoot.GotTips ? payPower : null,
      onClose: () => {
        MainRoot.GotTips = true;
        if (this.isValid) this.Trace?.();
      },
    });
  }

  /**
   * Nothing can change the end any more: what follows only shows it, and a win is stored at once. The
   * first word counts; false when it was another one.
   */
  protected conclude(end: 'won' | 'lost'): boolean {
    if (this.verdict) return this.verdict === end;
    this.verdict = end;
    if (end === 'won') MainRoot.LevelSystem.AddLevel(this.m_mode, this.levelInfo.place);
    return true;
  }

  get won(): boolean {
    return this.verdict === 'won';
  }

  /**
   * The tick pops up at a point of the level's node, or where it hides nobody's joy; the win page
   * follows, late when asked.
   */
  Win(position?: Point, longWait = false): void {
    if (this.hadEnd || !this.conclude('won')) return;
    this.hadEnd = true;
    // What somebody was told before doesn't cover the tick.
    uiModule.hushMessages();
    this.ShowObj('Xz_Zq', (tick) => {
      soundManager.playSound('huaquan');
      if (position) tick.position = position;
      else {
        const glad = this.glad.map((one) => spotOf(one, this.node));
        tick.worldPosition = placeBeside(
          [...castOf(this.node), ...wordsIn(this.node), ...glad],
          tick.width / 2,
        );
      }
    });
    this.after(longWait ? 4 : 1.5, () => this.celebrate());
  }

  private async celebrate(): Promise<void> {
    const { LevelSystem, UISystem } = MainRoot;
    const { m_mode: mode, levelInfo } = this;
    const { place: level, winText } = levelInfo;
    const stands = await UISystem.OpenPage(PAGE.WINPAGE, { mode, level, winText });
    // The player has left the level.
    if (!this.isValid) return;
    MainRoot.GotTips = false;
    // While the player is happy, the next level comes. Without a network a win counts all the same.
    if (stands) await LevelSystem.Prefetch(mode);
    else await MainRoot.BackMain();
  }

  /**
   * Say what went wrong, so that whoever loses knows why: it is marked, and the cross pops up beside
   * it, else in the middle of the screen. The lose page follows.
   */
  Lose(...culprits: Culprit[]): void {
    if (this.hadEnd || !this.conclude('lost')) return;
    this.hadEnd = true;
    this.MarkLoss(...culprits);
    const { loseText, tips } = this.levelInfo;
    const data = { mode: this.m_mode, loseText, tips };
    this.after(1.5, () => MainRoot.ShowResult(this, PAGE.LOSEPAGE, data));
  }

  /** Marks what went wrong. `Lose` does it, unless a level that ends a while later has done so. */
  protected MarkLoss(...culprits: Culprit[]): void {
    if (this.isLost || !this.conclude('lost')) return;
    this.isLost = true;
    this.ShowCross(culprits);
  }

  /** The same for a wrong move that doesn't end the level: the marks fade away by themselves. */
  async ShowWrong(...culprits: Culprit[]): Promise<void> {
    const marks = await this.ShowCross(culprits);
    for (const mark of marks)
      mark
        .tween()
        .wait(0.5)
        .to(0.8, { opacity: 0 })
        .call(() => mark.destroy());
  }

  private async ShowCross(culprits: readonly Culprit[]): Promise<Node[]> {
    const spots = culprits.map((culprit) => spotOf(culprit, this.node));
    const rings = culprits.flatMap((target, i) => {
      if (!(target instanceof Node)) return [];
      const ring = ringMark(spots[i].radius);
      ring.position = this.node.toLocal(spots[i].at);
      this.node.append(ring.add(Follow, { target, old: false }));
      return [ring];
    });
    if (spots.length > 0) await this.wait(LOOK);
    const cross = await this.ShowObj('Xz_Cw', (node) => {
      node.worldPosition = placeBeside(
        [...spots, ...wordsIn(this.node)],
        node.width / 2,
        castOf(this.node),
      );
    });
    return cross ? [...rings, cross] : rings;
  }

  /**
   * Pops up one of the game's own things on the level: 'Xz_Zq' (tick), 'Xz_Cw' (cross, with its
   * sound), 'ef_Die' (puff), 'Coin'. Null when it can't be loaded, or the level has gone.
   */
  async ShowObj(name: string, onReady?: (node: Node) => unknown): Promise<Node | null> {
    if (name === 'Xz_Cw') soundManager.playSound('cuo');
    try {
      const bundle = await stage.bundles.load('GameFrameBundle');
      const prefab = await bundle.prefab(`Obj/${name}`);
      if (!this.isValid) return null;
      const node = prefab();
      popIn(node);
      this.node.append(node);
      await onReady?.(node);
      return node;
    } catch (fault) {
      log.error(this.label, name, fault);
      return null;
    }
  }

  getHasEndGame(): boolean {
    return this.hadEnd;
  }

  /** Tells what the fingers on a node do; `onEnd` hears of each finger that is lifted. */
  RegisterTouchMove(
    node: Node,
    onMove: Gesture,
    onEnd?: (touch: Touch) => unknown,
    rules?: FingerRules,
  ): void {
    watchGestures(this, node, onMove, onEnd, rules);
  }

  /** From now on the node itself answers no touch. */
  OffTouchMove(node: Node): void {
    node.touchListeners.length = 0;
  }
}
