import type { PictureName } from '../../stage';

/** How a board and what stands on it look. */
export interface Look {
  /** Two close tones, as on a mown lawn. */
  lawn: readonly [number, number];
  /** Blades of grass here and there, and the flowers among them. */
  grass?: number;
  petals?: readonly number[];
  /** What nobody gets through: its shadow, its side and its top, with leaves or straws on it. */
  hedge: readonly [shadow: number, side: number, top: number];
  leaves?: number;
  straws?: number;
  /** Its shore, its depth, its face and its waves. */
  water: readonly [shore: number, side: number, face: number, wave: number];
  /** Whoever swims where there is room. */
  swimmer?: PictureName;
  trees: readonly PictureName[];
  rock: PictureName;
  stake: PictureName;
  /** Ties stakes together: its edge and its middle. */
  rope: readonly [number, number];
}

const river = [0xf2e2ae, 0x52aee8, 0x7cd0f8, 0xb9e8ff] as const;
/** Somebody has spilt it. */
const milk = [0xd9bd94, 0xdcd3f0, 0xffffff, 0xece6f8] as const;

const posts = { stake: 'things/post', rope: [0xa5633a, 0xf0d3a4] } as const;

export const looks = {
  meadow: {
    lawn: [0xbdea84, 0xb1e077],
    grass: 0x98cf5f,
    petals: [0xffffff, 0xffb8d2],
    hedge: [0x8bc45a, 0x3f8f4a, 0x5fb457],
    leaves: 0x7fcb68,
    water: river,
    swimmer: 'things/duck',
    trees: ['things/tree', 'things/tree-fir', 'things/tree'],
    rock: 'things/rock',
    ...posts,
  },
  autumn: {
    lawn: [0xf3dd8c, 0xecd27c],
    grass: 0xd9b654,
    hedge: [0xd2ae55, 0xb5512f, 0xe07a3c],
    leaves: 0xf5a34d,
    water: river,
    swimmer: 'things/duck',
    trees: ['things/tree-fir', 'things/mushroom', 'things/sunflower'],
    rock: 'things/pumpkin',
    ...posts,
  },
  barn: {
    lawn: [0xf3dcbc, 0xead0ab],
    hedge: [0xc9aa80, 0xbf8a2e, 0xf0c95c],
    straws: 0xffe596,
    water: milk,
    trees: ['things/bucket', 'things/crate', 'things/package'],
    rock: 'things/cheese',
    ...posts,
  },
  street: {
    lawn: [0xe6e1f3, 0xdcd6ed],
    hedge: [0xb3a9d3, 0xa8553f, 0xd9825f],
    straws: 0xeca27f,
    water: river,
    trees: ['things/tree'],
    rock: 'things/bush',
    stake: 'things/cone',
    rope: [0xf0446a, 0xffffff],
  },
} satisfies Record<string, Look>;
