import { type Click, Component, type Node, type NodeProps, text } from '../../stage';
import { gameConfig } from '../gameConfig';
import { colours, counter, writeNumber } from '../parts';
import { REWARD_TYPE, userService } from '../userService';

export type Owned = REWARD_TYPE.KEY | REWARD_TYPE.POWER;

const looks = {
  [REWARD_TYPE.KEY]: { name: 'keys', picture: 'things/key' },
  [REWARD_TYPE.POWER]: { name: 'power', picture: 'things/lightning' },
} as const;

const amountOf = (type: Owned): number =>
  type === REWARD_TYPE.KEY ? userService.getKey() : userService.getPower();

/** Keeps the number up to date. It is not there when the counters are off. */
class Purse extends Component<{ type: Owned }> {
  override start(): void {
    if (gameConfig.SHOW_POWER === 0) this.node.destroy();
  }

  override update(): void {
    writeNumber(this.node, 'count', amountOf(this.given.type));
  }
}

/** Shows how much the player has of something. */
export const purse = (type: Owned, place: NodeProps & { add?: Click } = {}): Node =>
  counter({ ...looks[type], count: amountOf(type), ...place }).add(Purse, { type });

/** The same over the upper edge of a box in which it is earned or spent. */
export const owned = (type: Owned, box: Node): Node =>
  purse(type, { x: 50, y: box.height / 2 + 142, scale: 1.3 }).append(
    text('现有', { size: 32, color: colours.white, x: -136 }),
  );
