import { GAME_EVENT } from '../../framework/events';
import {
  Component,
  length,
  type Node,
  type Overlap,
  type OverlapListener,
  stage,
} from '../../stage';
import type { Contact, ContactListener } from '../../stage/physics';
import { DEADLY, GOAL } from '../bodies';
import { LINE } from './addLine';

const COMPACT = 240;

/** What to mark when something hurts him; of what is long only the place counts, which is his own. */
export function culpritOf(man: Node, other: Node): Node {
  const { width, height } = other.worldBoxWithChildren;
  return width > 0 && Math.max(width, height) < COMPACT ? other : man;
}

export interface Limits {
  /** What hits him faster than this (px/s) hurts. */
  speed?: number;
  /** The same for what turns counter-clockwise, in degrees/s. */
  angleVel?: number;
}

/** A roof that comes down from a hand's breadth above his head does no harm. */
export const ROOF: Limits = { speed: 255, angleVel: 400 };

/** Tells the level when the one to protect is hurt or has arrived. */
export class DrawMan
  extends Component<
    Limits & {
      /** Other limits for the player's lines. */
      lines?: Limits;
    }
  >
  implements OverlapListener, ContactListener
{
  /** What has hurt him. */
  hurtBy?: Node;
  /** It has fallen on him, and nothing has driven it there. */
  isFromAbove = false;

  onOverlapEnter({ tag, node }: Overlap): void {
    if (tag === DEADLY) this.blame(node);
    if (tag === GOAL) stage.bus.emit(GAME_EVENT.DRAWLINE_WIN);
  }

  onContactBegin({ other, otherVelocity, otherAngularVelocity }: Contact): void {
    const { lines } = this.given;
    const { speed = 50, angleVel = 1 } = (other.node.name === LINE && lines) || this.given;
    if (length(otherVelocity) <= speed && otherAngularVelocity <= angleVel) return;
    this.isFromAbove = -otherVelocity.y > Math.abs(otherVelocity.x);
    this.blame(other.node);
  }

  private blame(other: Node): void {
    this.hurtBy = other;
    stage.bus.emit(GAME_EVENT.DRAWLINE_LOSE, culpritOf(this.node, other));
  }
}
