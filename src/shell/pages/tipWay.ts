import { colours } from '../../framework/parts';
import {
  Component,
  Drawing,
  distance,
  drawing,
  lengthOf,
  type Node,
  type NodeProps,
  type Point,
  type Shape,
  sprite,
  stage,
  text,
} from '../../stage';
import type { LevelBase } from '../levels/LevelBase';
import type { LevelEntry } from '../levels/LevelInfo';
import type { Move, Solution } from '../solution';

/** Px per second; on long ways the hand hurries, so that nobody waits much longer than this. */
const HAND_SPEED = 420;
const PATIENCE = 9;
/** What must be quicker than this (seconds) is a swipe, and in that time the eye can just follow it. */
const SWIPE = 0.3;
const SHOWN_SWIPE = 0.4;
/** Seconds for a tap. */
const TAP = 0.3;

/** Violet is the player's own line; more of them can be told apart. */
const inks = [0x7a3ff2, 0xff8a1f, 0x2f9e44, 0xe0479e, 0x2b8fe0];
/** More strokes than these would hide each other: each goes when the next one comes. */
const MOST_AT_ONCE = 5;

/** The ways of the fingers on the screen; one point for a tap. */
function linesOf(move: Move, level: Node): Point[][] {
  const find = (name: string) => stage.canvas.find(name) ?? stage.overlay.find(name);
  const middleOf = (name: string): Point[][] => {
    const node = find(name);
    return node ? [[node.worldMiddle]] : [];
  };
  if ('wait' in move || 'watch' in move || 'tilt' in move) return [];
  if ('press' in move) return middleOf(move.press);
  const space = move.in === undefined ? level : (find(move.in) ?? level);
  const place = (point: Point) => space.toWorld(point);
  if ('draw' in move) return [move.draw.map(place)];
  if ('fingers' in move) return move.fingers.map((line) => line.map(place));
  return typeof move.tap === 'string' ? middleOf(move.tap) : [[place(move.tap)]];
}

/** Seconds that the hand takes for a line. A swipe is shown as one, so that nobody copies it slowly. */
function timeFor(line: readonly Point[], move: Move, speed: number): number {
  const calmly = lengthOf(line) / speed;
  const isSwipe = 'seconds' in move && (move.seconds ?? SWIPE) < SWIPE;
  return isSwipe ? Math.min(calmly, SHOWN_SWIPE) : calmly;
}

/** Dashed, since the player did not draw it. */
function shapesOf(line: readonly Point[], color: number): Shape[] {
  const stroke = { color, width: 11 };
  if (line.length === 1)
    return [
      { circle: line[0], radius: 44, fill: colours.white, alpha: 0.5 },
      { circle: line[0], radius: 44, stroke },
    ];
  return [
    { line, stroke: { color: colours.white, width: 22 }, alpha: 0.85 },
    { line, stroke: { ...stroke, dash: [20, 24] } },
  ];
}

/** Numbers the strokes, each beside whoever stands where it begins. */
const numberMarks = (lines: readonly Point[][]): Node[] =>
  lines.map(([place], turn) => {
    // Where several begin that are seen at once, their numbers stand in a row.
    const before = lines.slice(lines.length > MOST_AT_ONCE ? turn : 0, turn);
    const beside = before.filter(([other]) => distance(place, other) < 40).length;
    const circle = { circle: { x: 0, y: 0 }, radius: 24, fill: inks[turn % inks.length] };
    return drawing(
      { x: place.x - 34 + 54 * beside, y: place.y + 34 },
      { ...circle, stroke: { color: colours.white, width: 6 } },
    ).append(text(String(turn + 1), { size: 32, color: colours.white, y: 1 }));
  });

interface Stroke {
  line: readonly Point[];
  /** To which it belongs. */
  move: Move;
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
    for (const [turn, { line, move }] of strokes.entries()) {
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
      const seconds = timeFor(line, move, speed);
      this.player?.Rehearse?.(move, seconds);
      if (line.length === 1) await this.tap();
      else await this.follow(line, lengthOf(line) / seconds);
      await hand.tween().wait(0.2).to(0.2, { opacity: 0 }).end();
    }
    await this.wait(1.2);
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

  override lateUpdate(): void {
    const { strokes, hand } = this.given;
    const shapes = strokes.slice(0, this.turn + 1).flatMap(({ line }, turn) => {
      if (!this.isShown(turn)) return [];
      const isGrowing = turn === this.turn && this.passed.length < line.length;
      const drawn = isGrowing ? [...this.passed, hand.position] : line;
      return shapesOf(drawn, inks[turn % inks.length]);
    });
    this.node
      .need(Drawing)
      .clear()
      .draw(...shapes);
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

/** Shows a way to win over the level. False when there is nothing to show. */
export function showWay(layer: Node, solution: Solution, level: Node, player?: LevelBase): boolean {
  const strokes = solution.flatMap((move) => linesOf(move, level).map((line) => ({ move, line })));
  if (strokes.length === 0) return false;
  const hand = pointingHand({ opacity: 0 });
  const marks = strokes.length > 1 ? numberMarks(strokes.map(({ line }) => line)) : [];
  const way = drawing({ name: 'lines' }).add(Way, { strokes, hand, marks, player });
  layer.append(way, ...marks, hand);
  return true;
}

/** What stays on the level of a way that is a single stroke, so that nobody need keep it in mind. */
export function strokeLeft(solution: Solution, level: Node): Node | undefined {
  const lines = solution.flatMap((move) => linesOf(move, level));
  // Moves that are only known in their moment can't be drawn, so there is more to it.
  if (lines.length !== 1 || solution.some((move) => 'watch' in move)) return undefined;
  return drawing({ name: 'strokeLeft', opacity: 100 }, ...shapesOf(lines[0], inks[0]));
}
