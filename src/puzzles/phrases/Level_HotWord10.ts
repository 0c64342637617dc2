import { showNumber } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { GAME_EVENT, type LevelInfo } from '../../shell/levels';
import { Label, type Node, stage } from '../../stage';
import { listed } from './answers';
import { type Look, lookOf } from './looks';
import { PhraseLevel } from './PhraseLevel';
import { cellsOf, type Layout } from './spelling';

/** Seconds for the whole board. */
export const TIME = 60;
const LOCK = 0.5;

/** All phrases of a board are to be found, each character by character, before the time is up. */
export class Level_HotWord10 extends PhraseLevel<{ layout: Layout; time: Node }> {
  protected override readonly goesBack = true;
  private TimeCout = TIME;
  private isRuning = true;
  /** What the finger has run over since its phrase was complete. */
  private further: number[][] = [];

  /** The cells of all phrases that are found. */
  get found(): readonly (readonly number[])[] {
    return this.drawn;
  }

  protected override get answers(): string {
    return listed(this.given.phrases, '，');
  }

  override Init(levelInfo: LevelInfo): Promise<void> {
    const page = super.Init(levelInfo);
    this.every(1, () => this.TimeCoutCall());
    stage.bus.on(GAME_EVENT.GAME_PAUSE, this.gamePause, this);
    stage.bus.on(GAME_EVENT.GAME_RESUME, this.gameResume, this);
    return page;
  }

  gamePause(): void {
    this.isRuning = false;
  }

  gameResume(): void {
    this.isRuning = true;
  }

  private TimeCoutCall(): void {
    if (!this.isRuning || this.TimeCout === 0) return;
    this.TimeCout--;
    showNumber(this.given.time.need(Label), `倒计时：${this.TimeCout}`);
    if (this.TimeCout > 0 || this.hadEnd) return;
    for (const card of this.cardsOf([...this.free])) card.setError(1);
    this.Lose(this.given.time);
  }

  protected override lookOf(cell: number): Look {
    return lookOf(this.phraseOf(cell));
  }

  protected override sing(): void {
    soundManager.playSound('swjzMode/HotWord/slide');
  }

  /** The cells with which a phrase goes on, as long as a way has followed it. */
  private aheadOf(way: readonly number[]): readonly number[] {
    const cells = this.given.layout[this.phraseOf(way[0])] ?? [];
    return way.every((cell, i) => cell === cells[i]) ? cells.slice(way.length) : [];
  }

  /** A thumb brushes the corners of cells that it doesn't mean. */
  protected override enteredAt(cell: number): 'edge' | 'middle' {
    const [next] = this.aheadOf(this.further[this.further.length - 1] ?? this.way);
    return cell === next ? 'edge' : 'middle';
  }

  protected override mayEnter(cell: number): boolean {
    return this.free.has(cell) && this.way.length < this.lengthOf(this.way[0]);
  }

  /** A corner may be cut: then the phrase's next cell has been skipped. */
  protected override stepsTo(cell: number): number[] {
    const [skipped, next] = this.aheadOf(this.way);
    return cell === next ? [skipped, cell] : super.stepsTo(cell);
  }

  protected override OnTouchMove(cell: number): void {
    const wasComplete = this.isPhrase(this.way);
    super.OnTouchMove(cell);
    if (!this.isPhrase(this.way)) this.further = [];
    else if (wasComplete && this.free.has(cell)) this.runOn(cell);
  }

  /** Nothing is seen of it yet: the finger may only have gone too far. */
  private runOn(cell: number): void {
    const last = this.further[this.further.length - 1] ?? [];
    const [next, afterNext] = this.aheadOf(last);
    if (last.length > 0 && cell === next) last.push(cell);
    else if (last.length > 0 && cell === afterNext) last.push(next, cell);
    else this.further.push([cell]);
  }

  /** Phrases that read on like one sentence may be drawn in one go. */
  protected override OnTouchEnd(): void {
    const { way, further } = this;
    this.way = [];
    this.further = [];
    if (!this.isPhrase(way)) {
      if (way.length > 0) this.refuse(way);
      return;
    }
    this.find(way);
    for (const one of further.filter((cells) => this.isPhrase(cells))) {
      one.forEach((cell, i) => {
        this.free.delete(cell);
        this.join(one.slice(0, i + 1), this.lookOf(cell));
      });
      this.find(one);
    }
  }

  private isPhrase(way: readonly number[]): boolean {
    if (way.length === 0) return false;
    const signs = way.map((cell) => this.grid.signs[cell]);
    const phrase = this.given.phrases[this.phraseOf(way[0])];
    return this.isOnePhrase(way) && signs.join() === cellsOf(phrase).join();
  }

  private find(way: number[]): void {
    soundManager.playSound('ding');
    this.nod();
    for (const card of this.cardsOf(way)) card.rightDelete(LOCK);
    this.drawn.push(way);
    if (this.drawn.length === this.given.phrases.length) this.Win({ x: 0, y: 0 });
    else this.board.cheer(way);
  }

  private refuse(way: readonly number[]): void {
    soundManager.playSound('cuo');
    this.shakeHead();
    this.tellMissing(way);
    if (this.isOnePhrase(way) && way.length === this.lengthOf(way[0])) this.say('顺序不对！');
    for (const card of this.cardsOf(way)) card.setError(LOCK);
    this.isLocked = true;
    this.after(LOCK, () => {
      for (const cell of way) this.free.add(cell);
      this.isLocked = false;
    });
  }
}
