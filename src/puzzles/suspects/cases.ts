import type { PictureName } from '../../stage';

export type Suspect =
  | 'beekeeper'
  | 'chef'
  | 'farmer'
  | 'girl'
  | 'hunter'
  | 'king'
  | 'man'
  | 'monk'
  | 'old-man'
  | 'policeman'
  | 'strongman'
  | 'worker';

export const pictureOf = (who: Suspect): PictureName => `suspects/${who}`;

export interface Case {
  people: readonly [Suspect, Suspect, Suspect, Suspect];
  /** The number of whoever threw the shadow. */
  okNum: number;
  /** As in the evening. */
  isLong?: boolean;
}

export const cases = {
  Level_JOT_people_1: { people: ['king', 'chef', 'worker', 'girl'], okNum: 0 },
  Level_JOT_people_2: {
    people: ['policeman', 'hunter', 'man', 'old-man'],
    okNum: 1,
    isLong: true,
  },
  // Two of them are bald: only what they wear tells them apart. And two have the same kind of hat.
  Level_JOT_people_3: { people: ['strongman', 'farmer', 'monk', 'beekeeper'], okNum: 2 },
} satisfies Record<string, Case>;
