/*
 * Tells the marble run which ball has come to its own basket, and sends word over the bus when a
 * ball touches another's.
 */
import { Component, stage } from '../../stage';
import type { Contact, ContactListener } from '../../stage/physics';
import { BALL_TRIGGER, MarbleRun } from './MarbleRun';
import type { Ball } from './runs';

/** A basket knows whose it is. */
export class level_10_trigger extends Component<{ nameN: string }> implements ContactListener {
  onContactBegin({ other }: Contact): void {
    // Whatever is not named ball_1 to ball_4 leaves number undefined and is passed over.
    const [, number] = /^ball_([1-4])$/.exec(other.node.name) ?? [];
    if (!number) return;
    if (this.given.nameN === `trigger_${number}`)
      this.node.getAbove(MarbleRun)?.arrive(Number(number) as Ball);
    else stage.bus.emit(BALL_TRIGGER, other.node);
  }
}
