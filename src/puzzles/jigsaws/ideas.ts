/*
 * Move lists that try out ways of laying the three horse pieces, keyed by level and then by a
 * phrase for each idea. Every idea waits, turns pieces where needed, and carries each one from the
 * tray once, with offsets measured from the frame's middle.
 */
import type { Ideas, Solution } from '../../shell/solution';
import { type Jigsaw, jigsaws } from './jigsaws';
import { places, waiting } from './places';

const { Level_PIM_Puzzle3: horses } = jigsaws;

/** Carries a piece from the tray to a place in the frame. */
const carry = (jigsaw: Jigsaw, piece: number, x: number, y: number): Solution => [
  {
    // Tray and frame depend on the screen, so the path is worked out only when this function is
    // called.
    watch: () => ({
      draw: [waiting(jigsaw, jigsaw.pieces[piece].tray), { x, y: y + places(jigsaw).frame }],
      in: 'levelNode',
    }),
  },
  { wait: 0.6 },
];

/**
 * Each press adds 90 degrees: three from 0 make 270, which lies like -90.
 */
const turn = (name: string, count: number): Solution => [
  { tap: name },
  { wait: 0.4 },
  ...Array.from({ length: count }, () => [{ press: 'Rotate' }, { wait: 0.5 }]).flat(),
];

export const ideas: Ideas = {
  Level_PIM_Puzzle3: {
    'the riders on a horse as it stands': [
      { wait: 2 },
      ...carry(horses, 0, 0, 120),
      ...carry(horses, 1, 0, -120),
      ...carry(horses, 2, 0, 60),
      { wait: 2 },
    ],
    'both heads up': [
      { wait: 2 },
      ...turn('ma', 1),
      ...carry(horses, 0, -97.5, 0),
      ...turn('ma copy', 1),
      ...carry(horses, 1, 97.5, 0),
      ...carry(horses, 2, 0, 0),
      { wait: 2 },
    ],
    'back to back, the other way round': [
      { wait: 2 },
      ...turn('ma', 3),
      ...carry(horses, 0, -97.5, 0),
      ...turn('ma copy', 1),
      ...carry(horses, 1, 97.5, 0),
      ...turn('qishi', 2),
      ...carry(horses, 2, 0, 0),
    ],
  },
};
