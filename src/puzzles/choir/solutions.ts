import { fromEach } from '../../kit/fromEach';
import { playOn, playWin, type Touches } from '../../kit/turns';
import type { Node } from '../../stage';
import { rows } from './index';
import { type Row, rulesFrom, type Turn } from './row';

const touches: Touches<Row, Turn> = ([from, to], { cells }) => {
  const placeOf = (cell: number) => ({
    x: (cell - (cells.length - 1) / 2) * (704 / cells.length),
    y: 50,
  });
  return [{ draw: [placeOf(from), placeOf(to)], in: 'GameArea', seconds: 0.5 }, { wait: 0.8 }];
};

export const solutions = fromEach(rows, (row) => playWin(rulesFrom(row), touches));

export const wayOn = (level: Node) => playOn(level, touches);
