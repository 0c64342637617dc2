import { popIn } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import type { Grid } from '../../kit/board';
import { orderAt, type Walker } from '../../kit/units';
import { LevelBase } from '../../shell/levels';
import { Drawing, distance, Label, type Node, type Point } from '../../stage';
import { hearFence } from './fenceFinger';
import { Ground } from './Ground';
import type { Look } from './looks';
import { footOn } from './meadow';
import { ropes } from './ropes';
import { type Animal, type Hunter, stake, woodNode } from './views';

/** Seconds from one stake to the next when they are hammered in. */
const HAMMER_RHYTHM = 0.05;

/**
 * The player draws a fence of stakes over a meadow and says that he is done; then the animals run
 * wherever it lets them. What they want is up to the subclass.
 */
export abstract class StakeLevel extends LevelBase<{
  grid: Grid;
  pitch: number;
  look: Look;
  /** How many stakes the player has. */
  maxMutouNum: number;
  GameArea: Node;
  uiBtnsNode: Node;
  mutouLabel: Node;
  ropes: Node;
}> {
  protected readonly ground = new Ground(this.given.grid);
  private readonly placed = new Map<number, woodNode>();
  private readonly standing: woodNode[] = [];
  private isPlacing = true;

  override start(): void {
    const { GameArea, uiBtnsNode } = this.given;
    for (const cell of this.ground.stakes) this.standing.push(this.raise(cell));
    this.tie();
    hearFence(GameArea, this, this.given, {
      start: () => {
        if (this.left > 0) uiBtnsNode.active = false;
      },
      reach: (cell) => this.place(cell),
      lift: () => {
        uiBtnsNode.active = this.isPlacing;
      },
    });
  }

  /** How many stakes the player can still set. */
  private get left(): number {
    return this.isPlacing ? this.given.maxMutouNum - this.placed.size : 0;
  }

  /** Seconds that it takes to hammer all stakes in. */
  protected get hammering(): number {
    return HAMMER_RHYTHM * this.hammered.length + 0.8;
  }

  protected get hammered(): woodNode[] {
    return [...this.placed.values(), ...this.standing];
  }

  private placeOf(cell: number): Point {
    const { grid, pitch } = this.given;
    return footOn(grid, cell, pitch);
  }

  /** Lets somebody run along a way, with so many seconds for each cell. */
  protected send(walker: Walker, way: readonly number[], seconds: number, then: () => void): void {
    walker.walk(
      way.map((cell) => this.placeOf(cell)),
      seconds,
    );
    this.after(way.length * seconds, then);
  }

  /**
   * Somebody runs to the nearest of his goals and stops beside it; or up to the fence, and sulks.
   * Answers his way to the goal, which is empty when there is none.
   */
  protected hunt(
    hunter: Hunter,
    goals: readonly number[],
    paceFor: (cells: number) => number,
  ): number[] {
    const { cell } = hunter.given;
    const way = this.ground.wayTo(goals, cell);
    if (way.length > 0) {
      this.send(hunter, way.slice(0, -1), paceFor(way.length), () => hunter.Win());
      return way;
    }
    const toFence = this.ground.wayToFence(goals, cell);
    if (toFence.length === 0) hunter.baiTouAni();
    else this.send(hunter, toFence, paceFor(toFence.length), () => hunter.Lose());
    return [];
  }

  /** Shows where somebody is after a turn that takes so long. */
  protected follow(walkers: readonly Walker[], cells: readonly number[], seconds: number): void {
    for (const [i, walker] of walkers.entries()) {
      const place = this.placeOf(cells[i]);
      if (distance(place, walker.node.position) > 1) walker.moveNode(place, seconds);
    }
  }

  protected win(saved: readonly Animal[]): void {
    for (const one of saved) one.Win();
    this.Win({ x: 0, y: 0 });
  }

  protected lose(caught: readonly Animal[]): void {
    for (const one of caught) one.Lose();
    this.Lose({ x: 0, y: 0 });
  }

  private place(cell: number): void {
    if (this.left === 0 || !this.ground.takesStake(cell)) return;
    this.ground.stakes.add(cell);
    const wood = this.raise(cell);
    wood.creatorAni();
    this.placed.set(cell, wood);
    soundManager.playSound('luozi');
    this.tie();
    this.showLeft();
  }

  private raise(cell: number): woodNode {
    const { GameArea, pitch, look } = this.given;
    const node = stake(look.stake, pitch);
    node.position = this.placeOf(cell);
    node.order = orderAt(node.y);
    GameArea.append(node);
    return node.need(woodNode);
  }

  private tie(): void {
    const { grid, pitch, look } = this.given;
    this.given.ropes
      .need(Drawing)
      .clear()
      .draw(...ropes(grid, this.ground.stakes, pitch, look.rope));
  }

  private showLeft(): void {
    const { mutouLabel } = this.given;
    mutouLabel.need(Label).text = `x${this.left}`;
    popIn(mutouLabel, 0.15);
  }

  /** Pulls the player's stakes out again. */
  onResetBtn(): void {
    for (const [cell, { node }] of this.placed) {
      this.ground.stakes.delete(cell);
      node.destroy();
    }
    this.placed.clear();
    this.given.uiBtnsNode.active = false;
    this.tie();
    this.showLeft();
  }

  OnOkBtn(): void {
    this.isPlacing = false;
    this.given.uiBtnsNode.active = false;
    soundManager.playVibrate();
    for (const [i, wood] of this.hammered.entries()) wood.playAni(HAMMER_RHYTHM * i);
    this.after(this.hammering, () => this.run());
  }

  /** The fence stands; now everybody does what he wants. */
  protected abstract run(): void;
}
