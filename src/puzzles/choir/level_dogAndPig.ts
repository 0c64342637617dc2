import { write } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Actor } from '../../kit/actors';
import { glide, hearSettling } from '../../kit/carry';
import { remark } from '../../kit/remark';
import { TurnLevel } from '../../kit/turns';
import type { Culprit, LevelInfo } from '../../shell/levels';
import type { Move } from '../../shell/solution';
import { Node, type Point } from '../../stage';
import { EMPTY, MOVES, mayGo, type Row, rulesFrom, type Turn, wrongIn } from './row';

/** How near to its cells a pair is dropped, and how far above or below them, in cells. */
const REACH = 0.75;
const HIGH = 2.4;

/** Pigs and dogs only move as pairs. Soon they shall take turns in their row. */
export class level_dogAndPig extends TurnLevel<
  Row,
  Turn,
  {
    row: string;
    GameArea: Node;
    /** One for each cell with somebody in it. */
    animals: readonly (Node | undefined)[];
    ghost: Node;
    pitch: number;
    conductor: Node;
  }
> {
  readonly rules = rulesFrom(this.given.row);
  /** By cells, as they stand now. */
  private standing = [...this.given.animals];
  /** Where they are while a tip is acted out. */
  private shown?: (Node | undefined)[];
  /** The two that are carried. */
  private readonly pair = new Node('pair');
  private from = 0;

  override Init(info: LevelInfo): Promise<void> {
    const { GameArea } = this.given;
    GameArea.append(this.pair);
    this.count();
    hearSettling<number, number>(GameArea, this, {
      things: () => (this.isFree ? this.standing.keys() : []),
      away: (cell, place) => this.away(cell, place),
      lift: (cell) => this.lift(cell),
      nodeOf: () => this.pair,
      goalOf: () => this.goal,
      foretell: (_, to) => this.foretell(to),
      settle: (_, to) => this.settle(to),
    });
    return super.Init(info);
  }

  /** The floor of a cell. */
  private floor(cell: number): Point {
    return { x: (cell - (this.given.row.length - 1) / 2) * this.given.pitch, y: 0 };
  }

  /** Nobody goes alone. */
  private away(cell: number, { x, y }: Point): number {
    const isAlone = !this.standing[cell - 1] && !this.standing[cell + 1];
    if (!this.standing[cell] || isAlone) return Infinity;
    return Math.max(Math.abs(x - this.floor(cell).x) - this.given.pitch / 2, Math.abs(y - 60) - 80);
  }

  /** With the neighbour to the right, or else with the other one. Both hop, so that one sees who they are. */
  private lift(cell: number): void {
    this.from = this.standing[cell + 1] ? cell : cell - 1;
    this.pair.position = this.floor(this.from);
    for (const one of this.standing.slice(this.from, this.from + 2)) {
      one?.moveTo(this.pair, { keepPlace: true });
      one?.need(Actor).hop(1);
    }
  }

  private get goal(): number | undefined {
    const { pitch, row } = this.given;
    const { x, y } = this.pair;
    if (Math.abs(y) > HIGH * pitch) return undefined;
    const away = (cell: number) => Math.abs(x - this.floor(cell).x) / pitch;
    return [...row.slice(1)]
      .map((_, cell) => cell)
      .filter((cell) => cell === this.from || mayGo(this.now, [this.from, cell]))
      .sort((a, b) => away(a) - away(b))
      .find((cell) => away(cell) < REACH);
  }

  private foretell(to?: number): void {
    const { ghost } = this.given;
    ghost.active = to !== undefined;
    if (to !== undefined) ghost.position = this.floor(to);
  }

  private settle(to?: number): void {
    if (to === undefined) this.say('那里没有两个空位！');
    this.putDown(to ?? this.from);
  }

  private putDown(to: number): void {
    const { GameArea } = this.given;
    glide(this.pair, this.floor(to)).call(() => {
      for (const one of [...this.pair.children]) one.moveTo(GameArea, { keepPlace: true });
      soundManager.playSound('luozi');
    });
    if (to !== this.from) this.take([this.from, to]);
  }

  protected async show([from, to]: Turn): Promise<void> {
    const pair = this.standing.splice(from, 2, undefined, undefined);
    this.standing.splice(to, 2, ...pair);
    this.count();
    await this.wait(0.5);
    const verdict = this.rules.verdict(this.now);
    if (verdict === 'won') await this.sing();
    else if (verdict === 'lost') this.complain();
  }

  /** For a tip the pairs walk by themselves, and then back. */
  override Rehearse(move?: Move, seconds = 0): void {
    if (!move) {
      this.standing.forEach((one, cell) => {
        one?.stopTweens('tip');
        if (one) one.x = this.floor(cell).x;
      });
      this.shown = undefined;
      return;
    }
    if (!('draw' in move)) return;
    const { pitch, row } = this.given;
    const [from, to] = move.draw.map(({ x }) => Math.round(x / pitch + (row.length - 1) / 2));
    this.shown ??= [...this.standing];
    const pair = this.shown.splice(from, 2, undefined, undefined);
    this.shown.splice(to, 2, ...pair);
    pair.forEach((one, i) => {
      one
        ?.tween()
        .tagged('tip')
        .to(seconds, { x: this.floor(to + i).x }, 'sineInOut');
    });
  }

  private count(): void {
    write(this.node, 'maxCutLabel', `移动次数${this.now.moves}/${MOVES}`);
  }

  /** One after the other, in turns. */
  private async sing(): Promise<void> {
    const { conductor } = this.given;
    conductor.need(Actor).mood = 'happy';
    for (const [i, one] of this.standing.entries()) {
      if (!one) continue;
      one.need(Actor).hop(1);
      one.need(Actor).mood = 'happy';
      soundManager.playSound(this.now.cells[i] === 'D' ? 'dogjiao' : 'giggle');
      await this.wait(0.16);
    }
  }

  private complain(): void {
    const { cells } = this.now;
    this.given.conductor.need(Actor).mood = 'sad';
    const hasGap = wrongIn(cells).some((cell) => cells[cell] === EMPTY);
    this.say(hasGap ? '空位要留在最左边！' : '一样的挨在一起啦！');
  }

  /** The conductor does. */
  private say(words: string): void {
    remark(this.given.conductor, words);
  }

  protected override culprits(): Culprit[] {
    return wrongIn(this.now.cells).flatMap((cell) => this.standing[cell] ?? []);
  }
}

/** The same under another name. */
export class level_danrenqi extends level_dogAndPig {}
