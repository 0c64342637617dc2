import { colours } from '../../framework/parts';
import { placeOf } from '../../kit/board';
import type { Shape } from '../../stage';
import type { Laid, River } from './river';
import { PITCH } from './steps';
import type { ThroughItem } from './ThroughItem';

const fine = 0xffffff;
const bad = 0xff5d7d;

/** A dashed line where a sheep would go, and a ring where it would get no further. */
export function drawnWay(river: River, sheep: ThroughItem, planks: readonly Laid[]): Shape[] {
  const { walk, steps } = sheep.wayOver(planks);
  const { ending, end } = walk;
  const goal = placeOf(river.grid, end, PITCH);
  const line = [sheep.node.position, ...steps.map(({ place }) => place)];
  if (ending === 'goal') line.push(goal);
  const color = ending === 'goal' || ending === 'water' ? fine : bad;
  const ring: Shape = { circle: goal, radius: 26, stroke: { color, width: 6, dash: [14, 9] } };
  return [
    { line, stroke: { color: colours.ink, width: 16 }, alpha: 0.25 },
    { line, stroke: { color, width: 9, dash: [16, 15] } },
    ...(ending === 'goal' ? [] : [ring]),
  ];
}

/** The cells on which the held plank would come to lie. */
export const landing = (river: River, plank: Laid): Shape[] =>
  river.cellsOf(plank).map((cell) => {
    const { x, y } = placeOf(river.grid, cell, PITCH);
    const side = PITCH - 8;
    const box = { x: x - side / 2, y: y - side / 2, width: side, height: side };
    return { box, corner: 18, fill: 0xffffff, alpha: 0.5 };
  });
