import { soundManager } from '../../framework/soundManager';
import { Actor, feel } from '../../kit/actors';
import { Board, cellsWith, type Grid, nextTo, placeOf } from '../../kit/board';
import { hearSettling } from '../../kit/carry';
import { hop } from '../../kit/hop';
import { hush, remark } from '../../kit/remark';
import { LevelBase } from '../../shell/levels';
import { distance, Node, type Point, plus } from '../../stage';
import { glow, hollow } from './block';
import { anchorOf, CELL, middleOf } from './places';
import { covered, type Part, type Place, pointState, turned } from './rules';
import type { UIBlock } from './UIBlock';

/** So many cells from its place a block still slips into it. */
const REACH = 0.72;

/** Below this height a block is over the tray. */
const EDGE = -2.4 * CELL;

/** Over whoever sits in the dark. */
export const DARK = 0xc4b8f2;

/** Seconds from one reminder to the next that the board is not full yet. */
const REMINDER = 2.5;

/** Six blocks with lamps and oil cans fill the board; each sheep wants a lamp. */
export class JOT_lookPlayer extends LevelBase<{
  GameArea: Node;
  blocks: readonly UIBlock[];
  plan: readonly Place[];
}> {
  private held?: UIBlock;
  private hasAsked = false;

  private readonly board = this.given.GameArea.need(Board);
  readonly grid: Grid = this.board.grid;
  private readonly sheep = cellsWith(this.grid, 'S');

  private get dark(): number[] {
    const parts = this.partsOn();
    return this.sheep.filter((cell) => parts.get(cell) !== 'lamp');
  }

  override start(): void {
    hearSettling<UIBlock, Point>(this.given.GameArea, this, {
      things: () => (this.hadEnd ? [] : this.given.blocks),
      away: (block, place) => (block.holds(place) ? 0 : Infinity),
      nodeOf: ({ node }) => node,
      lift: (block) => {
        this.held = block;
      },
      goalOf: (block) => this.goalOf(block),
      foretell: (block, goal) => this.foretell(block, goal),
      settle: (block, goal, isTap) => this.settle(block, goal, isTap),
    });
    this.every(REMINDER, () => this.remind());
  }

  /** One that does not lie where the plan has it, with the fewest blocks in its way. */
  get nextBlock(): { block: UIBlock; place: Place } | undefined {
    const { blocks, plan } = this.given;
    const effort = ({ block, place }: { block: UIBlock; place: Place }) =>
      this.inTheWay(block, place).length;
    return blocks
      .map((block, i) => ({ block, place: plan[i] }))
      .filter(({ block, place }) => !block.isAt(place))
      .sort((a, b) => effort(a) - effort(b))[0];
  }

  /** A cell of each block that must go back to the tray before this one can lie there. */
  inTheWay(block: UIBlock, { turns, anchor }: Place): number[] {
    const cells = (at: Point | null, parts: readonly Part[]): number[] =>
      at ? covered(this.grid, at, parts).map(({ cell }) => cell) : [];
    const wanted = cells(anchor, turned(pointState[block.given.index], turns));
    return this.given.blocks.flatMap((other) => {
      const taken = cells(other.anchor, other.parts);
      const isInTheWay = other === block || taken.some((cell) => wanted.includes(cell));
      return isInTheWay ? taken.slice(0, 1) : [];
    });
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

  /** The nearest place where it fits; over the tray there is none. */
  private goalOf(block: UIBlock): Point | undefined {
    const isOverTray = block.node.y < EDGE;
    block.isSmall = isOverTray;
    if (isOverTray) return undefined;
    const at = anchorOf(block.node, this.grid);
    const low = { x: Math.floor(at.x), y: Math.floor(at.y) };
    return [0, 1]
      .flatMap((x) => [0, 1].map((y) => plus(low, { x, y })))
      .filter((anchor) => distance(anchor, at) < REACH && this.isFree(anchor, block))
      .sort((a, b) => distance(a, at) - distance(b, at))[0];
  }

  private isFree(anchor: Point, block: UIBlock): boolean {
    const taken = this.partsOn(block);
    return covered(this.grid, anchor, block.parts).every(
      ({ cell }) => cell >= 0 && !taken.has(cell),
    );
  }

  /** What lies on the cells, while one block is held over others or over none. */
  private partsOn(held?: UIBlock, goal?: Point): Map<number, Part> {
    const shown = this.given.blocks.flatMap((block) => {
      const anchor = block === held ? goal : block.anchor;
      return anchor ? covered(this.grid, anchor, block.parts) : [];
    });
    return new Map(shown.map(({ cell, part }) => [cell, part]));
  }

  private foretell(block: UIBlock, goal?: Point): void {
    const { GameArea } = this.given;
    GameArea.child('glow')?.destroy();
    if (goal) GameArea.append(Object.assign(glow(block.parts), middleOf(goal, this.grid)));
    this.light(block, goal);
  }

  private settle(block: UIBlock, goal: Point | undefined, isTap: boolean): void {
    this.held = undefined;
    if (isTap && !block.anchor) {
      block.rotatePoint();
      soundManager.playSound('glide');
    }
    if (goal && !isTap) this.EndDraw(block, goal);
    else block.lay(null);
    this.light();
  }

  private EndDraw(block: UIBlock, anchor: Point): void {
    block.lay(anchor, middleOf(anchor, this.grid));
    soundManager.playSound('luozi');
    if (!this.given.blocks.every(({ anchor }) => anchor)) return;
    // Nobody asks any more for what is done.
    hush(this.board.node);
    this.isGameEnd();
  }

  private isGameEnd(): void {
    const { dark } = this;
    if (dark.length > 0) {
      this.Lose(...dark.map((cell) => this.board.culpritOn(cell)));
      return;
    }
    soundManager.playSound('bleat');
    for (const cell of this.sheep) this.board.thingOn(cell)?.getBelow(Actor)?.hop();
    this.Win();
  }

  /** A lamp cheers a sheep up, but it is only glad when nobody lurks beside it any more. */
  private light(held?: UIBlock, goal?: Point): void {
    const { board } = this;
    const parts = this.partsOn(held, goal);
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
    if (this.held || this.hadEnd) return;
    const { board, dark, sheep } = this;
    if (dark.length > 0) return;
    if (!this.hasAsked) {
      const { x, y } = placeOf(board.grid, sheep[sheep.length - 1], CELL);
      remark(board.node, '我怕黑，把格子填满吧！', { x, y: y + 105 });
      this.hasAsked = true;
    }
    for (const { anchor, node } of this.given.blocks) if (!anchor) hop(node, 2, 22);
  }
}
