import { feelTilt } from '../framework/hosts/motion';
import { levelRoot, type Move, type Solution } from '../shell/solution';
import { Button, distance, lengthOf, type Node, type Point, stage } from '../stage';
import { loseTouches, reportPointers } from '../stage/touch';
import { drawnBy, type Hand } from './hand';

/** How fast a person draws, in px per second. */
const HAND_SPEED = 900;
/** Seconds for which a player watches. */
const PATIENCE = 40;

/**
 * What a hand does besides playing: its thumb rests on the phone's edge, or brushes it twice a second;
 * or the phone takes the first stroke away in its middle, and the player draws it again.
 */
export type Accident = 'thumb rests' | 'thumb brushes' | 'stroke is lost';

/** How a solution is played: by what hand, and slower by what factor. */
export interface Manner extends Hand {
  slowness?: number;
  accident?: Accident;
}

/** The thumb's number, and the steps in which it touches the edge once and lets go. */
const THUMB = 9;
const BRUSH = 30;
const BRUSHED = 6;

/** The finger's places in each step: the line's corners on the way, then where the step ends. */
function strokeSteps(points: readonly Point[], seconds: number): Point[][] {
  const lengths = points.slice(1).map((point, i) => distance(points[i], point));
  const total = lengths.reduce((sum, length) => sum + length, 0);
  const count = Math.max(1, Math.round(seconds * 60));
  const way: Point[][] = [];
  let corner = 0;
  let passed = 0;
  for (let step = 1; step <= count; step++) {
    const goal = (total * step) / count;
    const stretch: Point[] = [];
    while (corner < lengths.length - 1 && passed + lengths[corner] <= goal) {
      passed += lengths[corner++];
      stretch.push(points[corner]);
    }
    const [from, to] = [points[corner], points[corner + 1] ?? points[corner]];
    const share = lengths[corner] ? Math.min(1, (goal - passed) / lengths[corner]) : 1;
    stretch.push({ x: from.x + (to.x - from.x) * share, y: from.y + (to.y - from.y) * share });
    way.push(stretch);
  }
  return way;
}

/** Plays the running game as a person would, by touches. */
export abstract class Fingers {
  private accident?: Accident;
  private brushes = 0;

  /** Lets so many steps of the game pass. */
  abstract steps(count: number): Promise<void>;

  /** The root of the running level. */
  get level(): Node {
    return levelRoot();
  }

  /** The topmost visible node of that name. */
  find(name: string): Node {
    for (const root of [stage.overlay, stage.canvas])
      for (const node of [...root.below()].reverse())
        if (node.name === name && node.isLive && node.isValid) return node;
    throw new Error(`there is no ${name}`);
  }

  async press(name: string, hand: Hand = {}): Promise<void> {
    const node = this.find(name);
    // A person has to see it first.
    while (node.get(Button)?.isNew) await this.steps(1);
    await this.tap(drawnBy(hand, [onScreen(node.worldMiddle)])[0]);
  }

  async play(solution: Solution, manner: Manner = {}): Promise<void> {
    this.accident = manner.accident;
    if (this.accident === 'thumb rests') {
      this.thumb('down');
      await this.steps(BRUSH);
    }
    for (const move of solution) await this.make(move, manner);
    if (this.accident?.startsWith('thumb')) this.thumb('up');
    this.accident = undefined;
  }

  private thumb(phase: 'down' | 'up'): void {
    reportPointers({ pointer: THUMB, phase, x: stage.width - 8, y: stage.height / 2 });
  }

  /** While the player plays. */
  private async pass(count: number): Promise<void> {
    if (this.accident !== 'thumb brushes') return this.steps(count);
    for (let i = 0; i < count; i++) {
      const moment = this.brushes++ % BRUSH;
      if (moment === 0) this.thumb('down');
      if (moment === BRUSHED) this.thumb('up');
      await this.steps(1);
    }
  }

  private async make(move: Move, { slowness = 1, ...hand }: Manner): Promise<void> {
    if ('wait' in move) return this.pass(Math.round(move.wait * 60));
    if ('tilt' in move) {
      feelTilt(move.tilt);
      return this.pass(1);
    }
    if ('press' in move) return this.press(move.press, hand);
    if ('watch' in move) return this.make(await this.seen(move.watch), { slowness, ...hand });
    const space = move.in === undefined ? this.level : this.find(move.in);
    const byHand = (line: readonly Point[]) =>
      drawnBy(
        hand,
        line.map((point) => onScreen(space.toWorld(point))),
      );
    if ('tap' in move) {
      if (typeof move.tap === 'string') return this.press(move.tap, hand);
      return this.tap(byHand([move.tap])[0]);
    }
    const lines = ('draw' in move ? [move.draw] : move.fingers).map(byHand);
    const longest = Math.max(...lines.map(lengthOf));
    return this.drag(lines, (move.seconds ?? longest / HAND_SPEED) * slowness);
  }

  private async seen(watch: (level: Node) => Move | undefined): Promise<Move> {
    for (let step = 0; step < PATIENCE * 60; step++) {
      const move = watch(this.level);
      if (move) return move;
      await this.pass(1);
    }
    throw new Error(`the moment does not come within ${PATIENCE} s`);
  }

  private async tap(point: Point): Promise<void> {
    await this.drag([[point, point]], 1 / 60);
  }

  private async drag(lines: Point[][], seconds: number): Promise<void> {
    lines.forEach((line, pointer) => {
      reportPointers({ pointer, phase: 'down', ...line[0] });
    });
    await this.pass(1);
    const isTakenAway = this.accident === 'stroke is lost' && lengthOf(lines[0]) > 0;
    const ways = lines.map((line) => strokeSteps(line, seconds));
    const count = ways[0].length;
    for (let step = 0; step < (isTakenAway ? count / 2 : count); step++) {
      ways.forEach((way, pointer) => {
        for (const point of way[step]) reportPointers({ pointer, phase: 'move', ...point });
      });
      await this.pass(1);
    }
    if (isTakenAway) return this.beginAgain(lines, seconds);
    lines.forEach((line, pointer) => {
      reportPointers({ pointer, phase: 'up', ...line[line.length - 1] });
    });
    await this.pass(1);
  }

  /** After the phone has taken the fingers away. */
  private async beginAgain(lines: Point[][], seconds: number): Promise<void> {
    this.accident = undefined;
    loseTouches();
    await this.steps(BRUSH);
    await this.drag(lines, seconds);
  }
}

/** Where a finger is that touches a place in the world. */
export const onScreen = ({ x, y }: Point): Point => ({
  x: x + stage.width / 2,
  y: y + stage.height / 2,
});
