import { colours } from '../../framework/parts';

/** Between two holes of a strip. */
export const PITCH = 176;
/** How wide a plug is, and how far from its middle the pins of a wide one are. */
const NARROW = 92;
const WIDE = 196;
const OFFSET = 54;

export type Side = 'left' | 'right';

export interface PlugKind {
  name: string;
  color: number;
  /** Its pins are beside its middle, and can be turned to the other side. */
  wide?: boolean;
  pins: Side;
}

export interface Strip {
  /** How many pins each hole takes. */
  holes: readonly (2 | 3)[];
  /** Between the first two holes, on the side that nobody sees. */
  hasSideHole?: boolean;
  plugs: readonly PlugKind[];
}

export const strips = {
  Level_JOT_ChongDian_1: {
    holes: [2, 2, 2],
    plugs: [
      { name: 'bluetou', color: 0x3590f4, wide: true, pins: 'left' },
      { name: 'greentou', color: colours.green, pins: 'left' },
      { name: 'redtou', color: 0xff7a5c, wide: true, pins: 'right' },
    ],
  },
  Level_JOT_ChongDian_2: {
    holes: [2, 3, 3],
    hasSideHole: true,
    plugs: [
      { name: 'bluetou', color: 0x3590f4, pins: 'left' },
      { name: 'redtou', color: 0xff7a5c, pins: 'left' },
    ],
  },
} satisfies Record<string, Strip>;

/** The place of a hole along the strip. */
export const holeAt = ({ holes }: Strip, hole: number): number =>
  (hole - (holes.length - 1) / 2) * PITCH;

export const widthOf = ({ wide }: PlugKind): number => (wide ? WIDE : NARROW);

/** How far right of a plug's middle its pins are. */
export function pinsOf({ wide }: PlugKind, side: Side): number {
  if (!wide) return 0;
  return side === 'left' ? -OFFSET : OFFSET;
}

export interface Plugged {
  kind: PlugKind;
  hole: number;
  pins: Side;
}

/** Whether two plugs would lie across each other in their holes. */
export function areInTheWay(strip: Strip, one: Plugged, other: Plugged): boolean {
  const middleOf = ({ kind, hole, pins }: Plugged) => holeAt(strip, hole) - pinsOf(kind, pins);
  const apart = Math.abs(middleOf(one) - middleOf(other));
  return apart < (widthOf(one.kind) + widthOf(other.kind)) / 2;
}
