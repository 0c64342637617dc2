import { soundManager } from '../../framework/soundManager';
import { Actor } from '../../kit/actors';
import { Board, cellsWith } from '../../kit/board';
import { LevelBase } from '../../shell/levels';
import { type Node, type Point, plus, type Touch } from '../../stage';
import { CELL } from './places';
import { covered, type Part } from './rules';
import type { UIBlock } from './UIBlock';

/** A tap ends before a finger has lain so long (s), gone so far or moved so often. */
const TAP = { seconds: 0.3, travelled: 24, moves: 10 };

/** Where a held block is seen from the finger, and where the finger points from there. */
const HELD = { x: -20, y: 100 };
const POINTED = { x: 80, y: 0 };

/** Over whoever sits in the dark. */
export const DARK = 0xc4b8f2;

interface Grip {
  block: UIBlock;
  touch: Touch;
  moves: number;
  isDrag: boolean;
  /** Where the block would lie. */
  anchor: Point | null;
}

/** Six blocks with lamps and oil cans fill the board; each sheep wants a lamp. */
export class JOT_lookPlayer extends LevelBase<{ GameArea: Node; blocks: readonly UIBlock[] }> {
  private grip: Grip | null = null;

  private get board(): Board {
    return this.given.GameArea.need(Board);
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
  }

  private press(block: UIBlock, touch: Touch): void {
    if (this.grip || this.hadEnd) return;
    this.grip = { block, touch, moves: 0, isDrag: false, anchor: null };
    this.after(TAP.seconds, this.drag);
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
    if (grip.moves > TAP.moves || touch.travelled > TAP.travelled) this.drag();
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
    block.preview(grip.anchor && this.placeOf(anchor));
    this.light();
  }

  /** The middle of a block. */
  private placeOf({ x, y }: Point): Point {
    const { columns, rows } = this.board.grid;
    return { x: (x + 1 - columns / 2) * CELL, y: (rows / 2 - y) * CELL };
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

  private EndDraw(block: UIBlock, anchor: Point): void {
    block.lay(anchor);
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

  /** The cells with a lamp, also with one that is still held over them. */
  private lamps(): Set<number> {
    const { grip, board } = this;
    const held = grip?.anchor ? covered(board.grid, grip.anchor, grip.block.parts) : [];
    const all = [...this.laidParts, ...held];
    return new Set(all.filter(({ part }) => part === 'lamp').map(({ cell }) => cell));
  }

  /** Sheep are glad as soon as a lamp shines on them. */
  private light(): void {
    const lit = this.lamps();
    for (const cell of this.sheep) {
      const sheep = this.board.thingOn(cell);
      if (!sheep) continue;
      sheep.color = lit.has(cell) ? 0xffffff : DARK;
      const actor = sheep.getBelow(Actor);
      if (actor) actor.mood = lit.has(cell) ? 'happy' : 'scared';
    }
  }
}
