import { cellsWith, cellWith, type Grid, pitchOf, placeOf } from '../../kit/board';
import {
  coverings,
  coveringsFromAnywhere,
  moveOver,
  movesOf,
  uncover,
} from '../../kit/board/solve';
import { fromEach } from '../../kit/fromEach';
import { PLAY_MIDDLE } from '../../kit/room';
import type { Move, Solution } from '../../shell/solution';
import { type Point, plus } from '../../stage';
import {
  butterfly,
  castle,
  crown,
  ducks,
  golf,
  moon,
  orangeTree,
  pastures,
  pencil,
  plainBoards,
} from './boards';

const place = (grid: Grid, sign: string): Point =>
  placeOf(grid, cellWith(grid, sign), pitchOf(grid));

const drag = (grid: Grid, from: string, to: string): Move => ({
  draw: [place(grid, from), place(grid, to)],
  in: 'moveRoot',
});

const anywhere = (grid: Grid): Move[] => movesOf(grid, coveringsFromAnywhere(grid));

/** One stroke from each cell with that sign. */
const from = (grid: Grid, sign: string, shut?: number[]): Move[] => {
  const strokes = cellsWith(grid, sign).map((start) => ({ start }));
  return movesOf(grid, coverings(grid, strokes, shut));
};

/** The way in which the hungriest of several wolves gets most. */
function fairly(grid: Grid): Move[] {
  const strokes = cellsWith(grid, 'W').map((start) => ({ start }));
  const least = (ways: number[][]) => Math.min(...ways.map((way) => way.length));
  const [fairest] = [...coverings(grid, strokes)].sort((a, b) => least(b) - least(a));
  return fairest.map((way) => moveOver(grid, way));
}

/** To and fro over the pencil's flag. */
const flag = plus(place(pencil, 'S'), { x: 0, y: PLAY_MIDDLE });
const rubbing = Array.from({ length: 20 }, (_, i) => plus(flag, { x: i % 2 ? 30 : -30, y: 0 }));

const toGreenSheep = { start: cellWith(crown, 'W'), end: cellWith(crown, 'o') };

export const solutions: Record<string, Solution> = {
  ...fromEach(plainBoards, ({ grid }) => anywhere(grid)),
  Level_PIM_OneDraw3: [drag(golf, 'b', 'h'), ...from(golf, 'S', cellsWith(golf, 'h'))],
  Level_PIM_OneDraw4: [
    { draw: [place(orangeTree, 'o'), { x: 250, y: -150 }], in: 'moveRoot' },
    ...anywhere(orangeTree),
  ],
  Level_PIM_OneDraw5: [{ draw: [{ x: 270, y: -300 }, ...rubbing] }, ...anywhere(pencil)],
  Level_PIM_OneDraw6: [moveOver(ducks, [2, 26, 12, 17, 27, 9])],
  OneDraw_JOT_Cloud: [...uncover(pastures, cellsWith(pastures, 'h')), ...from(pastures, 'W')],
  OneDraw_JOT_1: from(moon, 'W'),
  OneDraw_JOT_2: [drag(butterfly, 'o', 'W'), ...from(butterfly, 'o')],
  OneDraw_JOT_3: [drag(crown, 'G', 'o'), ...movesOf(crown, coverings(crown, [toGreenSheep]))],
  OneDraw_JOT_4: fairly(castle),
};
