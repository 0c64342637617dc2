import type { Point } from '../../stage';
import { BoardType, type Stacks } from './river';

/** The stacks and the start button lie side by side, below the river. */
export const CARD = { width: 122, height: 126 };
export const START = { width: 180, height: 112 };
const GAP = 10;
const ROW = -436;

/** The middles of the stacks, and of the button behind them. */
export function trayPlaces(stacks: Stacks): Point[] {
  const count = Object.keys(stacks).length;
  const pitch = CARD.width + GAP;
  const left = -(count * pitch + START.width) / 2;
  const cards = Array.from({ length: count }, (_, i) => left + i * pitch + CARD.width / 2);
  return [...cards, left + count * pitch + START.width / 2].map((x) => ({ x, y: ROW }));
}

export const stackPlace = (stacks: Stacks, type: BoardType): Point =>
  trayPlaces(stacks)[Object.keys(stacks).indexOf(BoardType[type])];
