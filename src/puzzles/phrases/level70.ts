import { type Sound, soundManager } from '../../framework/soundManager';
import type { LevelInfo } from '../../shell/levels';
import type { Node } from '../../stage';
import { listed, mixed } from './answers';
import { Caption } from './Caption';
import { expected, type Look, selected } from './looks';
import { PhraseLevel } from './PhraseLevel';
import { cellsOf } from './spelling';

type FolderOf<Name> = Name extends `${infer Folder}selceterror` ? Folder : never;

/** In which the boards differ besides their phrases. */
export interface Rules {
  /** What its sounds begin with: a folder of their own. */
  sounds: FolderOf<Sound>;
  /** The clips of its phrases, if they are spoken. */
  clips?: readonly Sound[];
  /** Seconds for which a voice locks the board; else as long as it speaks. */
  lock?: number;
  /** Every phrase has the same sound, and none locks the board. */
  ding?: Sound;
  /** A finger that runs on past the end of its phrase is wrong. */
  runsOn?: boolean;
  /** Cards drop into the holes below them. */
  drops?: boolean;
}

interface Parts {
  rules: Rules;
  caption: Node;
  /** Builds the full board again. */
  build: () => Node;
  /** To begin again; comes a moment later. */
  chongwan: Node;
}

/** Between the lift of the finger and the verdict. */
const VERDICT = 0.5;
const FAILED = 1;
/** A found phrase blinks, stays for a moment, and goes. */
const BLINKS = 1;
const GOES = 1.28;

/** Stroke phrase after phrase off the board, each character once, in any order. */
export class level70<More extends object = object> extends PhraseLevel<Parts & More> {
  private isDown = false;
  /** The finger that is down draws. */
  private isDrawing = false;
  /** Strokes begun before the board was free: they count one after another as soon as it is. */
  private early: number[][] = [];
  private isJudging = false;
  private isTraced = false;

  protected override get answers(): string {
    return this.numbered('一笔划过一句话的每个字', mixed(this.given.phrases));
  }

  protected numbered(advice: string, phrases: readonly string[]): string {
    const answers = phrases.map((phrase, i) => `${i + 1}.${phrase}`);
    return `${advice}#\n${listed(answers, ' ')}`;
  }

  override Init(levelInfo: LevelInfo): Promise<void> {
    const { chongwan } = this.given;
    soundManager.prepareSounds(this.clips);
    chongwan.active = false;
    this.after(0.3, () => {
      chongwan.active = true;
    });
    return super.Init(levelInfo);
  }

  /** All that this board lets be heard. */
  protected get clips(): readonly Sound[] {
    const { sounds, clips = [] } = this.given.rules;
    return [`${sounds}slide`, `${sounds}selceterror`, ...clips];
  }

  /** All that was under way ends with the old board. Only a lock still runs out. */
  btnClickToInit(): void {
    if (this.verdict) return;
    this.given.board.destroy();
    this.given.board = this.given.build();
    this.node.append(this.given.board);
    this.way = [];
    this.isDrawing = false;
    this.early = [];
    this.isJudging = false;
    this.hearWays();
    if (this.isTraced) this.Trace();
  }

  protected override Trace(): void {
    this.isTraced = true;
    super.Trace();
  }

  protected override lookOf(): Look {
    return selected;
  }

  protected override sing(): void {
    soundManager.playSound(`${this.given.rules.sounds}slide`);
  }

  private isFull(stroke: readonly number[]): boolean {
    return stroke.length > 0 && stroke.length === this.lengthOf(stroke[0]);
  }

  /** What the finger draws, or the last that waits. */
  private get stroke(): number[] {
    return this.isDrawing ? this.way : (this.early[this.early.length - 1] ?? this.way);
  }

  /** A thumb brushes the corners of cells that it doesn't mean. */
  protected override enteredAt(cell: number): 'edge' | 'middle' {
    return this.phraseOf(cell) === this.phraseOf(this.stroke[0]) ? 'edge' : 'middle';
  }

  protected override mayEnter(cell: number): boolean {
    if (!this.free.has(cell) || this.early.some((stroke) => stroke.includes(cell))) return false;
    return this.given.rules.runsOn || !this.isFull(this.stroke);
  }

  protected override OnTouchStart(cell: number): void {
    this.isDown = true;
    this.isDrawing = !this.isLocked && !this.isJudging;
    if (!this.isDrawing) this.early.push([]);
    this.OnTouchMove(cell);
  }

  protected override OnTouchMove(cell: number): void {
    if (!this.mayEnter(cell)) return;
    if (this.isDrawing) this.take(cell);
    else this.expect(cell);
  }

  private expect(cell: number): void {
    const stroke = this.early[this.early.length - 1];
    if (!stroke) return;
    stroke.push(cell);
    this.sing();
    this.join(stroke, expected);
  }

  /** Takes up what has waited. */
  private readonly catchUp = (): void => {
    if (this.isLocked || this.isJudging) return;
    const stroke = this.early.shift();
    if (!stroke) return;
    this.isDrawing = true;
    for (const cell of stroke) {
      this.way.push(cell);
      this.free.delete(cell);
      this.show();
    }
    // Its finger was lifted long ago.
    if (this.early.length > 0 || !this.isDown) this.finish(0);
  };

  protected override OnTouchEnd(): void {
    this.isDown = false;
    if (this.isDrawing) this.finish();
    else if (this.isFull(this.stroke)) this.foresee();
    else {
      // An unfinished stroke doesn't wait.
      this.forget(this.early.pop() ?? []);
      if (this.given.caption.active) this.say('听我说完！');
    }
  }

  /** What is being judged, or waits, was there before this finger came. */
  protected override OnTouchLose(): void {
    this.isDown = false;
    if (this.isDrawing) super.OnTouchLose();
    else this.forget(this.early.pop() ?? []);
    this.isDrawing = false;
  }

  /** Whoever has drawn the last phrase has won, however many are still to be said. */
  private foresee(): void {
    const drawn = this.early.flat().length;
    const isDone = drawn === this.free.size && this.early.every((stroke) => this.isRight(stroke));
    if (isDone && this.isRight(this.way)) this.conclude('won');
  }

  private finish(verdict = VERDICT): void {
    this.isDrawing = false;
    if (!this.isFull(this.way)) this.fail();
    else {
      this.isJudging = true;
      this.foresee();
      this.board.after(verdict, () => this.judge());
    }
  }

  private judge(): void {
    this.isJudging = false;
    if (this.isRight(this.way)) this.remove(this.way);
    else this.fail();
    this.way = [];
    this.catchUp();
  }

  protected isRight(cells: readonly number[]): boolean {
    return this.isOnePhrase(cells);
  }

  private fail(): void {
    const cells = this.way;
    this.way = [];
    soundManager.playSound(`${this.given.rules.sounds}selceterror`);
    this.shakeHead();
    this.tellMissing(cells);
    for (const card of this.cardsOf(cells)) card.setError(FAILED);
    for (const cell of cells) this.free.add(cell);
    this.lock(FAILED);
  }

  protected lock(seconds: number): void {
    this.isLocked = true;
    this.cancel(this.unlock);
    this.after(seconds, this.unlock);
  }

  protected readonly unlock = (): void => {
    this.isLocked = false;
    this.catchUp();
  };

  private remove(cells: readonly number[]): void {
    this.speak(this.phraseOf(cells[0]));
    for (const card of this.cardsOf(cells)) card.rightDelete(BLINKS);
    this.board.after(GOES, () => this.clear(cells));
  }

  /** The phrase is heard, and meanwhile it stands above the board. */
  private speak(phrase: number): void {
    const { rules, phrases, caption } = this.given;
    if (rules.ding) soundManager.playSound(rules.ding);
    if (!rules.clips) {
      this.nod();
      return;
    }
    const voice = soundManager.playSound(rules.clips[phrase]);
    const stays = rules.lock ?? voice?.seconds ?? 0;
    if (stays === 0) return;
    const seconds = voice?.seconds ?? stays;
    const signs = cellsOf(phrases[phrase]);
    caption.need(Caption).say({ signs, seconds, stays, lead: this.leadOf(phrase) });
    this.lock(stays);
  }

  /** What a phrase answers. */
  protected leadOf(_phrase: number): string {
    return '';
  }

  protected clear(cells: readonly number[]): void {
    for (const cell of cells) {
      const card = this.board.take(cell);
      card
        ?.tween()
        .to(0.12, { scaleX: 0, scaleY: 0 }, 'quadIn')
        .call(() => card.destroy());
    }
    if (this.given.rules.drops) this.falldown();
    if (this.walkable.every((cell) => !this.board.thingOn(cell))) this.Win({ x: 0, y: 0 });
  }

  /** Every card drops as far as there are holes below it. */
  private falldown(): void {
    const { columns, rows } = this.grid;
    for (let column = 0; column < columns; column++) {
      let lowest = (rows - 1) * columns + column;
      for (let cell = lowest; cell >= 0; cell -= columns) {
        const card = this.board.take(cell);
        if (!card) continue;
        this.drop(card, lowest);
        this.early = this.early.map((way) => way.map((one) => (one === cell ? lowest : one)));
        lowest -= columns;
      }
    }
    this.freeAll();
  }

  private drop(card: Node, cell: number): void {
    const from = card.y;
    this.board.put(card, cell);
    const { y } = card;
    if (from === y) return;
    card.y = from;
    card
      .tween()
      .to(0.3, { y }, 'quadIn')
      .to(0.1, { y: y + 4 })
      .to(0.2, { y });
  }

  protected override freeAll(): void {
    this.free.clear();
    for (const cell of this.walkable) if (this.board.thingOn(cell)) this.free.add(cell);
  }
}
