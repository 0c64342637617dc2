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

  /** The cells with which the phrase goes on, as long as the way has followed it. */
  private get ahead(): readonly number[] {
    const cells = this.given.layout[this.phraseOf(this.way[0])] ?? [];
    return this.way.every((cell, i) => cell === cells[i]) ? cells.slice(this.way.length) : [];
  }

  /** A thumb brushes the corners of cells that it doesn't mean. */
  protected override enteredAt(cell: number): 'edge' | 'middle' {
    return cell === this.ahead[0] ? 'edge' : 'middle';
  }

  protected override mayEnter(cell: number): boolean {
    return this.free.has(cell) && this.way.length < this.lengthOf(this.way[0]);
  }

  /** A corner may be cut: then the phrase's next cell has been skipped. */
  protected override stepsTo(cell: number): number[] {
    const [skipped, next] = this.ahead;
    return cell === next ? [skipped, cell] : super.stepsTo(cell);
  }

  protected override OnTouchEnd(): void {
    const { way } = this;
    this.way = [];
    if (way.length === 0) return;
    if (this.isPhrase(way)) this.find(way);
    else this.refuse(way);
  }

  private isPhrase(way: readonly number[]): boolean {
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
