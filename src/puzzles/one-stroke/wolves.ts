import { soundManager } from '../../framework/soundManager';
import { cellsWith, nextTo, reachedFrom, WayLevel } from '../../kit/board';
import { endLesson } from '../../kit/guide';
import { hush, remark } from '../../kit/remark';

/**
 * A wolf (W) eats all the sheep in one stroke. There is one try: who stays hungry has lost.
 * The signs on the board: W a wolf, o a swap token, G the green sheep, h whoever lies under the cover,
 * all others plain sheep.
 */
export class Level_JOT_OneDraw extends WayLevel {
  /** What is on each cell now. */
  protected readonly signs = [...this.board.grid.signs];

  protected mayStart(cell: number): boolean {
    return this.signs[cell] === 'W';
  }

  protected OnTouchEnd(_cell: number): void {
    this.judge();
  }

  protected judge(): void {
    if (this.free.size === 0) {
      this.Win();
      return;
    }
    if (this.isStroke) {
      this.Lose(...this.board.placesOf(this.free));
    } else {
      const wolf = this.signs.indexOf('W');
      this.say(wolf, this.way.length > 0 ? '按住我，一笔画完！' : '要从我开始！');
      this.Lose(this.board.culpritOn(wolf));
    }
    this.startOver();
  }

  /** A wolf that was only tapped has gone nowhere. */
  protected get isStroke(): boolean {
    return this.way.length > 1 || this.drawn.length > 0;
  }

  /** Whoever stands on the cell says so. */
  protected say(cell: number, words: string): void {
    const [{ x, y }] = this.board.placesOf([cell]);
    remark(this.node, words, { x, y: y + 110 });
  }

  protected override take(cell: number): void {
    super.take(cell);
    const { board, way } = this;
    if (way.length === 1) return;
    soundManager.playSound('catchSheepMode/catch');
    board.thingOn(cell)?.tween().to(0.12, { scaleX: 0, scaleY: 0 });
    board.slide(board.thingOn(way[0]), cell);
  }

  protected override takeBack(): void {
    const { board } = this;
    super.takeBack();
    for (const cell of this.walkable) {
      board.slide(board.thingOn(cell), cell, 0.2);
      board.thingOn(cell)?.tween().to(0.2, { scaleX: 1, scaleY: 1 }, 'backOut');
    }
  }
}

/** Who can be traded with. */
const names: Partial<Record<string, string>> = { W: '狼', G: '绿羊', o: '漩涡' };

/**
 * Once, the wolf may trade places with a token: by a drag from one to the other, or by a tap on
 * each. From the first touch on the token until the trade is made strokes are not judged: they can be
 * drawn on, and begun anew.
 */
export class Level_JOT_OneDraw2 extends Level_JOT_OneDraw {
  /** Who trade places. Either may be dragged to the other, unless strokes begin there. */
  protected readonly traders: readonly [string, string] = ['o', 'W'];
  /** Who was touched for it, last first. */
  private touched: number[] = [];
  private canChange = true;
  /** Where the finger came down. */
  private from = -1;

  /** With whom somebody could trade who is dragged; none for all others. */
  private partnerOf(cell: number): string | undefined {
    const [a, b] = this.traders;
    const sign = this.signs[cell];
    if (!this.canChange || this.mayStart(cell)) return undefined;
    return sign === a ? b : sign === b ? a : undefined;
  }

  private get isTrading(): boolean {
    return this.touched.length > 0 && this.canChange;
  }

  protected override OnTouchStart(cell: number): void {
    this.from = cell;
    const partner = this.partnerOf(cell);
    if (this.way.length > 0 && (partner || this.mayStart(cell))) this.takeBack();
    super.OnTouchStart(cell);
    if (!partner) return;
    this.touched = [cell, ...this.touched.slice(0, 1)];
    this.signs.forEach((sign, other) => {
      if (sign === partner) this.board.pulse(other);
    });
  }

  protected override OnTouchMove(cell: number): void {
    super.OnTouchMove(cell);
    const { board } = this;
    const [held] = this.touched;
    if (this.isTrading && this.way.length === 0) board.slide(board.thingOn(held), cell);
  }

  protected override OnTouchEnd(cell: number): void {
    if (!this.isTrading) {
      const [start] = this.way;
      if (this.free.size > 0 && this.wasPulled(start, cell)) {
        this.takeBack();
        this.trade(start, cell);
      } else if (this.isSpent) this.say(this.from, '我已经换过啦！');
      else super.OnTouchEnd(cell);
      return;
    }
    const [held] = this.touched;
    const trader = this.touched.find((one) => this.partnerOf(one) === this.signs[cell]);
    if (trader !== undefined) {
      this.takeBack();
      this.trade(trader, cell);
    } else if (this.way.length > 0) {
      this.board.cheer(this.way.slice(-1));
    } else {
      this.board.slide(this.board.thingOn(held), held);
      this.offerTrade(held);
    }
  }

  /** A stroke from one to the other that leaves sheep over means the trade. */
  private wasPulled(start: number, end: number): boolean {
    const { canChange, signs, traders } = this;
    return (
      canChange && start !== end && [start, end].every((cell) => traders.includes(signs[cell]))
    );
  }

  /** The finger would like to trade once more. */
  private get isSpent(): boolean {
    const sign = this.signs[this.from];
    return this.way.length === 0 && !this.mayStart(this.from) && this.traders.includes(sign);
  }

  protected override judge(): void {
    if (this.canChange && this.isStroke && this.free.size > 0)
      this.say(this.signs.indexOf(this.traders[0]), '先给我换个位置！');
    super.judge();
  }

  /** Whoever has been touched, but not dragged to his partner, says what he can do. */
  private offerTrade(cell: number): void {
    this.say(cell, `我能和${names[this.partnerOf(cell) ?? '']}换位置！`);
  }

  private trade(a: number, b: number): void {
    const { signs } = this;
    [signs[a], signs[b]] = [signs[b], signs[a]];
    this.board.trade(a, b);
    const token = this.board.thingOn(signs[a] === 'o' ? a : b);
    token?.tween().to(0.4, { opacity: 110 });
    soundManager.playSound('swap');
    this.canChange = false;
    hush(this.node);
    endLesson(this);
  }
}

/** The stroke must end on the green sheep, which may trade places with a token once. */
export class Level_JOT_OneDraw3 extends Level_JOT_OneDraw2 {
  protected override readonly traders = ['G', 'o'] as const;

  protected override judge(): void {
    const end = this.way[this.way.length - 1];
    if (!this.isStroke || this.signs[end] === 'G') super.judge();
    else this.Lose(this.board.culpritOn(this.signs.indexOf('G')));
  }
}

/** Three wolves share the sheep, with one stroke each. */
export class Level_JOT_OneDraw4 extends Level_JOT_OneDraw {
  protected override OnTouchStart(cell: number): void {
    if (this.mayStart(cell) && this.way.length > 0) this.drawn.push(this.way);
    super.OnTouchStart(cell);
  }

  protected override OnTouchEnd(): void {
    const waiting = cellsWith(this.board.grid, 'W').some((cell) => this.free.has(cell));
    if (waiting) {
      this.showStarts();
      this.strand(this.outOfReach);
    } else {
      this.judge();
    }
  }

  /** Sheep to which no wolf can get any more. */
  private get outOfReach(): number[] {
    const { free, way } = this;
    const { grid } = this.board;
    const heads = [...cellsWith(grid, 'W'), ...way.slice(-1)];
    const reached = reachedFrom(heads, (cell) => nextTo(grid, cell).filter((to) => free.has(to)));
    return [...free].filter((cell) => !reached.has(cell));
  }
}
