import { getValueOfAreaMinMax } from '../../framework/data_control';
import { between, length, minus, type Point, plus, times, turned, unit } from '../../stage';
import type { FishBase, Size } from './FishBase';
import { FishConfig, FishLevel } from './FishConfig';

/** As many of one size make one of the next. */
export const GROUP = 3;
/** So many have their places within the radius, a few others around them. */
const MOST = 5;
const DODGE = 0.8;
/** The small ones cover the largest. */
const WARY = { alone: 0.3, guarded: 3 };
const FASTEST = 20;

/** The largest swims in the middle and the others around it, each with room of its own. */
const homeOf = (rank: number): Point =>
  turned({ x: 0, y: Math.sqrt((rank + 0.5) / MOST) }, 137.5 * rank);

/** How far a fish swerves from a hunter that comes so close, in its lengths: the school parts before it. */
function dodge(fish: FishBase, hunter: FishBase, reach: number): Point {
  const away = minus(fish.position, hunter.position);
  const nearness = 1 - length(away) / (reach * hunter.length);
  return nearness > 0 ? times(unit(away), DODGE * nearness * hunter.length) : { x: 0, y: 0 };
}

/** What the school has to tell. */
export interface SchoolNews {
  /** The first of the group has grown, and the others are gone. */
  onMerge(grown: FishBase, others: readonly FishBase[]): void;
  /** Three of the largest met. */
  onWin(): void;
}

/** The player's school: it swims as one, and each fish has its place in it. */
export class PlayerCircular {
  place: Point = { x: 0, y: 0 };
  heading: Point = { x: 0, y: 1 };
  /** In the order in which they came. */
  fish: FishBase[] = [];
  /** Of the last fish that it lost. */
  lastFishLevel = 0;
  /** Once it swims, in px a step. */
  moveSpeed = 8;
  private isMoving = false;

  constructor(
    private readonly pond: Size,
    private readonly news: SchoolNews,
  ) {}

  /** That of its largest fish: it says what the school may eat. */
  get level(): number {
    return Math.max(0, ...this.fish.map((fish) => fish.level));
  }

  get radius(): number {
    return FishConfig[this.level].playerRadius;
  }

  /** From the largest on. */
  get bySize(): FishBase[] {
    return [...this.fish].sort((a, b) => b.level - a.level);
  }

  /** It goes on that way when the finger lifts. */
  follow(way: Point): void {
    this.isMoving = true;
    this.heading = unit(way);
  }

  /** The place, or the closest one where the school has room. */
  inPond({ x, y }: Point): Point {
    const { radius, pond } = this;
    const room = { x: pond.width / 2 - radius, y: pond.height / 2 - radius };
    return {
      x: getValueOfAreaMinMax(x, -room.x, room.x),
      y: getValueOfAreaMinMax(y, -room.y, room.y),
    };
  }

  swim(robots: readonly FishBase[]): void {
    const { radius, level } = this;
    this.place = this.inPond(
      plus(this.place, times(this.heading, this.isMoving ? this.moveSpeed : 0)),
    );
    const hunters = robots.filter((robot) => robot.level > level);
    for (const [rank, fish] of this.bySize.entries()) {
      fish.heading = this.heading;
      fish.turn(0.3);
      const home = times(homeOf(rank), radius);
      const guards = rank === 0 ? this.fish.length - 1 : 0;
      const reach = Math.min(WARY.alone + guards / 2, WARY.guarded);
      fish.place = between(
        fish.place,
        hunters.reduce((place, hunter) => plus(place, dodge(fish, hunter, reach)), home),
        0.08,
      );
    }
  }

  add(fish: FishBase): void {
    fish.place = minus(fish.position, this.place);
    fish.school = this;
    this.fish.push(fish);
    this.merge(fish.level);
  }

  private merge(level: number): void {
    const group = this.fish.filter((fish) => fish.level === level).slice(0, GROUP);
    if (group.length < GROUP) return;
    if (level + 1 === FishLevel.LENGTH) {
      this.news.onWin();
      return;
    }
    const [grown, ...others] = group;
    this.fish = this.fish.filter((fish) => !group.includes(fish));
    grown.level++;
    this.fish.push(grown);
    this.moveSpeed = Math.min(FASTEST, this.moveSpeed + 0.3);
    this.isMoving = true;
    this.news.onMerge(grown, others);
    this.merge(level + 1);
  }

  lose(fish: FishBase): void {
    this.fish = this.fish.filter((other) => other !== fish);
    this.lastFishLevel = fish.level;
  }
}
