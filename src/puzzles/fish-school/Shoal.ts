import { Component, type Point } from '../../stage';
import { Figure, figure } from './Figure';
import type { FishBase } from './FishBase';
import { isHunting } from './FishRobotAiManager';
import type { Pond } from './Pond';

/** Shows all fish of the pond in its node. */
export class Shoal extends Component {
  private readonly figures = new Map<FishBase, Figure>();
  /** Those of fish that are gone, for the next ones. */
  private readonly free: Figure[] = [];

  enter(fish: FishBase): void {
    const look = this.free.pop() ?? figure(0, 1).need(Figure);
    look.dress(fish.level);
    look.length = fish.length;
    look.node.order = -fish.level;
    this.node.append(look.node);
    this.figures.set(fish, look);
  }

  leave(fish: FishBase): void {
    const look = this.figures.get(fish);
    this.figures.delete(fish);
    if (look) this.put(look);
  }

  empty(): void {
    for (const fish of [...this.figures.keys()]) this.leave(fish);
  }

  private put(look: Figure): void {
    look.node.stopTweens();
    look.node.detach();
    this.free.push(look);
  }

  /** Swells from a share of its size, and settles. */
  pop(fish: FishBase, from: number, seconds: number): void {
    this.figures.get(fish)?.pop(fish.length, from, seconds);
  }

  grow(fish: FishBase): void {
    const look = this.figures.get(fish);
    if (!look) return;
    look.dress(fish.level);
    look.node.order = -fish.level;
  }

  /** They shrink into that place and are gone. */
  melt(school: readonly FishBase[], place: Point, seconds: number, size: number): void {
    for (const fish of school) {
      const look = this.figures.get(fish);
      if (!look) continue;
      this.figures.delete(fish);
      look.node.stopTweens();
      look.node
        .tween()
        .to(seconds, { ...place, scaleX: size, scaleY: size }, 'quadIn')
        .call(() => this.put(look));
    }
  }

  /** Brings all in line with the pond. Answers whether somebody hunts in sight. */
  follow(pond: Pond, steps: number): boolean {
    const { school } = pond;
    let isHunted = false;
    for (const [fish, look] of this.figures) {
      const { node } = look;
      const isSeen = pond.sees(fish);
      node.opacity = isSeen ? 255 : 0;
      if (!isSeen) continue;
      node.position = fish.position;
      look.angle = fish.angle;
      // Small fish swing their tails faster.
      look.swing = 17 * Math.sin((steps * 14) / Math.sqrt(fish.length) / 4 + fish.id);
      look.side = fish.school ? 'friend' : fish.level > school.level ? 'hunter' : 'meal';
      if (!isHunting(fish, school)) continue;
      // It quivers with appetite.
      look.angle = fish.angle + 3 * Math.sin(steps + fish.id);
      isHunted = true;
    }
    return isHunted;
  }
}
