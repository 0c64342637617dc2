import type { Move, Solution } from '../../shell/solution';

/** One letter for each thing that is done. */
const play = (way: string, moves: Record<string, Move[]>): Solution =>
  [...way.replaceAll(' ', '')].flatMap((letter) => moves[letter]);

/** (t)ake, (p)ut, swim (F)orward and (B)ack. */
export const swim = (way: string): Solution =>
  play(way, {
    t: [{ press: 'btn_Get' }, { wait: 0.4 }],
    p: [{ press: 'btn_Put' }, { wait: 0.4 }],
    F: [{ press: 'Right' }, { wait: 1.7 }],
    B: [{ press: 'left' }, { wait: 1.7 }],
  });

/** The same on the road with the posts. Gems are taken from the (s)tart, or from a post by its number. */
export const walk = (way: string): Solution =>
  play(way, {
    s: [{ press: 'pile5' }, { wait: 0.4 }],
    3: [{ press: 'pile3' }, { wait: 0.4 }],
    2: [{ press: 'pile2' }, { wait: 0.4 }],
    p: [{ press: 'player' }, { wait: 0.4 }],
    F: [{ press: 'btnForward' }, { wait: 0.4 }],
    B: [{ press: 'btnRetreat' }, { wait: 0.4 }],
    e: [{ press: 'btnComplete' }],
  });

export const solutions: Record<string, Solution> = {
  Level_KAV_SheepThrough: swim('ttFpB ttFpB ttFtFpBB ttFpB ttFtFtF'),
  Level_DU_DaiBaoShi: walk('ssss FF p F p BBB ssss FF 3 F 2 FF e'),
};
