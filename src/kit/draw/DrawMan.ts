import { GAME_EVENT } from '../../framework/events';
import { Component, length, type Overlap, type OverlapListener, stage } from '../../stage';
import type { Contact, ContactListener } from '../../stage/physics';
import { DEADLY, GOAL } from '../bodies';

/** Tells the level when the one to protect is hurt or has arrived. */
export class DrawMan
  extends Component<{
    /** What hits him faster than this (px/s) hurts. */
    speed?: number;
    /** The same for what turns counter-clockwise, in degrees/s. */
    angleVel?: number;
  }>
  implements OverlapListener, ContactListener
{
  onOverlapEnter({ tag }: Overlap): void {
    if (tag === DEADLY) stage.bus.emit(GAME_EVENT.DRAWLINE_LOSE);
    if (tag === GOAL) stage.bus.emit(GAME_EVENT.DRAWLINE_WIN);
  }

  onContactBegin({ otherVelocity, otherAngularVelocity }: Contact): void {
    const { speed = 50, angleVel = 1 } = this.given;
    if (length(otherVelocity) > speed || otherAngularVelocity > angleVel)
      stage.bus.emit(GAME_EVENT.DRAWLINE_LOSE);
  }
}
