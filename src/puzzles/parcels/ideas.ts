import type { Ideas, Solution } from '../../shell/solution';
import { solutions } from './solutions';

/** Presses the button as soon as some goods are in the box. */
const tooSoon = (solution: Solution): Solution => [
  ...solution.slice(0, 13),
  { press: 'BtnComplet' },
];

export const ideas: Ideas = {
  Level_KAV_Deliver: { 'closes the box too soon': tooSoon(solutions.Level_KAV_Deliver) },
};
