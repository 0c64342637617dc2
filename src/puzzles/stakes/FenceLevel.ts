import { soundManager } from '../../framework/soundManager';
import type { Walker } from '../../kit/units';
import { distance, type Node, type PictureName } from '../../stage';
import type { Outcome } from './rules/outcome';
import { type StakeGiven, StakeLevel } from './StakeLevel';
import { type Animal, Disguise, type Hunter, yangNode } from './view/animals';

/** Seconds from one stake to the next when they are hammered in. */
const HAMMER_RHYTHM = 0.05;
/** Seconds after which whoever is disguised shows who he is. */
const UNMASKED = 0.3;
/** For so long somebody looks around who is shut in. */
const SEARCH = 1.4;

/**
 * The player says when his fence is ready. Then it is hammered in, and the animals run wherever it
 * lets them; what they want is up to the subclass.
 */
export abstract class FenceLevel extends StakeLevel<
  StakeGiven & { uiBtnsNode: Node; wish?: PictureName }
> {
  private readonly taken = new Set<number>();

  /** Shows what the prey would like to have, until the player begins. */
  override start(): void {
    super.start();
    this.given.GameArea.getBelow(yangNode)?.dream(this.given.wish);
  }

  protected override beginStroke(): void {
    if (this.left > 0) this.given.uiBtnsNode.active = false;
    this.given.GameArea.getBelow(yangNode)?.dream();
  }

  protected override endStroke(): void {
    this.given.uiBtnsNode.active = !this.verdict;
  }

  onResetBtn(): void {
    this.given.uiBtnsNode.active = false;
    this.clearStakes();
  }

  OnOkBtn(): void {
    this.conclude(this.foresee());
    this.given.uiBtnsNode.active = false;
    soundManager.playVibrate();
    const stakes = [...this.placed.values(), ...this.standing];
    for (const [i, wood] of stakes.entries()) wood.playAni(HAMMER_RHYTHM * i);
    this.every(3 * HAMMER_RHYTHM, () => soundManager.playSound('hammer'), {
      first: 0.2,
      times: Math.ceil(stakes.length / 3),
    });
    for (const disguise of this.given.GameArea.getAllBelow(Disguise))
      this.after(UNMASKED, () => disguise.throwOff(this.won));
    this.after(HAMMER_RHYTHM * stakes.length + 0.8, () => this.run());
  }

  /** How it ends with this fence, which nobody can change any more. */
  protected abstract foresee(): Outcome;
  protected abstract run(): void;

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
      const beside = this.withRoom(way.slice(0, -1));
      this.send(hunter, beside, paceFor(way.length), () => {
        hunter.makeRoom(this.placeOf(way[way.length - 1]));
        hunter.Win();
      });
      return way;
    }
    const toFence = this.withRoom(this.ground.wayToFence(goals, cell));
    const foil = () => this.foil(hunter);
    if (toFence.length === 0) {
      hunter.baiTouAni();
      this.after(SEARCH, foil);
    } else this.send(hunter, toFence, paceFor(toFence.length), foil);
    return [];
  }

  /** A hunter has found out that there is no way for him. */
  protected foil(hunter: Hunter): void {
    hunter.Lose();
  }

  /** Nobody stops where another one will stand. */
  private withRoom(way: readonly number[]): readonly number[] {
    const end = way.at(-1);
    if (end === undefined) return way;
    if (this.taken.has(end)) return this.withRoom(way.slice(0, -1));
    this.taken.add(end);
    return way;
  }

  /** Shows where everybody is after a turn that takes so long, side by side on the same cell. */
  protected follow(walkers: readonly Walker[], cells: readonly number[], seconds: number): void {
    for (const [i, walker] of walkers.entries()) {
      const place = this.placeOf(cells[i]);
      const company = cells.slice(0, i).filter((other) => other === cells[i]).length;
      place.x += (place.x > 0 ? -1 : 1) * company * this.given.pitch;
      if (distance(place, walker.node.position) > 1) walker.moveNode(place, seconds);
    }
  }

  protected win(saved: readonly Animal[]): void {
    if (saved.some(({ node }) => node.name === 'sheep')) soundManager.playSound('bleat');
    for (const one of saved) one.Win();
    this.Win();
  }

  /** Who stands beside his prey; of several the nearest. */
  protected catcherOf(prey: readonly Animal[], hunters: readonly Animal[]): Animal | undefined {
    const away = (hunter: Animal) =>
      Math.min(...prey.map(({ node }) => distance(node.position, hunter.node.position)));
    const [nearest] = [...hunters].sort((a, b) => away(a) - away(b));
    return nearest && away(nearest) < 2 * this.given.pitch ? nearest : undefined;
  }

  /** Marks who has caught somebody; without him it is the prey that can't get on. */
  protected lose(prey: readonly Animal[], catcher?: Animal): void {
    for (const one of prey) one.Lose();
    if (catcher) catcher.Win();
    else prey[0].dream(this.given.wish);
    this.Lose((catcher ?? prey[0]).node);
  }
}
