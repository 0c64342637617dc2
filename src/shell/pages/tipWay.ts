import {
  Component,
  Drawing,
  distance,
  drawing,
  lengthOf,
  type Node,
  type NodeProps,
  type Point,
  sprite,
} from '../../stage';
import type { LevelBase } from '../levels/LevelBase';
import type { LevelEntry } from '../levels/LevelInfo';
import type { Move } from '../solution';
import {
  closingRing,
  isNumbered,
  MOST_AT_ONCE,
  numberMarks,
  type Stroke,
  strokeShapes,
} from './tipStrokes';

/** Px per second; on long ways the hand hurries, so that nobody waits much longer than this. */
const HAND_SPEED = 420;
const PATIENCE = 9;
/** What must be quicker than this (seconds) is a swipe, and in that time the eye can just follow it. */
const SWIPE = 0.3;
const SHOWN_SWIPE = 0.4;
/** Seconds for a tap. */
const TAP = 0.3;
/** Nobody remembers more strokes: the way goes on from there as soon as these are done. */
const PIECE = 6;

/** Seconds that the hand takes for a line. A swipe is shown as one, so that nobody copies it slowly. */
function timeFor(line: readonly Point[], move: Move, speed: number): number {
  const calmly = lengthOf(line) / speed;
  const isSwipe = 'seconds' in move && (move.seconds ?? SWIPE) < SWIPE;
  return isSwipe ? Math.min(calmly, SHOWN_SWIPE) : calmly;
}

interface Show {
  strokes: readonly Stroke[];
  hand: Node;
  marks: readonly Node[];
  /** Acts it out, if it can. */
  player?: LevelBase;
}

/** Leads a hand along lines, one after the other, again and again. Each line grows with it. */
class Way extends Component<Show> {
  private turn = -1;
  /** The points that the hand has passed on its line. */
  private passed: Point[] = [];
  /** Seconds until the stroke's moment has come. */
  private pause = Infinity;

  /** None as soon as the level is left, also while the tip still fades. */
  private get player(): LevelBase | undefined {
    const { player } = this.given;
    return player?.isValid ? player : undefined;
  }

  override async start(): Promise<void> {
    for (;;) await this.showOnce();
  }

  private async showOnce(): Promise<void> {
    const { strokes, hand, marks } = this.given;
    this.player?.Rehearse?.();
    const total = strokes.reduce((sum, { line }) => sum + lengthOf(line), 0);
    const speed = Math.max(HAND_SPEED, total / PATIENCE);
    for (const [turn, { line, move, moment }] of strokes.entries()) {
      this.turn = turn;
      this.passed = [line[0]];
      marks.forEach((mark, i) => {
        mark.active = i <= turn && this.isShown(i);
      });
      await hand
        .tween()
        .set({ ...line[0], opacity: 0 })
        .to(0.2, { opacity: 255 })
        .end();
      if (moment) await this.awaitMoment();
      const seconds = timeFor(line, move, speed);
      this.player?.Rehearse?.(move, seconds);
      if (line.length === 1) await this.tap();
      else await this.follow(line, lengthOf(line) / seconds);
      this.pause = Infinity;
      await hand.tween().wait(0.2).to(0.2, { opacity: 0 }).end();
    }
    await this.wait(1.2);
  }

  /** As the ring will close that stays on the level. */
  private async awaitMoment(): Promise<void> {
    this.pause = 1;
    await this.wait(1);
  }

  private tap(): Promise<void> {
    return this.given.hand
      .tween()
      .to(TAP / 2, { scaleX: 0.85, scaleY: 0.85 })
      .to(TAP / 2, { scaleX: 1, scaleY: 1 })
      .end();
  }

  private async follow(line: readonly Point[], speed: number): Promise<void> {
    for (const [i, point] of line.slice(1).entries()) {
      await this.given.hand
        .tween()
        .to(distance(line[i], point) / speed, { ...point })
        .end();
      this.passed.push(point);
    }
  }

  private isShown(turn: number): boolean {
    const { strokes, player } = this.given;
    // Where things move along, a line says nothing once they have gone.
    return turn === this.turn || (!player?.Rehearse && strokes.length <= MOST_AT_ONCE);
  }

  override onDestroy(): void {
    this.player?.Rehearse?.();
  }

  override update(seconds: number): void {
    this.pause -= seconds;
  }

  override lateUpdate(): void {
    const { strokes, hand } = this.given;
    const shapes = strokes.slice(0, this.turn + 1).flatMap(({ line, turn }, i) => {
      if (!this.isShown(i)) return [];
      const isGrowing = i === this.turn && this.passed.length < line.length;
      return strokeShapes(isGrowing ? [...this.passed, hand.position] : line, turn);
    });
    this.node
      .need(Drawing)
      .clear()
      .draw(...shapes, ...closingRing(this.passed[0], this.pause));
  }
}

/** A mere name in the place of a tip stands for a picture of the way to win. */
export const isName = (tips: string): boolean => /^[\w-]*$/.test(tips);

/** Whether the tip is a way to win, not words alone. */
export const isWay = (tips: string, level?: LevelEntry): boolean =>
  isName(tips) || !!level?.showsWay;

/** Its finger points at the node's place. */
export const pointingHand = (place: NodeProps = {}): Node =>
  sprite('things/hand', { height: 110, anchorX: 0.36, anchorY: 0.97, ...place });

/** The strokes of a way that leads on from anywhere come piece by piece. */
export const pieceOf = (strokes: readonly Stroke[], leads: boolean): readonly Stroke[] =>
  leads || strokes.some(({ moment }) => moment) ? strokes.slice(0, PIECE) : strokes;

/** Shows strokes over the level. */
export function showWay(layer: Node, strokes: readonly Stroke[], player?: LevelBase): void {
  const hand = pointingHand({ opacity: 0 });
  const marks = isNumbered(strokes) ? numberMarks(strokes) : [];
  const way = drawing({ name: 'lines' }).add(Way, { strokes, hand, marks, player });
  layer.append(way, ...marks, hand);
}
