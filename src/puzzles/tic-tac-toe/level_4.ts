/*
 * Runs one game of three in a row, in which the player moves the sheep and the rules answer with
 * wolves. Carrying or tapping picks a sheep and a cell, and both ways end in a single pair of
 * sheep and cell handed to the turn machinery. When a turn is shown, the state already holds the
 * wolves' answer, so the position before the move is compared with it to find out who flew in and
 * who was thrown out. No sheep can be picked up until the first wolf has sat down.
 */
import { uiModule } from '../../framework/boxes';
import { soundManager } from '../../framework/soundManager';
import { Actor } from '../../kit/actors';
import { Board } from '../../kit/board';
import { hearCarrying } from '../../kit/carry';
import { freeRoom } from '../../kit/room';
import { TurnLevel } from '../../kit/turns';
import type { Culprit, LevelInfo } from '../../shell/levels';
import { distance, type Node, plus, stage } from '../../stage';
import { CHANCES, cellOf, type Game, isBig, lineOf, type Move, playing, type Side } from './game';
import { berthOf } from './layout';
import { Wolf } from './wolf';

/**
 * Shared by every flight. A jump onto a wolf splits it into 0.5 - 0.14 = 0.36 up and 0.14 down, so
 * FALL has to stay smaller.
 */
const SLIDE = 0.5;
const FALL = 0.14;
/** Beyond the screen. */
const GONE = 1500;
/** So far around somebody's middle a finger means him. */
const BREADTH = 46;

/** Three sheep on a line win; but there are wolves, and some of either are big. */
export class level_4 extends TurnLevel<
  Game,
  Move,
  { area: Node; board: Node; sheep: Node[]; wolves: Node[]; meadow: Node }
> {
  /**
   * Drawn once for each level, as a whole number below CHANCES, so the wolves' luck stays the same
   * for the whole game.
   */
  readonly rules = playing(Math.floor(stage.random() * CHANCES));
  private readonly board = this.given.board.need(Board);
  /**
   * Stays set after the sheep has sat down, so it has to be checked against those who still wait.
   */
  private chosen?: number;
  private isOpen = false;

  override Init(info: LevelInfo): Promise<void> {
    const { area, board, sheep } = this.given;
    hearCarrying(area, this, {
      // An empty list while a turn is running keeps fingers from lifting anybody.
      things: () => (this.isFree ? this.now.sheep : []),
      // Below zero within 46 of the middle: a finger 30 away gives -16.
      away: (one, place) => distance(sheep[one].position, place) - BREADTH,
      lift: (one) => this.choose(one),
      move: (one, _, way) => {
        // Counted from the berth and not from the present position, so repeated calls don't add
        // up.
        sheep[one].position = plus(berthOf(one, 'sheep'), way);
      },
      drop: (one, place, isTap) => {
        // A tap only chooses, which the lift has done already. Its cell comes with a second touch,
        // on the board.
        if (!isTap) this.go(this.board.cellAt(place));
        // Whoever has found no cell goes home.
        if (this.now.sheep.includes(one))
          sheep[one].tween().to(0.2, berthOf(one, 'sheep'), 'quadOut');
      },
    });
    board.onTouch({ start: (touch) => this.go(this.board.cellAt(touch.in(board))) }, this);
    return super.Init(info);
  }

  override get isFree(): boolean {
    return this.isOpen && super.isFree;
  }

  /** The first wolf sits down in the middle. */
  override async start(): Promise<void> {
    await this.enter(0);
    this.isOpen = true;
  }

  private choose(one: number): void {
    const { sheep } = this.given;
    this.chosen = one;
    soundManager.playSound('luozi');
    for (const [i, node] of sheep.entries()) {
      // The pulse goes on forever and may stop at any size, so everybody is reset before one sheep
      // starts anew.
      node.stopTweens('chosen');
      node.scale = 1;
      const size = isBig(i) ? 1.33 : 1.2;
      if (i === one)
        node
          .tween()
          .tagged('chosen')
          .to(0.5, { scaleX: size, scaleY: size })
          .to(0.5, { scaleX: 1, scaleY: 1 })
          .forever();
    }
  }

  /**
   * Sheep 0 is a valid choice, hence the comparison with undefined. A choice whose sheep no longer
   * waits does nothing.
   */
  private go(cell: number): void {
    if (cell < 0 || this.chosen === undefined) return;
    if (this.now.sheep.includes(this.chosen)) this.take([this.chosen, cell]);
  }

  /** The sheep is chosen already, and its cell shines. */
  protected override advise(next?: Move): void {
    this.board.visit(next ? [next[1]] : []);
    if (next) this.choose(next[0]);
  }

  protected override refuse(): void {
    uiModule.showMessageBox('无法放到此位置', undefined, freeRoom().top - 100);
  }

  /**
   * The order of steps matters: the sheep lands, beaten wolves leave, the answering wolf enters,
   * and only then does a finished line cheer.
   */
  protected async show([one, cell]: Move, before: Game): Promise<void> {
    const sheep = this.given.sheep[one];
    // Above everybody during the flight, and back to 10 on landing.
    sheep.order = 2000;
    const place = this.board.placeOf(cell);
    // Asks the position before the move, because in the present one the cell has already changed
    // hands.
    if (before.cells[cell]) await this.sitOn(sheep, this.given.wolves[before.who[cell]]);
    else
      await sheep
        .tween()
        .to(SLIDE, { ...place }, 'quadInOut')
        .end();
    // Without this the endless pulse of the choice would go on upon the board.
    sheep.stopTweens('chosen');
    Object.assign(sheep, { scale: 1, order: 10 });
    soundManager.playSound('step');
    this.throwOut('wolves');
    const { end, wolves } = this.now;
    // Whoever waited before and waits no longer has answered: from [1, 2] to [2] it is wolf 1.
    // Nobody is found when the sheep's move ended the game.
    const next = before.wolves.find((wolf) => !wolves.includes(wolf));
    if (next !== undefined) await this.enter(next);
    if (end === 'line') this.cheer();
    if (end === 'beaten') for (const node of this.lineOf('wolves')) node.need(Wolf).cheer();
  }

  /** Who needs a seat may take a wolf. */
  private async sitOn(sheep: Node, wolf: Node): Promise<void> {
    // Read before the jump. The sheep rises to 150 above this spot and drops straight down on it.
    const { x, y } = wolf;
    await sheep
      .tween()
      .to(SLIDE - FALL, { x, y: y + 150 }, 'quadOut')
      .to(FALL, { y }, 'quadIn')
      .end();
    soundManager.playSound('rockDrop');
    await wolf
      .tween()
      .to(0.08, { scaleX: 1.5, scaleY: 0.3 })
      .wait(0.15)
      .to(0.08, { scaleX: 1, scaleY: 1 })
      .end();
  }

  /** A wolf takes his cell. */
  private async enter(one: number): Promise<void> {
    const wolf = this.given.wolves[one];
    // Taken from the present state, so the wolf must have got his cell in the rules before he is
    // shown.
    const cell = cellOf(this.now, 'wolves', one);
    wolf.order = 2000;
    await wolf
      .tween()
      .to(SLIDE, { ...this.board.placeOf(cell) }, 'quadInOut')
      .end();
    wolf.order = 10;
    const isAngry = this.now.cells[cell] === 'angryWolf';
    soundManager.playSound(isAngry ? 'Attack' : 'step');
    wolf.need(Wolf).settle(isAngry);
    // Only after the landing, so that a sheep stays visible until the wolf has reached it.
    this.throwOut('sheep');
  }

  /** Whoever has lost his cell flies away: wolves upwards, sheep downwards. */
  private throwOut(side: Side): void {
    const waiting = this.now[side];
    for (const [one, node] of this.given[side].entries()) {
      // Skips those who still wait, those who have a cell, and those who flew away in an earlier
      // turn.
      if (waiting.includes(one) || cellOf(this.now, side, one) >= 0 || !node.active) continue;
      soundManager.playSound('boing');
      node.order = 3000;
      node
        .tween()
        .by(SLIDE, { y: side === 'wolves' ? GONE : -GONE, angle: 200 }, 'quadIn')
        .call(() => {
          // Marks the piece as gone, which the check above relies on in later turns.
          node.active = false;
        });
    }
  }

  private lineOf(side: Side): Node[] {
    // Without a line the list is empty, and nobody cheers.
    const cells = lineOf(this.now, side) ?? [];
    return cells.map((cell) => this.given[side][this.now.who[cell]]);
  }

  private cheer(): void {
    soundManager.playSound('bleat');
    for (const node of this.lineOf('sheep')) {
      const own = node.getBelow(Actor);
      if (own) own.mood = 'happy';
      own?.hop();
    }
  }

  /** The wolves' line, or the meadow on which no sheep is left. */
  protected override culprits(): Culprit[] {
    // An end without a wolves' line, such as running out of sheep, has no wolf to blame.
    return this.now.end === 'beaten' ? this.lineOf('wolves') : [this.given.meadow];
  }
}
