import type { Direction } from '../../stage';
import type { Stacks } from './river';

export interface RiverBoard {
  /** ~ water, O stone, W wolf, S sheep, C cabbage, . grass on both banks */
  drawing: string;
  stacks: Stacks;
  /** To these sides the wolves snap. */
  attacks?: readonly Direction[];
  /** A hand shows how these planks are laid, one after the other, and where they lead. */
  lesson?: readonly (keyof Stacks)[];
}

export const boards: Readonly<Record<string, RiverBoard>> = {
  Level_KAV_ThroughRiver1: {
    drawing: `
      . . . . . C . .
      ~ ~ ~ ~ ~ ~ ~ ~
      ~ ~ ~ ~ ~ ~ ~ ~
      ~ ~ ~ W ~ ~ ~ ~
      ~ ~ ~ ~ ~ ~ ~ ~
      ~ ~ ~ ~ ~ ~ ~ ~
      ~ ~ ~ ~ ~ ~ ~ ~
      . . . S . . . .
    `,
    stacks: { Straight: 5, Overlapping: 2 },
    attacks: ['up', 'right', 'down', 'left'],
    lesson: ['Straight', 'Overlapping'],
  },
  // Nothing leads to the side but turning back twice.
  Level_KAV_ThroughRiver2: {
    drawing: `
      . . . . . C . .
      ~ ~ ~ ~ ~ ~ ~ ~
      ~ ~ ~ ~ ~ ~ ~ ~
      ~ ~ ~ ~ ~ ~ ~ ~
      ~ ~ ~ ~ ~ ~ ~ ~
      ~ ~ ~ ~ ~ ~ ~ ~
      ~ ~ ~ ~ ~ ~ ~ ~
      . . . S . . . .
    `,
    stacks: { Straight: 8, Circuitous: 1, DownCircutous: 1 },
    lesson: ['Straight', 'DownCircutous'],
  },
  // Four columns to the side, with only two crossings.
  Level_KAV_ThroughRiver3: {
    drawing: `
      . C . . . . . .
      ~ ~ ~ ~ ~ ~ ~ ~
      W ~ ~ ~ ~ ~ ~ ~
      ~ W ~ ~ ~ ~ ~ ~
      ~ ~ ~ W ~ ~ ~ ~
      ~ ~ ~ ~ ~ ~ ~ ~
      ~ ~ ~ ~ ~ ~ ~ ~
      . . . . . S . .
    `,
    stacks: { Straight: 5, Overlapping: 2, Circuitous: 1, DownCircutous: 1 },
    attacks: ['left', 'right'],
    lesson: ['Straight', 'DownCircutous'],
  },
  // A wall with a gap at its far end.
  Level_KAV_ThroughRiver4: {
    drawing: `
      . C . . . . . .
      ~ ~ ~ ~ ~ ~ ~ ~
      ~ ~ ~ ~ ~ ~ ~ ~
      O O O O O ~ ~ ~
      ~ ~ ~ O ~ ~ ~ ~
      ~ O ~ ~ ~ ~ ~ ~
      ~ ~ ~ ~ ~ ~ ~ O
      . . . . S . . .
    `,
    stacks: { Straight: 4, Overlapping: 4, Circuitous: 1, DownCircutous: 1 },
  },
  // Two sheep, who have to share a crossing.
  Level_KAV_ThroughRiver5: {
    drawing: `
      . . C . . C . .
      O ~ ~ ~ O ~ ~ ~
      O ~ ~ ~ ~ ~ ~ ~
      ~ O ~ ~ O ~ O ~
      ~ ~ ~ ~ ~ ~ ~ ~
      ~ ~ ~ ~ ~ ~ ~ ~
      ~ ~ ~ ~ ~ ~ ~ ~
      . . . . S . S .
    `,
    stacks: { Straight: 8, Overlapping: 4 },
  },
  // They share one again, and one of them has to be late for it.
  Level_KAV_ThroughRiver6: {
    drawing: `
      . . C . . C . .
      ~ ~ ~ ~ ~ ~ ~ ~
      ~ ~ ~ ~ ~ ~ ~ O
      ~ O ~ O ~ ~ ~ ~
      W ~ ~ ~ ~ ~ ~ ~
      ~ ~ ~ ~ ~ ~ ~ W
      ~ ~ ~ O ~ ~ ~ ~
      . . S . . S . .
    `,
    stacks: { Straight: 6, Overlapping: 4, Circuitous: 1, DownCircutous: 1 },
    attacks: ['up', 'right', 'down', 'left'],
  },
};
