import { soundManager } from '../../framework/soundManager';
import { Actor, feel } from '../../kit/actors';
import { Board, cellsWith, type Grid, nextTo, placeOf } from '../../kit/board';
import { hop } from '../../kit/hop';
import { remark } from '../../kit/remark';
import { LevelBase } from '../../shell/levels';
import { Node, type Point, plus, type Touch } from '../../stage';
import { hollow } from './block';
import { CELL, middleOf } from './places';
import { covered, type Part, type Place, pointState, turned } from './rules';
import type { UIBlock } from './UIBlock';

/**
 * A tap ends before a finger has gone so far. In the tray it must not rest so long (s) either, nor
 * move so often; on the board whoever holds still wants the block back, however long that takes.
 */
const TAP = { seconds: 0.3, travelled: 24, moves: 10 };

/** Where a held block is seen from the finger, and where the finger points from there. */
const HELD = { x: -20, y: 100 };
const POINTED = { x: 80, y: 0 };

/** Over whoever sits in the dark. */
export const DARK = 0xc4b8f2;

/** Seconds from one reminder to the next that the board is not full yet. */
const REMINDER = 2.5;

interface Grip {
  block: UIBlock;
  touch: Touch;
  moves: number;
  isDrag: boolean;
  /** Where the block would lie. */
  anchor: Point | null;
}

/** Six blocks with lamps and oil cans fill the board; each sheep wants a lamp. */
export class JOT_lookPlayer extends LevelBase<{
  GameArea: Node;
  blocks: readonly UIBlock[];
  plan: readonly Place[];
}> {
  private grip: Grip | null = null;
  private hasAsked = false;
  /** Laid last. */
  private last?: UIBlock;

  private get board(): Board {
    return this.given.GameArea.need(Board);
  }

  get grid(): Grid {
    return this.board.grid;
  }

  private get sheep(): number[] {
    return cellsWith(this.board.grid, 'S');
  }

  override start(): void {
    for (const block of this.given.blocks) {
      const start = (touch: Touch) => this.press(block, touch);
      const move = (touch: Touch) => this.follow(touch);
      const lift = (touch: Touch) => this.release(touch);
      const { held, laid } = block.given;
      // Where a block on the board is empty another one may lie.
      const grips = [held, ...laid.children.filter(({ name }) => name === 'part')];
      for (const node of grips) node.onTouch({ start, move, lift }, this);
    }
    this.every(REMINDER, () => this.remind());
  }

  /** One that does not lie where the plan has it; first those that are in others' way. */
  get nextBlock(): { block: UIBlock; place: Place } | undefined {
    const { blocks, plan } = this.given;
    const wrong = blocks
      .map((block, i) => ({ block, place: plan[i] }))
      .filter(({ block, place }) => !block.isAt(place));
    return wrong.find(({ block }) => block.anchor) ?? wrong[0];
  }

  /** Hollows show where each one fits. */
  protected override Trace(): void {
    const { GameArea, plan } = this.given;
    GameArea.child('trace')?.destroy();
    const blocks = plan.map(({ turns, anchor }, i) =>
      Object.assign(hollow(turned(pointState[i], turns)), middleOf(anchor, this.grid)),
    );
    GameArea.append(new Node('trace', { order: 1 }, ...blocks));
  }

  private press(block: UIBlock, touch: Touch): void {
    if (this.grip || this.hadEnd) return;
    this.grip = { block, touch, moves: 0, isDrag: false, anchor: null };
    if (!block.anchor) this.after(TAP.seconds, this.drag);
  }

  private readonly drag = (): void => {
    const { grip } = this;
    if (!grip || grip.isDrag) return;
    grip.isDrag = true;
    grip.block.anchor = null;
    this.MoveDraw(grip);
  };

  private follow(touch: Touch): void {
    const { grip } = this;
    if (touch !== grip?.touch) return;
    grip.moves++;
    const isRestless = !grip.block.anchor && grip.moves > TAP.moves;
    if (isRestless || touch.travelled > TAP.travelled) this.drag();
    if (grip.isDrag) this.MoveDraw(grip);
  }

  private release(touch: Touch): void {
    const { grip } = this;
    if (touch !== grip?.touch) return;
    this.cancel(this.drag);
    this.grip = null;
    const { block, isDrag, anchor } = grip;
    if (isDrag && anchor) this.EndDraw(block, anchor);
    else if (isDrag || block.anchor) block.goHome();
    else {
      block.rotatePoint();
      soundManager.playSound('glide');
    }
    this.light();
  }

  private MoveDraw(grip: Grip): void {
    const { board } = this;
    const { block, touch } = grip;
    const at = touch.in(board.node);
    const { x, y } = plus(at, POINTED);
    const { columns, rows } = board.grid;
    const anchor = {
      x: Math.floor(x / CELL + columns / 2) - 1,
      y: Math.floor(rows / 2 - y / CELL),
    };
    block.hold(plus(at, HELD));
    grip.anchor = this.isFree(anchor, block.parts) ? anchor : null;
    block.preview(grip.anchor && middleOf(anchor, board.grid));
    this.light();
  }

  private isFree(anchor: Point, parts: readonly Part[]): boolean {
    const taken = new Set(this.laidParts.map(({ cell }) => cell));
    return covered(this.board.grid, anchor, parts).every(
      ({ cell }) => cell >= 0 && !taken.has(cell),
    );
  }

  private get laidParts(): { cell: number; part: Part }[] {
    return this.given.blocks.flatMap(({ anchor, parts }) =>
      anchor ? covered(this.board.grid, anchor, parts) : [],
    );
  }

  /** The last block, with which all was lost, waits in the tray again. */
  override HasSetUp(): { turns: number; anchor: Point | null }[] {
    return this.given.blocks.map((block) => ({
      turns: block.turns % 4,
      anchor: block === this.last ? null : block.anchor,
    }));
  }

  protected override SetUpAgain(before: ReturnType<this['HasSetUp']>): void {
    for (const [i, { turns, anchor }] of before.entries()) {
      const block = this.given.blocks[i];
      for (let turn = 0; turn < turns; turn++) block.rotatePoint();
      if (!anchor) continue;
      block.preview(middleOf(anchor, this.grid));
      block.lay(anchor);
    }
    this.light();
  }

  private EndDraw(block: UIBlock, anchor: Point): void {
    block.lay(anchor);
    this.last = block;
    soundManager.playSound('luozi');
    if (this.given.blocks.every(({ anchor }) => anchor)) this.isGameEnd();
  }

  private isGameEnd(): void {
    const lit = this.lamps();
    const dark = this.sheep.filter((cell) => !lit.has(cell));
    if (dark.length > 0) {
      this.Lose(...dark.map((cell) => this.board.culpritOn(cell)));
      return;
    }
    soundManager.playSound('bleat');
    for (const cell of this.sheep) this.board.thingOn(cell)?.getBelow(Actor)?.hop();
    this.Win();
  }

  /** What lies on the cells, also what is still held over them. */
  private get shownParts(): Map<number, Part> {
    const { grip, board } = this;
    const held = grip?.anchor ? covered(board.grid, grip.anchor, grip.block.parts) : [];
    return new Map([...this.laidParts, ...held].map(({ cell, part }) => [cell, part]));
  }

  private lamps(): Set<number> {
    return new Set([...this.shownParts].flatMap(([cell, part]) => (part === 'lamp' ? [cell] : [])));
  }

  /** A lamp cheers a sheep up, but it is only glad when nobody lurks beside it any more. */
  private light(): void {
    const { board } = this;
    const parts = this.shownParts;
    board.grid.signs.forEach((sign, cell) => {
      const thing = board.thingOn(cell);
      if (!thing) return;
      if (sign !== 'S') {
        thing.active = !parts.has(cell);
        return;
      }
      const isLit = parts.get(cell) === 'lamp';
      const isSafe = nextTo(board.grid, cell).every((next) => parts.has(next));
      thing.color = isLit ? 0xffffff : DARK;
      feel(thing, !isLit ? 'scared' : isSafe ? 'happy' : 'calm');
    });
  }

  /** All sheep have light, but the board isn't full yet: so the blocks that are left call. */
  private remind(): void {
    if (this.grip || this.hadEnd) return;
    const { board, sheep } = this;
    const lit = this.lamps();
    if (!sheep.every((cell) => lit.has(cell))) return;
    if (!this.hasAsked) {
      const { x, y } = placeOf(board.grid, sheep[sheep.length - 1], CELL);
      remark(board.node, '我怕黑，把格子填满吧！', { x, y: y + 105 });
      this.hasAsked = true;
    }
    for (const { anchor, given } of this.given.blocks) if (!anchor) hop(given.held, 2, 22);
  }
}
