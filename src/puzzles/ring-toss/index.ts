import { colours, pressable } from '../../framework/parts';
import { click, drawing, Node, type Prefab, sprite, text } from '../../stage';
import { APART, DROP, Level_REM_CoverDoughnut } from './Level_REM_CoverDoughnut';
import { Bottom, GunZi } from './sensors';
import { floorUnder, type Stand, stick, wall } from './stand';

/** One push never gets there; a second one, soon after the first, always does. */
const launch = { x: -30, y: 30 };
const stand: Stand = { foot: { x: 200, y: -220 }, height: 450, wall: 284 };
const SPARES = 5;
const SMALL = 0.56;

const icon = (_: unknown, i: number): Node => {
  const look = sprite('things/doughnut', { name: 'picture', width: 124, height: 112, y: -8 });
  return new Node('icon', { x: -APART * i, scale: SMALL, width: 124, height: 112 }, look);
};

/** Throws to the side to which its arrow leans. */
const thrower = (
  name: string,
  method: 'onBtnLeft' | 'onBtnRight',
  x: number,
  angle: number,
): Node =>
  pressable(
    {
      ...{ name, x, y: -400, width: 170, height: 160, early: true },
      click: click(Level_REM_CoverDoughnut, method),
    },
    sprite('ui/round-orange', { width: 150, height: 150 }),
    sprite('ui/sign-up', { height: 84, angle, y: 6 }),
  );

function table(y: number): Node {
  const box = { x: -375, y: y - 34, width: 750, height: 34 };
  return drawing(
    { name: 'table' },
    { box, fill: 0x9a5a36 },
    { box: { ...box, y: box.y + 8, height: 26 }, fill: 0xd08f52 },
    { box: { ...box, y: y - 7, height: 5 }, fill: 0xeebb80 },
  );
}

const toss: Prefab = () => {
  const post = stick(stand).add(GunZi);
  const floor = floorUnder(stand.foot.y).add(Bottom);
  const GameNode = new Node('GameNode', { width: 750, height: 2000 }, post);
  const row = Array.from({ length: SPARES }, icon);
  const showNode = new Node('showNode', { x: launch.x, y: launch.y + DROP }, ...row);
  const lb_CGGS = text('', {
    ...{ name: 'count', size: 46, x: -150, y: 330, color: colours.white },
    outline: { color: colours.violet, width: 10 },
  });
  return new Node(
    'level',
    {},
    ...[wall(stand), table(stand.foot.y), floor, GameNode, showNode, lb_CGGS],
    thrower('btnLeft', 'onBtnLeft', -110, -35),
    thrower('btnRight', 'onBtnRight', 110, 35),
  ).add(Level_REM_CoverDoughnut, { GameNode, stick: post, floor, showNode, lb_CGGS, launch });
};

export const prefabs: Record<string, Prefab> = { Level_REM_CoverDoughnut: toss };
