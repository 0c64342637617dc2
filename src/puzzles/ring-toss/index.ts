import { colours, pressable } from '../../framework/parts';
import { freeRoom } from '../../kit/room';
import { click, drawing, Node, type Prefab, sprite, text } from '../../stage';
import { Level_DU_TQ } from './Level_DU_TQ';
import { APART, DROP, Level_REM_CoverDoughnut } from './Level_REM_CoverDoughnut';
import { Bottom, GunZi } from './sensors';
import { floorUnder, type Stand, stick, wall } from './stand';

/** So near that whoever pushes straight towards the stick hits it: he must go back first. */
const launch = { x: -30, y: 30 };
const stand: Stand = { foot: { x: 60, y: -220 }, height: 450, wall: 284 };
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
      name,
      x,
      y: -400,
      width: 170,
      height: 160,
      early: true,
      click: click(Level_REM_CoverDoughnut, method),
    },
    sprite('ui/round-orange', { width: 150, height: 150 }),
    sprite('ui/sign-up', { height: 84, angle, y: 6 }),
  );

function table(y: number): Node {
  const box = { x: -375, y: y - 34, width: 750, height: 34 };
  return drawing(
    { name: 'table' },
    { box, fill: colours.woodEdge },
    { box: { ...box, y: box.y + 8, height: 26 }, fill: colours.wood },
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
    name: 'count',
    size: 46,
    x: -190,
    // Above all that flies.
    y: freeRoom().top - 44,
    color: colours.white,
    outline: { color: colours.violet, width: 10 },
  });
  return new Node(
    'level',
    {},
    wall(stand),
    table(stand.foot.y),
    floor,
    showNode,
    lb_CGGS,
    GameNode,
    thrower('btnLeft', 'onBtnLeft', -110, -35),
    thrower('btnRight', 'onBtnRight', 110, 35),
  ).add(Level_REM_CoverDoughnut, { GameNode, stick: post, floor, showNode, lb_CGGS, launch });
};

const chickToss: Prefab = () => {
  const size = { width: 140, height: 150 };
  const ndEgg = pressable(
    { name: 'egg', y: 345, ...size, click: click(Level_DU_TQ, 'OnBtnEgg') },
    sprite('things/egg', { name: 'picture', height: 140 }),
  );
  const line = Array.from({ length: 33 }, (_, i) => {
    const turn = (i * Math.PI) / 16;
    return { x: 66 * Math.cos(turn), y: 40 * Math.sin(turn) };
  });
  const ndRing = drawing(
    { name: 'ring', y: -460, width: 150, height: 100 },
    { line, stroke: { color: 0xffffff, width: 26 } },
    { line, stroke: { color: colours.orange, width: 16 } },
    { line, stroke: { color: 0xffd04a, width: 16, dash: [18, 30] } },
  );
  const bgDM = new Node('bgDM', { y: -80, width: 750, height: 1000 });
  const sfEgg = ['things/egg', 'things/hatching-chick', 'figures/chick'] as const;
  return new Node('level', {}, bgDM, ndEgg, ndRing).add(Level_DU_TQ, {
    ndRing,
    ndEgg,
    sfEgg,
    speedCoefficient: 2,
  });
};

export const prefabs: Record<string, Prefab> = {
  Level_REM_CoverDoughnut: toss,
  Level_DU_TQ: chickToss,
};
