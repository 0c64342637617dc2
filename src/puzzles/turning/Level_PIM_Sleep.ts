import { showNumber } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { hop } from '../../kit/hop';
import { remark } from '../../kit/remark';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import { direction, Label, type Node, shortWay, type Touch } from '../../stage';

/** One sheep for so many degrees. */
const EACH = 45;
const ENOUGH = 100;
/** There the tick hides neither the sleeper nor what was counted. */
const ASIDE = { x: -250, y: 370 };
/** They bleat less and less: at first every fifth, in the end every twentieth. */
const bleats = (count: number): boolean => count % (count < 30 ? 5 : count < 60 ? 10 : 20) === 0;

/** Somebody can't sleep. Whoever turns the ring of sheep counts for him. */
export class Level_PIM_Sleep extends LevelBase<{
  zzz: Node;
  closeEye: Node;
  /** The ring; its children are the sheep. */
  sheepRoot: Node;
  counter: Node;
  /** They sink with every ten sheep. */
  lids: readonly Node[];
  /** It gets dark with them. */
  dark: Node;
}> {
  /** The furthest direction that the finger has reached, clockwise. */
  private lastDir?: number;
  private angleCount = 0;
  /** The same when the finger came down. */
  private before = 0;

  override Init(levelInfo: LevelInfo): Promise<void> {
    const { sheepRoot } = this.given;
    // Each touch counts from where it begins.
    const start = (touch: Touch) => {
      this.lastDir = this.directionOf(touch);
      this.before = this.angleCount;
      if (!this.verdict) for (const sheep of sheepRoot.children) hop(sheep);
    };
    const end = (touch: Touch) => {
      if (this.angleCount - this.before > 1) return;
      this.explain(touch.isTap ? '带我们转圈圈呀！' : '要往另一边转哦！');
    };
    sheepRoot.onTouch({ start, move: (touch) => this.RotateSheep(touch), end }, this);
    return super.Init(levelInfo);
  }

  /** Sheep that stand still can't be counted. */
  private explain(words: string): void {
    if (this.verdict) return;
    const { sheepRoot } = this.given;
    soundManager.playSound('bleat');
    remark(this.node, words, { x: 0, y: sheepRoot.y + 400 });
  }

  private directionOf(touch: Touch): number {
    return direction(this.given.sheepRoot.position, touch.in(this.node));
  }

  private get count(): number {
    return Math.floor(this.angleCount / EACH);
  }

  RotateSheep(touch: Touch): void {
    if (this.verdict) return;
    const before = this.count;
    for (const at of touch.pathIn(this.node)) {
      const now = direction(this.given.sheepRoot.position, at);
      const turned = shortWay((this.lastDir ?? now) - now);
      // The other way it waits until the finger comes back.
      if (turned < 0) continue;
      this.lastDir = now;
      this.turn(turned);
    }
    if (this.count !== before) this.tell();
  }

  private turn(degrees: number): void {
    const { sheepRoot } = this.given;
    this.angleCount += degrees;
    sheepRoot.angle -= degrees;
    for (const sheep of sheepRoot.children) sheep.angle = -sheepRoot.angle;
  }

  private tell(): void {
    const { count } = this;
    const { counter, dark, lids, sheepRoot } = this.given;
    if (count > ENOUGH) {
      this.doze();
      return;
    }
    showNumber(counter.need(Label), `${count}:${ENOUGH}`);
    soundManager.playSound('step');
    if (bleats(count)) soundManager.playSound('bleat');
    hop(sheepRoot.children[count % sheepRoot.children.length]);
    const tired = Math.floor(count / 10) / 10;
    dark.opacity = 130 * tired;
    for (const lid of lids) lid.scaleY = 0.75 * tired;
  }

  private async doze(): Promise<void> {
    const { closeEye, lids, zzz } = this.given;
    this.conclude('won');
    for (const lid of lids) lid.tween().to(0.3, { scaleY: 1 });
    await closeEye.tween().to(0.4, { opacity: 255 }).end();
    soundManager.playSound('normalMode/snore');
    await zzz.tween().to(0.5, { opacity: 255 }).end();
    this.Win(ASIDE);
  }
}
