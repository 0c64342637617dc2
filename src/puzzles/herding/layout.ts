import type { Point } from '../../stage';
import type { Field } from './fields';

const ROOM = { width: 540, height: 620 };
const YARD = 150;

/** Whether animals are led off the land, to a pen below it. */
export const hasYard = ({ land, pen }: Field): boolean => land.pens.length === 0 && !!pen;

/** Where the points lie around the land's middle. */
export function placesOf(field: Field): Point[] {
  const { spots } = field.land;
  const columns = Math.max(...spots.map(({ x }) => x));
  const rows = Math.max(...spots.map(({ y }) => y));
  const height = ROOM.height - (hasYard(field) ? YARD : 0);
  // What is nearer to an exit must also look it.
  const pitch = Math.min(ROOM.width / columns, height / rows);
  return spots.map(({ x, y }) => ({ x: (x - columns / 2) * pitch, y: (rows / 2 - y) * pitch }));
}
