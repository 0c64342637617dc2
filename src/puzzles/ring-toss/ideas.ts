import type { Ideas, Solution } from '../../shell/solution';

const push = { press: 'btnLeft' };
const each = (...moves: Solution): Solution => [
  { wait: 1 },
  ...Array.from({ length: 5 }, () => moves).flat(),
];

export const ideas: Ideas = {
  Level_REM_CoverDoughnut: {
    'one push each': each(push, { wait: 3 }),
    'a second push soon after': each(push, { wait: 0.12 }, push, { wait: 3.6 }),
    'a second push at the highest point': each(push, { wait: 0.45 }, push, { wait: 3.6 }),
    'to and fro': each(push, { wait: 0.2 }, { press: 'btnRight' }, { wait: 3.6 }),
    'away first': each({ press: 'btnRight' }, { wait: 0.25 }, push, { wait: 3.6 }),
  },
};
