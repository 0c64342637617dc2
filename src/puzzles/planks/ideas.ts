import { fromEach } from '../../kit/fromEach';
import type { Ideas, Solution } from '../../shell/solution';
import { boards } from './boards';
import { lay } from './solutions';

/** In the order of the kinds: straight, crossing, turning back from above, turning back from below. */
const KINDS = 'IXUN';

/** Planks by kind, with the column and row of their left cells: "I36 X35". */
const tries = (name: string, ideas: Readonly<Record<string, string>>): Record<string, Solution> =>
  fromEach(ideas, (planks) =>
    lay(
      boards[name],
      planks.split(' ').map(([kind, x, y]) => ({ type: KINDS.indexOf(kind), cell: +x + 8 * +y })),
    ),
  );

export const ideas: Ideas = {
  Level_KAV_ThroughRiver1: tries('Level_KAV_ThroughRiver1', {
    'crossings first': 'X36 X45 I54 I53 I52 I51',
    'straight on first': 'I36 X35 X44 I53 I52 I51',
    'one crossing at each end': 'X36 I45 I44 I43 I42 X41',
    'straight to the wolf': 'I36 I35 I34',
  }),
  Level_KAV_ThroughRiver2: tries('Level_KAV_ThroughRiver2', {
    'turning back at the far bank': 'I36 I35 I34 I33 I32 N31 U42 I51',
    'turning back at once': 'N36',
    'turning back in the middle': 'I36 I35 N34 U45 I54 I53 I52 I51',
    'only straight on': 'I36 I35 I34 I33 I32 I31',
  }),
};
