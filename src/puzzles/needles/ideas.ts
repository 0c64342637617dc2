import type { Ideas, Solution } from '../../shell/solution';

/** Without looking. */
const taps = (count: number, seconds: number): Solution =>
  Array.from({ length: count }, () => [{ tap: { x: 0, y: -100 } }, { wait: seconds }]).flat();

export const ideas: Ideas = {
  'Level_1:1': { 'as fast as it goes': taps(5, 0.1), 'one by one': taps(5, 0.8) },
  'Level_1:3': { 'as fast as it goes': taps(10, 0.1), 'one by one': taps(10, 0.4) },
};
