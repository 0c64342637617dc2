import { frame, hills, moon, type Plot, rings, squares } from './lands';

/** Everybody is one sign: w wolf, s sheep, h hunter, p pig, b bee. */
export interface Village {
  plots: readonly Plot[];
  /** Who is to be given a place. */
  visitors: string;
  /** Whoever lives there already, and stays. */
  residents?: Readonly<Record<number, string>>;
  /** Who of the residents lies in the mud, by his plot. */
  bather?: number;
  /** Which bee of theirs wears a pig's face, by its plot. */
  masked?: number;
  /** What the last one in the queue says at the beginning. */
  opening?: string;
  /** What somebody says who is left where nobody can live. */
  lost?: string;
  /** What anybody says to whoever comes too near. */
  complaint?: string;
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
  // A hill is too small for two, and there are only five.
  Level_PIM_NearJudge1: {
    plots: [...hills, moon],
    visitors: 'wwwwww',
    opening: '角碰角也算相邻！',
    lost: '这儿看不到月亮！',
    complaint: '别挡着我看月亮！',
  },
  Level_PIM_NearJudge2: { plots: wheel, visitors: 'wwww' },
  Level_PIM_NearJudge3: { plots: well, visitors: 'hsw', isLoose: true },
  Level_PIM_NearJudge4: { plots: picture, visitors: 'hsw', isLoose: true },
  // What looks free is around a pig in the mud, and what is free is around a bee with a pig's face.
  Level_SU_NearJudge5: {
    plots: field,
    visitors: 'bbb',
    residents: { 4: 'b', 6: 'p', 18: 'p', 20: 'p' },
    bather: 20,
    masked: 4,
    hasClans: true,
    opening: '斜着也算相邻！',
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
