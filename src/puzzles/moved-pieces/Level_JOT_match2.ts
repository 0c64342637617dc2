import { showNumber } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { glide, hearSettling } from '../../kit/carry';
import { hop } from '../../kit/hop';
import { notes, playNote } from '../../kit/lineNote';
import { remark } from '../../kit/remark';
import { TurnLevel } from '../../kit/turns';
import type { Culprit, LevelInfo } from '../../shell/levels';
import { direction, distance, type Label, type Node, type Point, plus, times } from '../../stage';
import { type Laid, type Move, MovedPieces, type Riddle, type Slot } from './rules';

/** Some pieces have to be moved, no more than so many, and make another figure then. */
export class Level_JOT_match2<Given extends object = object> extends TurnLevel<
  Laid,
  Move,
  Given & {
    riddle: Riddle;
    /** Holds the pieces, in the space of the slots. */
    matchNodes: Node;
    pieces: readonly Node[];
    /** A pale piece that shows where the carried one would land. */
    ghost: Node;
    left: Label;
    /** How far from a slot a piece still falls into it. */
    reach: number;
    cheer?: string;
    isRing?: boolean;
  }
> {
  readonly rules = this.makeRules();
  protected override readonly glad = this.given.pieces;

  /** All pieces; the last one that was taken lies on top. */
  private came = [...this.given.pieces.keys()];

  protected makeRules(): MovedPieces {
    return new MovedPieces(this.given.riddle);
  }

  override Init(info: LevelInfo): Promise<void> {
    const { matchNodes, pieces } = this.given;
    for (const [i, node] of pieces.entries()) Object.assign(node, this.placeOf(i));
    this.count();
    hearSettling<number, number>(matchNodes, this, {
      things: () => (this.isFree ? pieces.keys() : []),
      away: (piece, place) => this.away(piece, place),
      nodeOf: (piece) => pieces[piece],
      lift: (piece) => {
        this.came = [...this.came.filter((other) => other !== piece), piece];
      },
      goalOf: (piece) => this.slotUnder(piece),
      foretell: (piece, slot) => this.foretell(piece, slot),
      settle: (piece, slot, isTap) => this.settle(piece, slot, isTap),
    });
    return super.Init(info);
  }

  /** On how many others a piece lies, there or where it is now. */
  private heightOf(piece: number, slot = this.now.at[piece]): number {
    const before = this.came.slice(0, this.came.indexOf(piece));
    return before.filter((other) => this.now.at[other] === slot).length;
  }

  private placeOf(piece: number, slot = this.now.at[piece]): Pick<Slot, 'x' | 'y' | 'angle'> {
    const { pile = { x: 0, y: 0 }, slots } = this.given.riddle;
    const { angle } = slots[slot];
    return { ...plus(slots[slot], times(pile, this.heightOf(piece, slot))), angle };
  }

  /** Who has lost what he lay on comes down. */
  private sink(): void {
    this.given.pieces.forEach((node, piece) => {
      const place = this.placeOf(piece);
      if (distance(node, place) > 1) glide(node, place);
      node.order = this.heightOf(piece);
    });
  }

  protected away(piece: number, place: Point): number {
    return distance(place, this.given.pieces[piece]) - this.given.reach * 0.8;
  }

  /** The nearest free one, its own among them. */
  private slotUnder(piece: number): number | undefined {
    const { pieces, reach, riddle } = this.given;
    const far = (slot: number) => distance(riddle.slots[slot], pieces[piece]);
    return [...riddle.slots.keys()]
      .filter((slot) => far(slot) < reach && this.rules.isFree(this.now, [piece, slot]))
      .sort((a, b) => far(a) - far(b))[0];
  }

  protected foretell(piece: number, slot?: number): void {
    const { ghost, riddle } = this.given;
    ghost.active = slot !== undefined;
    if (slot === undefined) return;
    Object.assign(ghost, this.placeOf(piece, slot));
    const isBack = slot === this.rules.start.at[piece] && slot !== this.now.at[piece];
    if (isBack && riddle.moves < Infinity) this.say(ghost, '放回去也算一次哦！');
  }

  /** Whatever lies among the pieces may speak. */
  protected say({ x, y }: Point, words: string): void {
    remark(this.given.matchNodes, words, { x, y: y + 150 });
  }

  private async settle(piece: number, slot: number | undefined, isTap: boolean): Promise<void> {
    if (slot !== undefined && slot !== this.now.at[piece]) return this.take([piece, slot]);
    // Where they may lie on one another, the place need not be free.
    if (isTap)
      this.say(this.placeOf(piece), this.given.riddle.pile ? '拖着我走！' : '拖到空位上！');
    soundManager.playSound('luozi');
    await glide(this.given.pieces[piece], this.placeOf(piece)).end();
    this.sink();
  }

  /** The rules only name moves that help. */
  protected override mayTake(move: Move): boolean {
    return this.rules.isFree(this.now, move);
  }

  protected async show([piece]: Move): Promise<void> {
    soundManager.playSound('luozi');
    this.count();
    await glide(this.given.pieces[piece], this.placeOf(piece)).end();
    this.sink();
    if (this.rules.verdict(this.now) === 'won') await this.rejoice();
  }

  /** They hop, one row after the other, or dance in their ring. */
  protected async rejoice(): Promise<void> {
    const { cheer, isRing, pieces } = this.given;
    const [highest] = [...pieces].sort((a, b) => b.y - a.y);
    if (cheer) this.say(highest, cheer);
    if (isRing) return this.dance();
    const rows = [...new Set(pieces.map(({ y }) => Math.round(y)))].sort((a, b) => b - a);
    rows.forEach((row, i) => {
      this.after(0.12 * i + 0.01, () => {
        playNote(i + 1);
        for (const node of pieces) if (Math.round(node.y) === row) hop(node, 2, 24);
      });
    });
    await this.wait(0.7);
  }

  private async dance(): Promise<void> {
    const { pieces } = this.given;
    const middle = times(
      pieces.reduce<Point>((sum, node) => plus(sum, node), { x: 0, y: 0 }),
      1 / pieces.length,
    );
    const ring = [...pieces].sort((a, b) => direction(middle, a) - direction(middle, b));
    const places = ring.map(({ position }) => position);
    for (const note of notes) {
      soundManager.playSound(note);
      places.push(...places.splice(0, 1));
      ring.forEach((node, i) => {
        node.tween().to(0.2, { ...places[i] }, 'sineInOut');
      });
      await this.wait(0.2);
    }
  }

  protected count(): void {
    const { left, riddle } = this.given;
    showNumber(left, riddle.moves - this.now.moves);
  }

  protected override culprits(): Culprit[] {
    return this.rules.culprits(this.now).map((piece) => this.given.pieces[piece]);
  }
}
