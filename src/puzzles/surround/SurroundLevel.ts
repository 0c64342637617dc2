import { uiModule } from '../../framework/boxes';
import { type Sound, soundManager } from '../../framework/soundManager';
import { hearSettling } from '../../kit/carry';
import { Gaze } from '../../kit/gaze';
import { hop } from '../../kit/hop';
import { remark } from '../../kit/remark';
import { TurnLevel } from '../../kit/turns';
import { orderAt } from '../../kit/units';
import type { Culprit, LevelInfo } from '../../shell/levels';
import { distance, minus, type Node, type Touch } from '../../stage';
import { HexBoard } from './hexBoard';
import { Stock } from './Stock';

const LEAP = 0.18;
const RUN = 0.2;

export interface Scene {
  board: Node;
  runner: Node;
  /** Those who stand there already. */
  blockers: Node[];
  /** What the player sets. */
  stock: Node;
  /** Nobody comes after those. */
  isScarce?: boolean;
}

/** Cell by cell the player blocks the way of somebody who always looks where he would go now. */
export abstract class SurroundLevel<State, Turn, More extends object = object> extends TurnLevel<
  State,
  Turn | number,
  Scene & More
> {
  /** Where the runner is, and where he would go now. */
  protected abstract get at(): number;
  protected abstract get goal(): number | undefined;
  /** The cells to which he could go, and those that he must not reach. */
  protected abstract get open(): readonly number[];
  protected abstract get exits(): readonly number[];

  /** All move so many times as fast. */
  protected haste = 1;
  protected readonly board = this.given.board.need(HexBoard);
  private readonly stock = this.given.stock.need(Stock);
  protected readonly blockers = [...this.given.blockers];

  override Init(info: LevelInfo): Promise<void> {
    const { board } = this.given;
    // Cells are smaller than thumbs: whoever has missed his can still slide onto it.
    const aim = (touch: Touch) => this.board.mark('aimed', this.board.cellAt(touch.in(board)));
    const end = (touch: Touch) => this.takeUnder(touch);
    const lift = () => this.board.mark('aimed');
    board.onTouch({ start: aim, move: aim, end, lift }, this);
    this.hearStock();
    this.look();
    return super.Init(info);
  }

  protected takeUnder(touch: Touch): void {
    const cell = this.board.cellAt(touch.in(this.given.board));
    if (cell >= 0) this.take(cell);
  }

  /** Whoever waits can also be pulled out of the line; a tap there tells what is quicker. */
  private hearStock(): void {
    const { board, stock } = this.given;
    hearSettling<Node, number>(stock, this, {
      things: () => (this.isFree ? this.stock.line : []),
      away: distance,
      nodeOf: (one) => one,
      goalOf: (one) => {
        const cell = this.board.cellAt(board.toLocal(one.worldPosition));
        return cell < 0 ? undefined : cell;
      },
      foretell: (_, cell) => this.board.mark('aimed', cell),
      settle: (one, cell, isTap) => {
        if (isTap) remark(stock, '点一下空格！', { x: 0, y: stock.height });
        this.stock.prefer(one);
        if (cell !== undefined) this.take(cell);
      },
    });
  }

  protected override refuse(turn: Turn | number): void {
    // Above the board, which it would hide.
    const { y, height, scale } = this.given.board;
    uiModule.showMessageBox('此位置不可放置', undefined, y + (height * scale) / 2 + 70);
    if (turn === this.at) this.gaze.answer();
  }

  protected get gaze(): Gaze {
    return this.given.runner.need(Gaze);
  }

  protected override advise(next?: Turn | number): void {
    this.board.mark('advised', typeof next === 'number' ? next : undefined);
  }

  /** He is afraid where he has little room. */
  protected look(): void {
    const { goal, at, board, gaze } = this;
    gaze.look(goal === undefined ? undefined : minus(board.placeOf(goal), board.placeOf(at)));
    gaze.feeling = this.open.length < 3 ? 'scared' : 'calm';
    // A step more, and he is out.
    board.mark('danger', goal !== undefined && this.exits.includes(goal) ? goal : undefined);
  }

  /** Whoever is next in the row jumps onto a cell. */
  protected async block(cell: number, sound: Sound): Promise<void> {
    const blocker = this.stock.send();
    blocker.moveTo(this.given.board, { keepPlace: true });
    blocker.order = 2000;
    const place = this.board.placeOf(cell);
    const leap = LEAP / this.haste;
    blocker.tween().to(leap, { scaleX: 1, scaleY: 1 });
    await blocker
      .tween()
      .to(leap, { ...place })
      .end();
    blocker.order = orderAt(place.y);
    this.blockers.push(blocker);
    this.board.press(cell);
    soundManager.playSound(sound);
  }

  protected async run(): Promise<void> {
    const { runner } = this.given;
    const place = this.board.placeOf(this.at);
    runner.order = 2000;
    hop(runner);
    soundManager.playSound('step');
    await runner
      .tween()
      .to(RUN / this.haste, { ...place })
      .end();
    runner.order = orderAt(place.y);
    this.board.press(this.at);
  }

  protected override culprits(): Culprit[] {
    return [this.given.runner];
  }
}
