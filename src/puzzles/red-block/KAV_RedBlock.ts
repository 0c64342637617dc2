import { soundManager } from '../../framework/soundManager';
import { hop } from '../../kit/hop';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import type { Move } from '../../shell/solution';
import { boxesOverlap, clamp, length, minus, type Node, stage, type Touch } from '../../stage';
import { Block } from './Block';
import { type Beam, beamOn, EXIT, isWayFree, nearestGap, reachOf } from './beams';
import { BOARD, CELL, cellAt, FRAME, middleOf } from './looks';

/** A flick takes less time than this, in milliseconds, and goes farther than that, in px. */
const FLICK_TIME = 150;
const FLICK = 150;
/** Enough for the red block once its way out is free. */
const LAST_FLICK = 50;

/** A finger that is so far ahead pushes against what is in the way. */
const PUSH = 8;

/** How hard a block falls into its cell, beside one that was flicked across the board. */
const SOFT = 8;

/** A thumb may come down so far beside a block. */
const BESIDE = 30;

/** The red block leaves on the left when it is let go left of this. */
const LEFT_EDGE = 10;

/** Blocks slide in their lanes until the red one reaches the exit. Nobody can lose. */
export class KAV_RedBlock extends LevelBase<{
  board: Node;
  /** The red block can leave on the left, too. It comes back on the right. */
  isCanFlip?: boolean;
}> {
  /** The finger is so far from the place of its block. Only one block moves at a time. */
  private held?: { touch: Touch; block: Block; grip: number; since: number; knockedAt?: number };
  /** Nothing stands between the red one and the exit. */
  private isFree = false;

  private get blocks(): Block[] {
    return this.given.board.getAllBelow(Block);
  }

  /** As they lie now. */
  get beams(): Beam[] {
    return this.blocks.map(({ given, place }) => Object.assign(given, { now: cellAt(place) }));
  }

  override Init(info: LevelInfo): Promise<void> {
    const ends = {
      lift: (touch: Touch) => this.drop(touch),
      lose: (touch: Touch) => this.putBack(touch),
    };
    for (const block of this.blocks)
      block.node.onTouch({ start: (touch) => this.grab(block, touch), ...ends }, this);
    this.given.board.onTouch({ start: (touch) => this.grabBeside(touch), ...ends }, this);
    return super.Init(info);
  }

  /** Only the pictures slide; the board itself stays as it is. */
  override Rehearse(move?: Move, seconds = 0): void {
    if (!move) for (const block of this.blocks) block.pretend(0, 0);
    else if ('draw' in move) {
      const [from, to] = move.draw;
      const block = this.blocks.find((other) => other.seemsAt(from));
      if (block) block.pretend(block.away + minus(to, from)[block.given.axis], seconds);
    }
  }

  override update(): void {
    this.follow();
    this.look();
  }

  /** The red one is glad as soon as its way out is free, and wants to go. */
  private look(): void {
    const wasFree = this.isFree;
    this.isFree = isWayFree(this.beams);
    if (this.isFree === wasFree || this.hadEnd) return;
    const red = this.blocks.find(({ given }) => given.isRed);
    red?.cheer(this.isFree);
    if (this.isFree) soundManager.playSound('ding');
  }

  private fingerOn(block: Block, touch: Touch): number {
    return touch.in(this.given.board)[block.given.axis];
  }

  private grab(block: Block, touch: Touch): void {
    if (this.held || this.verdict) return;
    block.node.stopTweens();
    block.lift(true);
    const grip = this.fingerOn(block, touch) - block.place;
    this.held = { touch, block, grip, since: stage.now() };
  }

  private grabBeside(touch: Touch): void {
    const place = touch.in(this.given.board);
    const thumb = {
      x: place.x - BESIDE,
      y: place.y - BESIDE,
      width: 2 * BESIDE,
      height: 2 * BESIDE,
    };
    const near = this.blocks.find(({ node }) => boxesOverlap(node.box, thumb));
    if (near) this.grab(near, touch);
  }

  /** The held block goes with the finger as far as there is room. */
  private follow(): void {
    const { held } = this;
    if (!held) return;
    const { block, touch, grip } = held;
    const { given, place } = block;
    const { least, most } = reachOf(this.beams, given);
    const low = this.isFreeOnTheLeft(given) ? -Infinity : middleOf(least);
    const wanted = this.fingerOn(block, touch) - grip;
    // Stopped between two cells, it may be farther than it could go now.
    block.place = clamp(wanted, Math.min(place, low), Math.max(place, middleOf(most)));
    const ahead = wanted - block.place;
    block.strain(ahead);
    if (Math.round(cellAt(block.place)) !== Math.round(cellAt(place)))
      soundManager.playSound('glide');
    // It knocks when it arrives, and again only after it has been taken back a little.
    if (Math.abs(block.place - (held.knockedAt ?? Infinity)) <= PUSH) return;
    const hasArrived = ahead !== 0 && block.place !== place;
    held.knockedAt = hasArrived || Math.abs(ahead) > PUSH ? block.place : undefined;
    if (held.knockedAt !== undefined) this.bump(block, wanted - place);
  }

  private isFreeOnTheLeft({ isRed, at }: Beam): boolean {
    return this.given.isCanFlip === true && isRed && at === 0;
  }

  /** It came to a stop. The faster it was, the louder. */
  private bump(block: Block, moved: number): void {
    const { given } = block;
    const force = Math.min(1, Math.abs(moved) / 40);
    const sound = soundManager.playSound('knock');
    if (sound) sound.volume = 0.2 + 0.8 * force;
    const ahead = moved > 0 ? given.length : -1;
    const other = beamOn(this.beams, given, Math.round(cellAt(block.place)) + ahead);
    const hit = this.blocks.find((neighbour) => neighbour.given === other);
    hit?.shake(Math.sign(moved) * 6 * force);
  }

  private putBack(touch: Touch): void {
    const { held } = this;
    if (held?.touch !== touch) return;
    this.held = undefined;
    held.block.lift(false);
    held.block.glide(middleOf(held.block.given.at));
  }

  private drop(touch: Touch): void {
    const { held } = this;
    if (held?.touch !== touch) return;
    this.follow();
    this.held = undefined;
    const { block, since } = held;
    const { given } = block;
    const { board } = this.given;
    block.lift(false);
    const { least, most } = reachOf(this.beams, given);
    const way = minus(touch.in(board), touch.startIn(board));
    const isLast = given.isRed && way.x > 0 && most === EXIT;
    const isQuick = stage.now() - since < FLICK_TIME;
    if (isQuick && given.taps) this.BreakBlock(block);
    else if (isQuick && length(way) > (isLast ? LAST_FLICK : FLICK))
      this.settle(block, way[given.axis] > 0 ? most : least, 0.15);
    else this.settle(block);
  }

  /** Lets a block glide to a cell, else to the nearest one where it fits. */
  private async settle(block: Block, cell?: number, seconds?: number): Promise<void> {
    const { given } = block;
    if (this.isFreeOnTheLeft(given) && block.place < LEFT_EDGE) {
      await this.goRound(block);
      return this.settle(block);
    }
    given.at = cell ?? nearestGap(this.beams, given, cellAt(block.place));
    if (given.isRed && given.at === EXIT) this.conclude('won');
    const way = middleOf(given.at) - block.place;
    await block.glide(middleOf(given.at), seconds);
    if (way !== 0) this.bump(block, seconds ? way : Math.sign(way) * SOFT);
    if (given.isRed && given.at === EXIT) await this.leave(block);
  }

  /** Out on the left, and in again through the exit. */
  private async goRound(block: Block): Promise<void> {
    soundManager.playSound('freed');
    await block.glide(-500, 0.3);
    block.place = 800;
    await block.glide(middleOf(3), 0.3);
  }

  private async leave(block: Block): Promise<void> {
    const { board } = this.given;
    soundManager.playSound('freed');
    await block.node.tween().to(0.3, { x: 1000 }, 'quadIn').end();
    this.Win({ x: 0, y: board.y + (board.scale * BOARD) / 2 });
    const others = this.blocks.filter((other) => other !== block);
    others.forEach(({ node }, i) => {
      this.after(i * 0.04, () => hop(node, 2));
    });
    this.parade(block);
  }

  /** Round the back it comes, and dances along the upper edge. */
  private parade(red: Block): void {
    red.cheer(true);
    red.node.position = { x: -2.5 * CELL, y: BOARD + FRAME + CELL / 2 };
    red.node.tween().to(1, { x: (BOARD - CELL) / 2 }, 'quadOut');
    hop(red.node, 7, 24);
  }

  /** One tap less until it breaks. */
  BreakBlock(block: Block): void {
    const { given, node } = block;
    given.taps = (given.taps ?? 1) - 1;
    soundManager.playSound('knock');
    block.shake(6);
    if (given.taps > 0) {
      this.settle(block);
      return;
    }
    this.ShowObj('ef_Die', (puff) => {
      puff.worldPosition = node.worldMiddle;
    });
    node.destroyNow();
  }
}
