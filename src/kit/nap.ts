import { beckon } from '../framework/parts';
import { Component, type Node, type NodeProps, sprite } from '../stage';
import { feel } from './actors';

/** Shows that somebody is asleep. */
export const snore = (place: NodeProps & { name?: string }): Node =>
  beckon(sprite('things/sleep', place));

/** Ends when he is woken, by the player's first move at the latest. */
export class Nap extends Component<{ sign: Node }> {
  private isOver = false;
  onOver: () => unknown = () => {};

  getUp(): void {
    if (this.isOver) return;
    this.isOver = true;
    this.given.sign.destroy();
    feel(this.node, 'calm');
    this.onOver();
  }
}

/** Whoever presses for time sleeps while the player looks around; the place is that of the sign above him. */
export function letSleep(who: Node, place: NodeProps): Node {
  const sign = snore(place);
  feel(who, 'asleep');
  return who.append(sign).add(Nap, { sign });
}
