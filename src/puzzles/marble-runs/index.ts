import { button, colours } from '../../framework/parts';
import { Opening } from '../../kit/remark';
import { task } from '../../shell/levels';
import { click, drawing, Node, type Prefab } from '../../stage';
import { level_10, level_11, level_12, level_13 } from './levels';
import { MarbleRun } from './MarbleRun';
import { pegs } from './pieces';
import { backboard, baskets, marble } from './rig';
import { type Ball, type Run, runs } from './runs';
import { shelf } from './shelf';
import { level_10_trigger } from './trigger';

/** Nails, over whatever hangs on them. */
const nails = (): Node =>
  drawing(
    { name: 'absorbListOfOne', order: 1 },
    ...pegs.flatMap((circle) => [
      { circle, radius: 9, fill: 0xb98a3f },
      { circle, radius: 7, fill: 0xffd04a },
      { circle, radius: 2.5, fill: 0xffffff, shift: { x: -2, y: 2 } },
    ]),
  );

function board(run: Run, Level: typeof MarbleRun): Node {
  const balls: Partial<Record<Ball, Node>> = {};
  for (const ball of [1, 2, 3, 4] as const) {
    const at = run.balls[ball];
    if (at !== undefined) balls[ball] = marble(ball, at);
  }
  const { cards, items, counts } = shelf(run);
  const putNode = new Node('putNode');
  const glow = drawing(
    { name: 'glow', active: false },
    { circle: { x: 0, y: 0 }, radius: 40, fill: 0xfff27a, alpha: 0.75 },
    { circle: { x: 0, y: 0 }, radius: 40, stroke: { color: colours.orange, width: 6 } },
  );
  const start = button({
    name: 'start',
    colour: 'green',
    label: '开始',
    size: 46,
    y: -462,
    height: 104,
    click: click(MarbleRun, 'allStart'),
  });
  const homes = baskets(run);
  for (const home of homes) home.add(level_10_trigger, { nameN: home.name });
  const area = { width: 750, height: 1000 };
  const level = new Node(
    'level',
    area,
    task(run.wish),
    backboard(),
    glow,
    ...homes,
    ...cards,
    ...Object.values(items),
    ...Object.values(counts),
    ...Object.values(balls),
    putNode,
    nails(),
    start,
  ).add(Level, { run, stock: items, counts, balls, putNode, glow, start });
  const [, { x, y }] = Object.values(balls);
  if (run.opening)
    level.add(Opening, { words: run.opening, place: { x, y: y - 100, tail: 'above' } });
  return level;
}

export const prefabs: Record<string, Prefab> = {
  level_10: () => board(runs.level_10, level_10),
  level_11: () => board(runs.level_11, level_11),
  level_12: () => board(runs.level_12, level_12),
  level_13: () => board(runs.level_13, level_13),
};
