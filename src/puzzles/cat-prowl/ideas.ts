/*
 * Tries four ways of play. Only the last clears the board: with the mouse on 3 the edge is a
 * closed ring, and the hole lies on 5.
 */
import { playTurns } from '../../kit/turns';
import type { Ideas } from '../../shell/solution';
import { type Deed, prowling } from './prowl';
import { leading } from './solutions';

const play = (...deeds: Deed[]) => playTurns(prowling, deeds, leading);

export const ideas: Ideas = {
  Level_REM_Moving: {
    'all along the edge': play('Up', 'Right', 'Left', 'Down'),
    'the other way round': play('Right', 'Up', 'Down', 'Left'),
    'the loose mouse into the nearest hole': play(6, 'Right', 'Up', 'Left', 'Down'),
    'the loose mouse into the corner': play(3, 'Up', 'Right', 'Down', 'Left'),
  },
};
