import type { PictureName } from '../../stage';

/** How a board and what stands on it look. */
export interface Look {
  /** Two close tones, as on a mown lawn. */
  lawn: readonly [number, number];
  /** What nobody gets through: its foot, its side, its top and the light on it. */
  hedge: readonly [number, number, number, number];
  trees: readonly PictureName[];
  rock: PictureName;
  stake: PictureName;
  /** Its edge and its middle. */
  rope: readonly [number, number];
}

export const looks = {
  meadow: {
    lawn: [0xbdea84, 0xb1e077],
    hedge: [0x8bc45a, 0x3f8f4a, 0x5fb457, 0x7fcb68],
    trees: ['things/tree', 'things/tree-fir', 'things/tree'],
    rock: 'things/rock',
    stake: 'things/post',
    rope: [0xa5633a, 0xf0d3a4],
  },
} satisfies Record<string, Look>;
