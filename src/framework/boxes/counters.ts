/*
 * Makes the counters for keys and power. Each is a purse whose plus leads to Refill on the same
 * node, which opens the box for getting more; the power counter may also carry a clock.
 */
import { Component, click, type Node, type NodeProps } from '../../stage';
import { gameConfig } from '../gameConfig';
import { REWARD_TYPE } from '../userService';
import { type Owned, purse } from './purse';
import { uiModule } from './uiModule';
import { isTimed } from './unlimited';

/** Its plus offers more, and so may the clock. */
class Refill extends Component<{ type: Owned }> {
  override async start(): Promise<void> {
    // Asked only once, at the start. The clock's module is loaded only where a clock is needed.
    if (this.given.type !== REWARD_TYPE.POWER || !isTimed()) return;
    const { powerClock } = await import('./powerClock');
    this.node.append(powerClock());
  }

  onBtnAdd(): void {
    const { type } = this.given;
    const { ADD_ONCE_KEY, ADD_ONCE_POWER } = gameConfig;
    // The amount follows the type: keys have their own, and everything else gets the one for
    // power.
    uiModule.showUserPropGet(type, type === REWARD_TYPE.KEY ? ADD_ONCE_KEY : ADD_ONCE_POWER);
  }
}

/**
 * The place is spread last, so a caller's properties win over the ones set here.
 */
const refillable = (type: Owned, place: NodeProps): Node =>
  purse(type, { add: click(Refill, 'onBtnAdd'), ...place }).add(Refill, { type });

export const keyCounter = (place: NodeProps = {}): Node => refillable(REWARD_TYPE.KEY, place);
export const powerCounter = (place: NodeProps = {}): Node => refillable(REWARD_TYPE.POWER, place);
