import { frame, mountain, type Plot, rings, squares } from './lands';

/** Everybody is one sign: w wolf, s sheep, h hunter, p pig, b bee. */
export interface Village {
  plots: readonly Plot[];
  /** Who is to be given a place. */
  visitors: string;
  /** Whoever lives there already, and stays. */
  residents?: Readonly<Record<number, string>>;
  /** Who of the residents lies in the mud, by his plot. */
  bather?: number;
  /** Those of one kind like each other. Without it nobody bears any neighbour. */
  hasClans?: boolean;
  /** The middle is not fixed, and can be pulled out of its ring. */
  isLoose?: boolean;
}

const field = squares(5, 128);
const wheel = rings(6, 30, [92, 204, 318]);
const well = rings(4, 45, [98, 236]);
const picture = frame(90, 226);

export const villages: Record<string, Village> = {
  Level_PIM_NearJudge1: { plots: mountain(5, 142), visitors: 'wwwwww' },
  Level_PIM_NearJudge2: { plots: wheel, visitors: 'wwww' },
  Level_PIM_NearJudge3: { plots: well, visitors: 'hsw', isLoose: true },
  Level_PIM_NearJudge4: { plots: picture, visitors: 'hsw', isLoose: true },
  // Ten places look free, and six are: the uppermost pig can hardly be seen.
  Level_SU_NearJudge5: {
    plots: field,
    visitors: 'bbbbbb',
    residents: { 2: 'p', 14: 'p', 15: 'p', 21: 'p' },
    bather: 2,
    hasClans: true,
  },
  Level_SU_NearJudge6: {
    plots: well,
    visitors: 'bb',
    residents: { 1: 'p' },
    hasClans: true,
    isLoose: true,
  },
  Level_SU_NearJudge7: { plots: wheel, visitors: 'ppppbbbb', hasClans: true },
  Level_SU_NearJudge8: { plots: picture, visitors: 'pbbbb', hasClans: true, isLoose: true },
};
