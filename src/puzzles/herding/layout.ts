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
  const pitch = { x: ROOM.width / columns, y: Math.min(height / rows, 175) };
  return spots.map(({ x, y }) => ({ x: (x - columns / 2) * pitch.x, y: (rows / 2 - y) * pitch.y }));
}
