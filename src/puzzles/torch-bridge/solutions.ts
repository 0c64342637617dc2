import type { Solution } from '../../shell/solution';

const minutes = [1, 3, 6, 8, 12];

/** Sends sheep over the bridge by their minutes, in turn to the far bank and back. */
export const cross = (...parties: number[][]): Solution =>
  parties.flatMap((party) => [
    ...party.flatMap((one): Solution => [{ press: `sheep${minutes.indexOf(one)}` }, { wait: 0.5 }]),
    { press: 'btn_Yellow' },
    { wait: Math.max(...party) * 0.5 + 0.4 },
  ]);

export const solutions: Record<string, Solution> = {
  Level_KAV_SheepAndBridge: cross([1, 3], [3], [8, 12], [1], [1, 6], [1], [1, 3]),
};
