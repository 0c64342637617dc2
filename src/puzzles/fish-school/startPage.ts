import { powerCounter } from '../../framework/boxes';
import { modePower } from '../../framework/gameConfig';
import { beckon, button, colours, panel } from '../../framework/parts';
import { userService } from '../../framework/userService';
import { GAME_MODE } from '../../shell/levels';
import { hopping } from '../../shell/pages/friends';
import { hasPower } from '../../shell/pages/play';
import { Component, click, Node, sprite, stage, text } from '../../stage';
import { figure } from './Figure';
import { ladder } from './ladder';

const MODE = GAME_MODE.CALLDRAGON;

/** The page before a run. Starting one costs power. */
export class uiLayer extends Component {
  onBtnTest(): void {
    if (!hasPower(MODE)) return;
    userService.setPower(-modePower(MODE), true, true);
    stage.bus.emit('game.test');
  }
}

const words = (line: string, y: number, x = 0) =>
  text(line, { size: 38, color: colours.ink, x, y });

const rules = (): Node[] => [
  ...[-200, -116, -32].map((x) => figure(0, 92, { x, y: 306 })),
  sprite('ui/sign-play', { x: 52, y: 306, height: 44, color: colours.green }),
  figure(1, 108, { x: 146, y: 302 }),
  words('三条一样的鱼，合成更大的一条', 214),
  ladder({ y: 32 }),
  figure(4, 92, { x: -214, y: -158, angle: -90 }, 'hunter'),
  words('躲开红边的大鱼', -158, 42),
];

export function startPage(): Node {
  const start = button({
    name: 'BtnStart',
    colour: 'orange',
    label: '点击开始游戏',
    size: 60,
    width: 540,
    height: 146,
    y: -310,
    click: click(uiLayer, 'onBtnTest'),
  });
  return new Node(
    'StartPage',
    {},
    hopping('goods/dragon', { y: 350, height: 280 }),
    panel({ title: '召唤神龙', height: 870, y: -60 }, ...rules(), beckon(start)),
    powerCounter({ x: 271, y: stage.height / 2 - stage.insets.top - 62 }),
  ).add(uiLayer);
}
