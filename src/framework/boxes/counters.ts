import { Component, click, Label, type Node, type NodeProps } from '../../stage';
import { gameConfig } from '../gameConfig';
import { counter, showNumber } from '../parts';
import { REWARD_TYPE, userService } from '../userService';
import { uiModule } from './uiModule';

/** Shows what the player owns; its plus offers more. It is not there when the counters are off. */
class Purse extends Component<{ type: REWARD_TYPE.KEY | REWARD_TYPE.POWER }> {
  override start(): void {
    if (gameConfig.SHOW_POWER === 0) this.node.destroy();
  }

  override update(): void {
    const label = this.node.child('count')?.need(Label);
    const isKey = this.given.type === REWARD_TYPE.KEY;
    if (label) showNumber(label, isKey ? userService.getKey() : userService.getPower());
  }

  onBtnAdd(): void {
    const { type } = this.given;
    const { ADD_ONCE_KEY, ADD_ONCE_POWER } = gameConfig;
    uiModule.showUserPropGet(type, type === REWARD_TYPE.KEY ? ADD_ONCE_KEY : ADD_ONCE_POWER);
  }
}

export const keyCounter = (place: NodeProps = {}): Node =>
  counter({
    name: 'keys',
    picture: 'things/key',
    count: userService.getKey(),
    add: click(Purse, 'onBtnAdd'),
    ...place,
  }).add(Purse, { type: REWARD_TYPE.KEY });

export const powerCounter = (place: NodeProps = {}): Node =>
  counter({
    name: 'power',
    picture: 'things/lightning',
    count: userService.getPower(),
    add: click(Purse, 'onBtnAdd'),
    ...place,
  }).add(Purse, { type: REWARD_TYPE.POWER });
