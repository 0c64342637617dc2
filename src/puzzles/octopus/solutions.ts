import type { Solution } from '../../shell/solution';

export const solutions: Record<string, Solution> = {
  Level_KAV_Octopus1: [
    // The octopus goes to rest, for four and a half seconds.
    { wait: 9.2 },
    { press: 'btn_Yellow' },
    { wait: 3.3 },
    { press: 'Click' },
  ],
};
