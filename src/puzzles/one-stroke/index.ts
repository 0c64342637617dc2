import { board, onBoard } from '../../kit/board';
import type { Prefab } from '../../stage';
import * as boards from './boards';
import { Level_PIM_OneDraw } from './Level_PIM_OneDraw';
import { Level_PIM_OneDraw2 } from './Level_PIM_OneDraw2';
import { Level_PIM_OneDraw3 } from './Level_PIM_OneDraw3';
import { eraser, faceEye, golfBall, greenSheep, orange, startFlag } from './things';
import {
  Level_JOT_OneDraw,
  Level_JOT_OneDraw2,
  Level_JOT_OneDraw3,
  Level_JOT_OneDraw4,
} from './wolves';

const flock = {
  '.': 'figures/head-sheep',
  W: 'figures/head-wolf',
  o: 'things/portal',
  G: greenSheep,
} as const;

export const prefabs: Record<string, Prefab> = {
  Level_PIM_OneDraw: () => onBoard(Level_PIM_OneDraw, board(boards.face, { '#': faceEye }), {}),
  Level_PIM_OneDraw2: () =>
    onBoard(Level_PIM_OneDraw, board(boards.robot, { '#': 'things/gear' }), {}),
  Level_PIM_OneDraw3: () =>
    onBoard(Level_PIM_OneDraw2, board(boards.golf, { S: startFlag, h: 'things/hole' }), {
      hideNode: golfBall(boards.golf),
    }),
  Level_PIM_OneDraw4: () =>
    onBoard(Level_PIM_OneDraw, board(boards.orangeTree), { hideNode: orange() }),
  Level_PIM_OneDraw5: () =>
    onBoard(Level_PIM_OneDraw3, board(boards.pencil, { S: startFlag }), { rubber: eraser() }),

  OneDraw_JOT_1: () => onBoard(Level_JOT_OneDraw, board(boards.moon, flock), {}),
  OneDraw_JOT_2: () => onBoard(Level_JOT_OneDraw2, board(boards.butterfly, flock), {}),
  OneDraw_JOT_3: () =>
    onBoard(Level_JOT_OneDraw3, board(boards.crown, { ...flock, '#': 'things/gem' }), {}),
  OneDraw_JOT_4: () =>
    onBoard(Level_JOT_OneDraw4, board(boards.castle, { ...flock, '#': 'things/door' }), {}),
};
