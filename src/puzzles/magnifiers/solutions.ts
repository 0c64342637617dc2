import type { Move, Solution } from '../../shell/solution';
import { type Point, plus } from '../../stage';
import { crumbs, type Field, spotsIn, stripes, twinsIn } from './fields';
import { GRIP } from './lens';

const place = ({ x, y }: Point): Point => ({ x, y });

/** The lens is held at its grip. */
const look = ({ lens }: Field, spot: Point): Move => ({
  draw: [plus(lens, GRIP), plus(spot, GRIP)],
  in: 'field',
});

/** Looks at one twin through the lens and taps it there, then the other one. */
function find(field: Field): Solution {
  const [open, hidden] = twinsIn(field).map((spot) => place(spotsIn(field)[spot]));
  return [
    look(field, hidden),
    { wait: 0.6 },
    { tap: hidden, in: 'field' },
    { wait: 0.6 },
    { tap: open, in: 'field' },
    { wait: 1.2 },
  ];
}

export const solutions: Record<string, Solution> = {
  level_9: find(crumbs),
  level_8: find(stripes),
};
