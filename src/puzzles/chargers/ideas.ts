/*
 * Other ways to play both strips, made with put like the solutions but without turning a plug
 * first.
 */
import type { Ideas } from '../../shell/solution';
import { SIDE } from './Level_JOT_ChongDian';
import { put } from './solutions';
import { holeAt, strips } from './strip';

const { Level_JOT_ChongDian_1: three, Level_JOT_ChongDian_2: two } = strips;

/**
 * With its pins still at the left, blue in hole 0 has its middle at -176 + 54 = -122. Green in
 * hole 1 needs 144, so it is refused.
 */
export const ideas: Ideas = {
  Level_JOT_ChongDian_1: {
    'one after the other, as they lie': ['bluetou', 'greentou', 'redtou'].flatMap((name, i) =>
      put(name, holeAt(three, i)),
    ),
    'crosses the cables': ['bluetou', 'greentou', 'redtou'].flatMap((name, i) =>
      put(name, holeAt(three, 2 - i)),
    ),
  },
  Level_JOT_ChongDian_2: {
    'the second one into a larger hole': [
      ...put('bluetou', holeAt(two, 0)),
      ...put('redtou', holeAt(two, 1)),
      ...put('redtou', holeAt(two, 2)),
    ],
    'the other one first': [
      ...put('redtou', holeAt(two, 0)),
      ...[1, 2, 3].flatMap(() => put('bluetou', SIDE.x, SIDE.y)),
    ],
  },
};
