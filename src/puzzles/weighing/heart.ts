import { cutItemAni } from '../../kit/cut';
import type { Point } from '../../stage';
import { good } from './goods';

/** A heart around (0, 0) of that area. */
function heart(area: number): Point[] {
  const size = Math.sqrt(area / (180 * Math.PI));
  return Array.from({ length: 60 }, (_, i) => {
    const a = (i / 30) * Math.PI;
    const wave = 13 * Math.cos(a) - 5 * Math.cos(2 * a) - 2 * Math.cos(3 * a) - Math.cos(4 * a);
    return { x: size * 16 * Math.sin(a) ** 3, y: size * (wave + 2.5) };
  });
}

/** Drawn on the cake: a third of it. */
export const sugarHeart = (): Point[] => heart(good('cake').need(cutItemAni).area / 3);
