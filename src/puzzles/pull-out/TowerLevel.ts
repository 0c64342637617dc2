import { soundManager } from '../../framework/soundManager';
import { sparks } from '../../kit/bodies';
import { remark } from '../../kit/remark';
import { think } from '../../kit/thought';
import type { Culprit, LevelInfo } from '../../shell/levels';
import type { Node, Overlap, OverlapListener, PictureName, Point, Touch } from '../../stage';
import { Body, physics, TouchDrag } from '../../stage/physics';
import { Block, GUARDED } from './Block';
import { DESK } from './drawing';
import { Guest, tumble } from './guests';
import { isOut, PullLevel } from './PullLevel';
import { SLAB } from './things';

/** Seconds in which the tower comes to rest: nothing counts, and then nobody is lost yet. */
const SETTLING = 0.1;
const GRACE = 2;

/** Degrees/s from which on a slab is heard tipping, and seconds until the next one is. */
const TIPPING = 9;
const PAUSE = 1.2;

/**
 * Base of the levels in which fingers pull blocks out of a tower. The level's own node carries the
 * zone, where the whole tower stands. Places count from the lower left corner of a screen 1334 high.
 */
export abstract class TowerLevel<Given extends object = object>
  extends PullLevel<Given & { blocks: Node; lift: number }>
  implements OverlapListener
{
  private isSettled = false;
  private isGuarded = false;
  private isDreaming = false;
  private quietFor = 0;
  /** Guarded ones who are out of the zone. */
  protected readonly fallen = new Set<Node>();

  override Init(levelInfo: LevelInfo): Promise<void> {
    this.node.position = { x: -375, y: this.given.lift - 667 };
    this.after(SETTLING, () => {
      this.isSettled = true;
    });
    this.after(GRACE, () => {
      this.isGuarded = true;
      this.judge();
    });
    this.hearFingers(this.given.blocks);
    const start = (touch: Touch) => this.knockAt(touch);
    const lift = (touch: Touch) => this.explainTo(touch);
    this.given.blocks.onTouch({ start, lift }, this);
    return super.Init(levelInfo);
  }

  /** What is too heavy for fingers answers all the same. */
  private knockAt(touch: Touch): void {
    // It would hide what falls.
    this.showDream(false);
    const touched = this.touchedBy(touch);
    if (!touched || this.isLoose(touched)) return;
    soundManager.playSound('knock');
    sparks(this.node, touch.in(this.node));
  }

  private touchedBy(touch: Touch): Node | undefined {
    return physics.collidersAt(this.node.toWorld(touch.in(this.node)))[0]?.node;
  }

  private isLoose(thing: Node): boolean {
    return thing.parent === this.given.blocks;
  }

  /** Who taps a block hears how it comes out. */
  private explainTo(touch: Touch): void {
    const touched = this.touchedBy(touch);
    const isTap = touch.isTap && touched && this.isLoose(touched);
    if (!isTap || this.verdict) return;
    const { x, y } = touch.in(this.node);
    remark(this.node, '拖着抽！', { x, y: y + 100 });
  }

  /** Something is out, or in again. */
  protected onZone(_thing: Overlap, _isOut: boolean): void {}

  onOverlapExit(other: Overlap): void {
    if (!this.isSettled || this.hadEnd) return;
    if (other.tag === GUARDED) this.fallen.add(other.node);
    this.onZone(other, true);
    this.judge();
  }

  onOverlapEnter(other: Overlap): void {
    if (!this.isSettled || this.hadEnd) return;
    this.fallen.delete(other.node);
    this.onZone(other, false);
  }

  /** Who shows what he waits for, when nothing happens. */
  protected abstract get dream(): { who: Node; of: PictureName };

  protected showDream(isOn: boolean): void {
    if (this.isDreaming === isOn) return;
    this.isDreaming = isOn;
    const { who, of } = this.dream;
    think(who, isOn ? of : undefined);
  }

  /** Slabs groan before they fall. */
  private groan(seconds: number): void {
    this.quietFor -= seconds;
    if (this.hadEnd || this.quietFor > 0) return;
    const slabs = this.node.children.filter(({ name }) => name === SLAB);
    if (slabs.every((slab) => Math.abs(slab.need(Body).angularVelocity) < TIPPING)) return;
    this.quietFor = PAUSE;
    soundManager.playSound('creak');
    soundManager.playVibrate();
  }

  override update(seconds: number): void {
    this.groan(seconds);
    const wasStuck = this.isStuck;
    super.update(seconds);
    // As long as a block is there, the dream asks for it, and no new start.
    this.offersRetry = this.node.getAllBelow(Block).some(({ node }) => !isOut(node.worldPosition));
    // Nobody has to think about what to pull next.
    if (!this.offersRetry) this.patience = 1;
    if (this.isStuck === wasStuck) return;
    if (this.isStuck && !this.offersRetry) this.giveUp();
    else this.showDream(this.isStuck);
  }

  /** No block is left that could help. Below the ground that hides nobody. */
  private giveUp(): void {
    const { x } = this.dream.who;
    remark(this.node, '没积木可抽了，\n重来吧！', { x, y: DESK - 85, tail: 'above' }, 4);
  }

  protected get guests(): Guest[] {
    return this.node.getAllBelow(Guest);
  }

  /** It has ended. */
  protected feel(mood: 'happy' | 'sad'): void {
    this.showDream(false);
    for (const guest of this.guests) guest.finish(mood);
  }

  /** Nobody pulls anything away below whoever has won, or lost. */
  protected override conclude(end: 'won' | 'lost'): boolean {
    this.given.blocks.need(TouchDrag).enabled = false;
    return super.conclude(end);
  }

  override Win(position?: Point, longWait?: boolean): void {
    if (this.hadEnd || !this.conclude('won')) return;
    super.Win(position, longWait);
    this.feel('happy');
  }

  override Lose(...culprits: Culprit[]): void {
    if (this.hadEnd || !this.conclude('lost')) return;
    super.Lose(...culprits);
    this.feel('sad');
  }

  protected judge(): void {
    if (this.verdict || !this.isGuarded || this.fallen.size === 0) return;
    for (const one of this.fallen) tumble(one);
    this.Lose(...this.fallen);
  }
}
