import { colours } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import {
  Drawing,
  distance,
  drawing,
  minus,
  type Node,
  type Point,
  plus,
  type Touch,
  times,
} from '../../stage';
import { refusedInk } from '../line';
import { flash } from './showCut';

/** A knife goes on a little before and after the finger: longer by so much at both ends. */
export function stretched(from: Point, to: Point, by: number): [from: Point, to: Point] {
  const more = times(minus(to, from), by / Math.max(1, distance(from, to)));
  return [minus(from, more), plus(to, more)];
}

/** Said of a stroke that ends in the middle of what it should cut. */
export const CUT_THROUGH = '要一直切\n到对面！';
/** A shorter stroke (px) is a slip, which needs no such word. */
export const SHORT = 60;

interface CutStage {
  /** Stand at both ends of the stroke while it is drawn. */
  police_1?: Node;
  police_2?: Node;
}

/**
 * Base of the levels that the player cuts with straight strokes. Its node takes touches on the whole
 * screen. All places that the hooks are given are the screen's, from its middle.
 */
export abstract class CutLevel<Given extends object = object> extends LevelBase<Given & CutStage> {
  /** The finger that cuts. */
  private knife: Touch | null = null;
  private drawLine = drawing({ name: 'drawLine', order: 999 });

  /** Cuts along the stroke; answers whether there was anything to cut. */
  protected abstract cutNew(from: Point, to: Point): boolean;

  /** Whether a finger that is set down there begins a stroke. */
  protected mayBegin(_at: Point): boolean {
    return !this.verdict;
  }

  /** Whether a stroke that ended now would cut; the line shows it. */
  protected mayCut(_from: Point, _to: Point): boolean {
    return !this.verdict;
  }

  /** A stroke has ended that may not cut. */
  protected refuse(_from: Point, _to: Point): void {}

  override Init(levelInfo: LevelInfo): Promise<void> {
    const page = super.Init(levelInfo);
    const { node } = this;
    Object.assign(node, { width: 750, height: 2100 });
    node.append(this.drawLine);
    this.showLine(null);
    const start = (touch: Touch) => {
      if (!this.knife && this.mayBegin(this.stroke(touch)[1])) this.knife = touch;
    };
    const move = (touch: Touch) => {
      if (touch === this.knife) this.showLine(touch);
    };
    // A swipe may end beyond the edge.
    const lift = (touch: Touch) => {
      if (touch !== this.knife) return;
      this.sheathe();
      const stroke = this.stroke(touch);
      if (!this.mayCut(...stroke)) return this.refuse(...stroke);
      if (!this.cutNew(...stroke)) return;
      soundManager.playSound('slice');
      flash(node, ...stroke);
    };
    const lose = (touch: Touch) => {
      if (touch === this.knife) this.sheathe();
    };
    node.onTouch({ start, move, lift, lose }, this);
    return page;
  }

  /** The finger does something else from now on. */
  protected sheathe(): void {
    this.knife = null;
    this.showLine(null);
  }

  private stroke(touch: Touch): [from: Point, to: Point] {
    const { node } = this;
    return [node.toWorld(touch.startIn(node)), node.toWorld(touch.in(node))];
  }

  private showLine(touch: Touch | null): void {
    const { police_1, police_2 } = this.given;
    const line = this.drawLine.need(Drawing).clear();
    for (const end of [police_1, police_2]) {
      end?.stopTweens();
      if (end) end.active = touch !== null;
    }
    if (!touch) return;
    const [from, to] = [touch.startIn(this.node), touch.in(this.node)];
    if (police_1) police_1.position = from;
    if (police_2) police_2.position = to;
    const color = this.mayCut(...this.stroke(touch)) ? 0xffffff : refusedInk[0];
    line.draw(
      { line: [from, to], stroke: { color: colours.night, width: 12 }, alpha: 0.2 },
      { line: [from, to], stroke: { color, width: 6, dash: [16, 14] } },
    );
  }
}
