import { board, cellsWith, cellWith, cloudOver, lively, onBoard } from '../../kit/board';
import { moveOver } from '../../kit/board/solve';
import { fromEach } from '../../kit/fromEach';
import { Guide } from '../../kit/guide';
import { Opening } from '../../kit/remark';
import type { Prefab } from '../../stage';
import * as boards from './boards';
import { Level_PIM_OneDraw } from './Level_PIM_OneDraw';
import { Level_PIM_OneDraw2 } from './Level_PIM_OneDraw2';
import { Level_PIM_OneDraw3 } from './Level_PIM_OneDraw3';
import { Level_PIM_OneDraw6 } from './Level_PIM_OneDraw6';
import { Robot } from './Robot';
import { eraser, golfBall, greenSheep, hungryPig, orange, portal, startFlag } from './things';
import {
  Level_JOT_OneDraw,
  Level_JOT_OneDraw2,
  Level_JOT_OneDraw3,
  Level_JOT_OneDraw4,
} from './wolves';

const flock = {
  '.': 'figures/head-sheep',
  W: lively('figures/head-wolf'),
  o: portal,
  G: greenSheep,
} as const;

const treeBoard = () => board(boards.orangeTree, { tone: { t: 'wood' }, ground: 0xbfe6ff });
const golfBoard = () => board(boards.golf, { things: { S: startFlag, h: 'things/hole' } });
const pencilBoard = () =>
  board(boards.pencil, {
    things: { S: startFlag },
    tone: { i: 'stone', w: 'skin', '.': 'orange', S: 'orange' },
    ground: 0xbfe6ff,
  });
const pondBoard = () =>
  board(boards.ducks, { things: { '.': 'things/duck' }, tone: { '.': 'sky' } });
const moonBoard = () => board(boards.moon, { things: flock, tone: 'gold', ground: 0x54479c });
const butterflyBoard = () => board(boards.butterfly, { things: flock, tone: 'sky' });
const crownBoard = () =>
  board(boards.crown, { things: { ...flock, '#': 'things/gem' }, tone: 'gold', ground: 0x9078d8 });
const castleBoard = () =>
  board(boards.castle, {
    things: { ...flock, '#': 'things/door' },
    tone: 'stone',
    ground: 0xbfe6ff,
  });
const pastureBoard = () =>
  board(boards.pastures, { things: { ...flock, h: flock['.'] }, tone: 'grass' });

export const prefabs: Record<string, Prefab> = {
  ...fromEach(
    boards.plainBoards,
    ({ grid, guide, isAsleep, ...look }): Prefab =>
      () => {
        const root = board(grid, look);
        if (guide) root.add(Guide, { way: moveOver(grid, guide).draw });
        return onBoard(isAsleep ? Robot : Level_PIM_OneDraw, root, {});
      },
  ),
  Level_PIM_OneDraw3: () =>
    onBoard(Level_PIM_OneDraw2, golfBoard(), { hideNode: golfBall(boards.golf) }),
  Level_PIM_OneDraw4: () =>
    onBoard(Level_PIM_OneDraw, treeBoard(), { eater: hungryPig(), hideNode: orange() }),
  Level_PIM_OneDraw5: () => onBoard(Level_PIM_OneDraw3, pencilBoard(), { rubber: eraser() }),
  Level_PIM_OneDraw6: () => onBoard(Level_PIM_OneDraw6, pondBoard(), {}),
  OneDraw_JOT_1: () => {
    const root = moonBoard().add(Guide, { way: moveOver(boards.moon, [17, 23, 29, 28]).draw });
    return onBoard(Level_JOT_OneDraw, root, {});
  },
  // Nobody would think of dragging the whirl to the wolf.
  OneDraw_JOT_2: () => {
    const trade = ['o', 'W'].map((sign) => cellWith(boards.butterfly, sign));
    const way = moveOver(boards.butterfly, trade).draw;
    const place = { x: way[0].x, y: way[0].y - 110, tail: 'above' } as const;
    const root = butterflyBoard()
      .add(Guide, { way })
      .add(Opening, { words: '我能和狼换位置！', place });
    return onBoard(Level_JOT_OneDraw2, root, {});
  },
  OneDraw_JOT_3: () => {
    const [{ x, y }] = moveOver(boards.crown, [cellWith(boards.crown, 'G')]).draw;
    const root = crownBoard().add(Opening, {
      words: '我能和漩涡换位置！',
      place: { x, y: y + 110 },
    });
    return onBoard(Level_JOT_OneDraw3, root, {});
  },
  OneDraw_JOT_Cloud: () =>
    onBoard(Level_JOT_OneDraw, pastureBoard(), {
      hideNode: cloudOver(boards.pastures, cellsWith(boards.pastures, 'h')),
    }),
  OneDraw_JOT_4: () => onBoard(Level_JOT_OneDraw4, castleBoard(), {}),
};
