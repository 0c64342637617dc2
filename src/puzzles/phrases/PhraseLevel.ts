import { wag } from '../../framework/parts';
import { type Grid, WayLevel } from '../../kit/board';
import { hop } from '../../kit/hop';
import { remark } from '../../kit/remark';
import type { LevelInfo } from '../../shell/levels';
import type { Node } from '../../stage';
import { type Look, wayBack } from './looks';
import { cellsOf } from './spelling';
import { WordItemNew } from './WordItemNew';

/** Seconds for which the first words stay. */
const OPENING = 3;
/** What is missing at the end or the beginning of a phrase, by how many characters. */
const MISSING = ['', '还差一个字！', '还差两个字！'];

/** A board full of phrases: a finger draws over the characters of one after the other. */
export abstract class PhraseLevel<Given extends object = object> extends WayLevel<
  Given & {
    phrases: readonly string[];
    /** Who says the phrases, or what they are about. */
    speaker?: Node;
    /** What is said at the beginning: titles don't tell which are jokes. */
    opening?: string;
  }
> {
  /** Nothing can be drawn for a moment. */
  protected isLocked = false;

  protected get grid(): Grid {
    return this.board.grid;
  }

  /** What a tip tells. */
  protected abstract get answers(): string;
  protected abstract lookOf(cell: number): Look;

  override Init(levelInfo: LevelInfo): Promise<void> {
    this.after(0.5, () => this.say(this.given.opening ?? '', OPENING));
    return super.Init({ ...levelInfo, tips: this.answers });
  }

  protected cardOn(cell: number): WordItemNew | undefined {
    return this.board.thingOn(cell)?.get(WordItemNew);
  }

  /** The phrase to which a cell belongs; -1 where there is none. */
  protected phraseOf(cell: number): number {
    return this.cardOn(cell)?.given.phrase ?? -1;
  }

  protected cardsOf(cells: readonly number[]): WordItemNew[] {
    return cells.flatMap((cell) => this.cardOn(cell) ?? []);
  }

  protected isOnePhrase(cells: readonly number[]): boolean {
    return cells.every((cell) => this.phraseOf(cell) === this.phraseOf(cells[0]));
  }

  /** Nobody knows 17 phrases by heart: it shows where each one begins that is not found yet. */
  protected override Trace(): void {
    for (const card of this.cardsOf(this.walkable)) card.mark();
  }

  protected nod(): void {
    hop(this.given.speaker ?? null, 2);
  }

  protected shakeHead(): void {
    const { speaker } = this.given;
    if (speaker) wag(speaker, 9, 2, 0.06);
  }

  protected say(words: string, seconds = 1.2): void {
    const { speaker } = this.given;
    // Above the clock, however low he is.
    const y = 232 - (speaker?.height ?? 0) / 2;
    if (speaker && words) remark(speaker, words, { x: 0, y }, seconds);
  }

  /** Whoever has a part of a phrase is not simply wrong. */
  protected tellMissing(way: readonly number[]): void {
    if (way.length === 1) this.say('按住，一路划过去！');
    if (way.length < 2 || !this.isOnePhrase(way)) return;
    const missing = this.lengthOf(way[0]) - way.length;
    const rest = this.cardOn(way[0])?.given.isFirst ? '后面还有字！' : '前面还有字！';
    if (missing > 0) this.say(MISSING[missing] ?? rest);
  }

  /** Of the phrase to which a cell belongs. */
  protected lengthOf(cell: number): number {
    const phrase = this.given.phrases[this.phraseOf(cell)];
    return phrase === undefined ? 0 : cellsOf(phrase).length;
  }

  protected override mayStart(cell: number): boolean {
    return !this.isLocked && this.free.has(cell);
  }

  protected override showStarts(): void {}

  /** Whatever the finger crosses joins, wherever it lies. */
  protected override stepsTo(cell: number): number[] {
    return this.mayEnter(cell) ? [cell] : [];
  }

  protected override show(): void {
    this.join(this.way, this.lookOf(this.way[0]));
  }

  /** Shows the last card of a way as joined to the one before. */
  protected join(way: readonly number[], look: Look): void {
    const [last, before] = [...way].reverse();
    this.cardOn(last)?.setSelect(look, wayBack(this.grid, last, before));
  }

  /** No way is left open that could come back. */
  protected override OnTouchLose(): void {
    if (this.verdict) return;
    this.forget(this.way);
    this.way = [];
  }

  /** These cells were never stroked. */
  protected forget(cells: readonly number[]): void {
    for (const card of this.cardsOf(cells)) card.notSelect();
    for (const cell of cells) this.free.add(cell);
  }

  protected override giveBack(): void {
    this.cardOn(this.way[this.way.length - 1])?.notSelect();
    super.giveBack();
  }
}
