import { colours } from '../../framework/parts';
import { raise } from '../../kit/carry';
import { Ink } from '../../kit/ink';
import { type Node, type Point, plus, type Shape } from '../../stage';
import { blend } from './outlines';

const WOOD = 0xd98d45;
const HELD = 0x8f6cf0;

/** Seconds in which a stroke turns into another one. */
export const TURN = 0.5;

/** The same colour on the side that lies in the shade. */
const shaded = (color: number): number =>
  [16, 8, 0].reduce((sum, part) => sum | (Math.round(((color >> part) & 255) * 0.6) << part), 0);

type Hear = (index: number) => unknown;

/** A stroke of wood that can be carried. */
export class ziOne extends Ink {
  private index = -1;
  private onStart: Hear = () => {};
  private onEnd: Hear = () => {};
  private from: Point = { x: 0, y: 0 };
  private isHeld = false;
  /** What it turns into, and how much of that is done. */
  private turn?: { shape: (share: number) => Point[]; share: number };

  setData(index: number, onStart: Hear, onEnd: Hear): void {
    Object.assign(this, { index, onStart, onEnd });
  }

  override onLoad(): void {
    this.dye(WOOD);
  }

  lift(): void {
    this.from = this.node.position;
    this.hold(true);
    this.onStart(this.index);
  }

  carry(way: Point): void {
    this.node.position = plus(this.from, way);
  }

  drop(): void {
    this.hold(false);
    this.onEnd(this.index);
  }

  private hold(isHeld: boolean): void {
    this.isHeld = isHeld;
    raise(this.node, isHeld);
    this.dye(isHeld ? HELD : WOOD);
  }

  /** It casts a shadow, the longer the higher it is. */
  protected override shapes(color: number): Shape[] {
    const polygon = this.given.outline;
    const lower = (y: number) => ({ x: 0, y: -y });
    return [
      { polygon, fill: colours.night, alpha: 0.2, shift: lower(this.isHeld ? 28 : 14) },
      { polygon, fill: shaded(color), shift: lower(8) },
      { polygon, fill: color },
    ];
  }

  /** Becomes a stroke of another character, where that one lies. */
  become({ x, y }: Node, outline: readonly Point[]): void {
    this.node.stopTweens();
    this.node.tween().to(TURN, { x, y, scaleX: 1, scaleY: 1 }, 'sineInOut');
    this.turn = { shape: blend(this.given.outline, outline), share: 0 };
  }

  override update(seconds: number): void {
    const { turn } = this;
    if (!turn || turn.share === 1) return;
    turn.share = Math.min(1, turn.share + seconds / TURN);
    this.given.outline = turn.shape(turn.share);
    this.dye(WOOD);
  }
}
