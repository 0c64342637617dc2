import type { Ideas } from '../../shell/solution';

const cross = { press: 'btn_Yellow' };
const turn = { press: 'Click' };

export const ideas: Ideas = {
  Level_KAV_Octopus1: {
    'at once': [cross],
    'as soon as it rests': [{ wait: 9.3 }, cross],
    'turning as soon as that is possible': [{ wait: 9.3 }, cross, { wait: 2.4 }, turn],
    'turning when it comes up': [{ wait: 9.3 }, cross, { wait: 3.4 }, turn],
    'turning too late, and again': [
      { wait: 9.3 },
      cross,
      { wait: 6 },
      { wait: 1.5 },
      cross,
      { wait: 3.4 },
      turn,
    ],
  },
};
