import { popIn } from '../../framework/parts';
import { remark } from '../../kit/remark';
import { refuse } from '../../shell/input';
import {
  between,
  Component,
  clamp,
  type Direction,
  Drawing,
  distance,
  drawing,
  Node,
  type Point,
  sprite,
  Tween,
} from '../../stage';
import { furShapes } from './fur';
import { type Look, looks } from './looks';
import { CELL, placeOf } from './places';
import type { Cell } from './rules';

/** Seconds. */
export const STEP_TIME = 0.16;

/** The point so many cells along a line through the middles of cells. */
function along(line: readonly Point[], cells: number): Point {
  const i = clamp(Math.floor(cells), 0, line.length - 2);
  return between(line[i], line[i + 1], cells - i);
}

/** The same line with round bends. */
const softened = (line: readonly Point[]): Point[] =>
  line.flatMap((corner, i) => {
    const [before, after] = [line[i - 1], line[i + 1]];
    if (!before || !after) return [corner];
    const bend = 0.5 * Math.min(distance(corner, before), distance(corner, after));
    const from = between(corner, before, bend / distance(corner, before));
    const to = between(corner, after, bend / distance(corner, after));
    return [0, 0.25, 0.5, 0.75, 1].map((share) =>
      between(between(from, corner, share), between(corner, to, share), share),
    );
  });

/** The wolf as it is seen: a head, and a long soft body that follows its way. */
export class Wolf extends Component<{ coat: Node; head: Node; face: Node; look: Node }> {
  /** Through the middles of its cells, the head's first, and on to where the tail was before. */
  private way: readonly Point[] = [];
  /** Which part of the way the wolf covers, in cells from its front. */
  private readonly covers = { from: 0, to: 0 };
  private isMoving = false;
  private currentLook: Look = 'calm';

  override start(): void {
    this.every(3.7, () => this.blink());
  }

  get look(): Look {
    return this.currentLook;
  }
  set look(look: Look) {
    this.currentLook = look;
    this.drawLook(look);
  }

  private drawLook(look: Look): void {
    const drawing = this.given.look.need(Drawing);
    drawing.clear().draw(...looks[look]);
  }

  private blink(): void {
    if (this.look !== 'calm') return;
    this.drawLook('blinking');
    this.after(0.12, () => this.drawLook(this.look));
  }

  async appear(cells: readonly Cell[]): Promise<void> {
    this.stand(cells);
    this.covers.to = 0;
    popIn(this.given.head, 0.2);
    await this.stretch({ to: cells.length - 1 }, 0.2);
  }

  stand(cells: readonly Cell[]): void {
    this.way = cells.map(placeOf);
    Object.assign(this.covers, { from: 0, to: cells.length - 1 });
    this.node.y = 0;
    this.draw();
  }

  /** Steps to new cells. Where it grows or gets a long neck, the tail stays where it is. */
  async walk(cells: readonly Cell[]): Promise<void> {
    const last = this.way.length;
    const stays = distance(placeOf(cells[cells.length - 1]), this.way[last - 1]) === 0;
    this.way = [placeOf(cells[0]), ...this.way];
    Object.assign(this.covers, { from: 1, to: last });
    await this.stretch({ from: 0, to: stays ? last : last - 1 }, STEP_TIME);
    this.stand(cells);
  }

  async fall(rows: number): Promise<void> {
    this.look = 'scared';
    const seconds = STEP_TIME * Math.sqrt(4 * rows);
    await this.node
      .tween()
      .by(seconds, { y: -rows * CELL }, 'quadIn')
      .end();
  }

  /** Chews what it has just reached. */
  munch(): void {
    this.given.face
      .tween()
      .wait(STEP_TIME / 2)
      .to(0.07, { scaleX: 1.18, scaleY: 0.94 }, 'quadOut')
      .to(0.09, { scaleX: 0.96, scaleY: 1.08 }, 'sineInOut')
      .to(0.09, { scaleX: 1, scaleY: 1 }, 'sineInOut');
  }

  /** Something is in the way. */
  bump(direction: Direction): void {
    this.blink();
    refuse(this.given.head, this.way[0], direction);
  }

  /** It would like to climb higher, but has nothing to hold on to, and says what is wrong. */
  hop(words: string): void {
    this.node.stopTweens();
    this.node.y = 0;
    this.node.tween().to(0.1, { y: 14 }, 'quadOut').to(0.1, { y: 0 }, 'quadIn');
    remark(this.given.head, words, { tail: 'above' });
  }

  /** Looks back at its body, and forward again. */
  async lookBack(): Promise<void> {
    await this.stretch({ from: 0.6 }, 0.35);
    await this.stretch({ from: 0 }, 0.1);
  }

  /** Once the head is through the door, the body follows it by one cell. */
  async slipIn(): Promise<void> {
    this.given.head.active = false;
    await this.stretch({ to: this.covers.to - 1 }, 0.15);
  }

  private async stretch(goal: { from?: number; to?: number }, seconds: number): Promise<void> {
    this.isMoving = true;
    await new Tween(this.covers, this.node).to(seconds, goal).end();
    this.isMoving = false;
  }

  override lateUpdate(): void {
    if (this.isMoving) this.draw();
  }

  private draw(): void {
    const { from, to } = this.covers;
    const { coat, head } = this.given;
    const { way } = this;
    head.position = along(way, from);
    const corners = way.filter((_, i) => i > from && i < to);
    const line = softened([along(way, from), ...corners, along(way, to)]);
    const cells = Array.from({ length: Math.round(to - from) }, (_, i) => along(way, from + i + 1));
    coat
      .need(Drawing)
      .clear()
      .draw(...furShapes(line, cells, from % 1));
  }
}

/** `companions` keep beside its head. */
export function wolf(...companions: Node[]): Node {
  const coat = drawing({ name: 'coat' });
  const face = sprite('figures/head-wolf', { width: CELL * 1.36, y: CELL * 0.1 });
  const look = drawing({ name: 'look' });
  face.append(look);
  const head = new Node('head', {}, face, ...companions);
  return new Node('wolf', { order: 2 }, new Node('body', { y: -4 }, coat, head)).add(Wolf, {
    coat,
    head,
    face,
    look,
  });
}
