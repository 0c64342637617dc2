import { stage } from '../stage';
import type { Who } from './actors';
import { customer } from './customer';
import { scaleDisplay, scalePlate } from './scale';

interface Stall {
  who: Who;
  /** What the customer says at first. */
  wish: string;
  unit: string;
  decimals?: number;
}

/** The middle of the scale. */
const SCALE = -165;

/**
 * A customer beside a scale. The goods lie below them, on an area as wide as the page; higher screens
 * have more room for all.
 */
export function stall({ who, wish, unit, decimals }: Stall) {
  const room = stage.height - 1334;
  const bottom = 162 - stage.height / 2;
  const area = { height: 440 + 0.4 * room, y: bottom + 220 + 0.2 * room };
  const top = bottom + area.height;
  const height = 230 + 0.3 * room;
  const bubble = { x: 190, y: top + height + 155 };
  return {
    area,
    guest: customer(who, { x: 215, y: top + 20, height, wish, bubble }),
    plate: scalePlate({ x: SCALE, y: top + 215 + 0.125 * room, height: 260 + 0.25 * room }),
    display: scaleDisplay(unit, { x: SCALE, y: top + 48, decimals }),
  };
}
