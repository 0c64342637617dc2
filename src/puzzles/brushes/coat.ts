import { colours } from '../../framework/parts';
import type { Shape } from '../../stage';
import { regions } from './map';
import { paints } from './paints';

const BARE = 0xfffaf0;

/** The paint on a region, seen from its face. */
export function coat(region: number, paint: string, isPale = false): Shape[] {
  const { outline, middle } = regions[region];
  const { fill, light, sign } = paints[paint] ?? { fill: BARE, light: BARE };
  const shift = { x: -middle.x, y: -middle.y };
  const plate = (color: number): Shape => ({
    polygon: outline,
    fill: color,
    stroke: { color, width: 24 },
    shift,
  });
  if (!sign) return [{ ...plate(0xdcc9ee), shift: { x: shift.x, y: shift.y - 6 } }, plate(fill)];
  const signs = outline.length > 4 ? [outline[1], outline[5]] : [];
  return [
    { ...plate(colours.ink), alpha: 0.25, shift: { x: shift.x, y: shift.y - 6 } },
    plate(isPale ? light : fill),
    ...signs.map(({ x, y }) => {
      const inward = (value: number, mid: number) => value + Math.sign(mid - value) * 52;
      const at = { x: inward(x, middle.x) - middle.x, y: inward(y, middle.y) - middle.y };
      return { ...sign(20), alpha: 0.55, shift: at };
    }),
  ];
}
