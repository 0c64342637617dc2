import { actor } from '../../kit/actors';
import { board, readGrid } from '../../kit/board';
import { fromEach } from '../../kit/fromEach';
import { Guide } from '../../kit/guide';
import { drawing, Node, type Prefab, type Shape, stage } from '../../stage';
import { blockPicture } from './block';
import { boards, type LampBoard } from './boards';
import { DARK, JOT_lookPlayer } from './JOT_lookPlayer';
import { areaPlace, CELL, homeOf, SMALL, WELL } from './places';
import { pointState, readPlan } from './rules';
import { UIBlock } from './UIBlock';

const sheep = (): Node => {
  const figure = actor('sheep', { height: 125, mood: 'scared', x: -18, y: -72 });
  return new Node('sheep', { order: 3, color: DARK, width: CELL, height: CELL }, figure);
};

/** Something with narrow eyes lurks wherever no block lies: the whole board wants to be filled. */
function eyes(): Node {
  const eye = (side: number): Shape[] => {
    const at = (x: number, y: number) => ({ x: side * x, y });
    return [
      { polygon: [at(6, -8), at(34, 10), at(30, -6), at(18, -13)], fill: 0xff7a8c },
      { circle: at(19, -4), radius: 5, fill: 0x2a1c55 },
    ];
  };
  const pair = drawing({ name: 'picture', opacity: 190, scaleX: 1.3 }, ...eye(-1), ...eye(1));
  pair
    .tween()
    .wait(1 + 3 * stage.random())
    .to(0.07, { scaleY: 0.08 })
    .to(0.09, { scaleY: 1 })
    .wait(1.5)
    .forever();
  return new Node('eyes', {}, pair);
}

/** Newcomers see how a block gets onto the board, and where one must be turned first, how that is done. */
const lessons = new Map([
  [boards.Level_lookPlayer_1, [homeOf(0), { x: -CELL, y: -CELL }]],
  [boards.Level_lookPlayer_2, [homeOf(1)]],
]);

function lampLevel(lamps: LampBoard): Node {
  const { map, plan } = lamps;
  const things = { S: sheep, '.': eyes };
  const look = { pitch: CELL, tone: 'night', ground: 0x3b2b70, things } as const;
  const grid = readGrid(map);
  const GameArea = Object.assign(board(grid, look), { name: 'GameArea', ...areaPlace() });
  const blocks = pointState.map((parts, index) => {
    const home = homeOf(index);
    const picture = Object.assign(blockPicture(parts), { scale: SMALL });
    const block = new Node('block', { ...home, order: 2 }, picture);
    const box = { x: -WELL / 2, y: -WELL / 2, width: WELL, height: WELL };
    const well = drawing({ ...home }, { box, corner: 30, fill: 0xffffff, alpha: 0.14 });
    GameArea.append(well, block);
    return block.add(UIBlock, { index, picture, home }).need(UIBlock);
  });
  const way = lessons.get(lamps);
  if (way) GameArea.add(Guide, { way });
  return new Node('level', {}, GameArea).add(JOT_lookPlayer, {
    GameArea,
    blocks,
    plan: readPlan(grid, plan),
  });
}

export const prefabs: Record<string, Prefab> = fromEach(boards, (board) => () => lampLevel(board));
