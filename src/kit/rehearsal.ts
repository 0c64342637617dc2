import type { Move } from '../shell/solution';
import { distance, lengthOf, type Node, type Point } from '../stage';

/** How near to the hand something stands that goes along with it. */
const NEAR = 2;

/** For a level's `Rehearse`: in a tip, things go where the hand drags them, and are back afterwards. */
export class Rehearsal {
  private readonly homes = new Map<Node, Point>();

  /** All of them lie in the space in which the moves are told. */
  constructor(private readonly things: readonly Node[]) {}

  act(move?: Move, seconds = 0): void {
    if (!move) {
      for (const [thing, home] of this.homes) {
        thing.stopTweens();
        thing.position = home;
      }
      this.homes.clear();
      return;
    }
    if (!('draw' in move)) return;
    const [start, ...way] = move.draw;
    const thing = this.things.find(({ position }) => distance(position, start) < NEAR);
    if (!thing) return;
    if (!this.homes.has(thing)) this.homes.set(thing, thing.position);
    const walk = thing.tween();
    way.forEach((place, i) => {
      const share = distance(move.draw[i], place) / (lengthOf(move.draw) || 1);
      walk.to(seconds * share, { ...place });
    });
  }
}
