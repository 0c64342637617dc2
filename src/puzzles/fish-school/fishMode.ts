import { gameManager } from '../../framework/gameManager';
import { roundButton } from '../../framework/parts';
import { Guide } from '../../kit/guide';
import { Component, click, Node, stage } from '../../stage';
import { Bubbles } from './Bubbles';
import { Goal, goal } from './Goal';
import { gameLayer } from './gameLayer';
import { Rudder, rudder } from './Rudder';
import { Shoal } from './Shoal';
import { startPage } from './startPage';
import { land, water } from './water';

/** The way out, at any moment. */
class fishMode extends Component {
  onBtnExit(): void {
    gameManager.returnMainScene();
  }
}

export function fishScene(): Node {
  const top = stage.height / 2 - stage.insets.top;
  const bubbles = new Node('bubbles').add(Bubbles);
  const fish = new Node('fish').add(Shoal);
  const pond = new Node('pond', {}, water(), bubbles, fish);
  // A newcomer sees how to steer.
  const wheel = rudder().add(Guide, {
    way: [
      { x: -60, y: -380 },
      { x: 170, y: -240 },
    ],
  });
  const aim = goal({ y: top - 70 });
  const StartPage = startPage();
  const exit = roundButton({
    name: 'BtnExit',
    colour: 'white',
    sign: 'ui/sign-back',
    // Over all pages.
    order: 1,
    x: -309,
    y: top - 69,
    click: click(fishMode, 'onBtnExit'),
  });
  return new Node('Canvas', {}, land(), pond, wheel, aim, StartPage, exit)
    .add(fishMode)
    .add(gameLayer, {
      pond,
      shoal: fish.need(Shoal),
      bubbles: bubbles.need(Bubbles),
      rudder: wheel.need(Rudder),
      goal: aim.need(Goal),
      StartPage,
    });
}
