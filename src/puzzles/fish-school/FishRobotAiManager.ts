import { length, type Point, stage, times } from '../../stage';
import type { FishBase } from './FishBase';
import type { PlayerCircular } from './PlayerCircular';

const TICK = 0.1;

/** Chances with which a robot does what it has in mind. */
const RAND_GO = 0.3;
const DEFINE = 0.8;
/** It notices the school so many of its own lengths away. */
const ROUND_SCALE = 1.2;

interface Robot {
  fish: FishBase;
  /** Seconds between two decisions, and since the last one. */
  reactionRate: number;
  reactionTime: number;
}

const anyWay = (): Point => ({ x: 20 * stage.random() - 10, y: 20 * stage.random() - 10 });

/** From a robot to the nearest fish of the school, when that is near enough to be noticed. */
function wayToNoticed(fish: FishBase, school: PlayerCircular): Point | undefined {
  const ways = school.fish.map((other) => fish.wayTo(other));
  const nearest = ways.reduce((best, way) => (length(way) < length(best) ? way : best));
  return length(nearest) > ROUND_SCALE * fish.length ? undefined : nearest;
}

export const isHunting = (fish: FishBase, school: PlayerCircular): boolean =>
  fish.level > school.level && wayToNoticed(fish, school) !== undefined;

/** Decides where the fish go that belong to no school. */
export class FishRobotAiManager {
  private readonly robots = new Map<FishBase, Robot>();

  /** Large ones are quicker. */
  static getFishReactionRateOfLevel = (level: number): number => 0.1 + 1 / Math.max(1, level);

  get fish(): FishBase[] {
    return [...this.robots.keys()];
  }

  addRobotFish(fish: FishBase): void {
    const reactionRate = FishRobotAiManager.getFishReactionRateOfLevel(fish.level);
    this.robots.set(fish, { fish, reactionRate, reactionTime: 0 });
    fish.command(anyWay());
  }

  deleteRobotFish(fish: FishBase): void {
    this.robots.delete(fish);
  }

  /** To be called every 0.1 s. */
  tick(school: PlayerCircular): void {
    for (const robot of this.robots.values()) {
      robot.reactionTime += TICK;
      if (robot.reactionTime < robot.reactionRate) continue;
      robot.reactionTime = 0;
      this.decide(robot.fish, school);
    }
  }

  /** Hunts or flees when the school is near; else it changes its way now and then. */
  private decide(fish: FishBase, school: PlayerCircular): void {
    const way = wayToNoticed(fish, school);
    if (!way) {
      if (stage.random() < RAND_GO) fish.command(anyWay());
    } else if (fish.level > school.level) fish.command(way);
    else if (stage.random() < DEFINE) fish.command(times(way, -1));
  }
}
