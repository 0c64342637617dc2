import { fromEach } from '../../kit/board';
import { playOn, playWin, type Touches } from '../../kit/turns';
import type { Solution } from '../../shell/solution';
import type { Node } from '../../stage';
import { Level_JOT_match } from './Level_JOT_match';
import { Level_JOT_match2 } from './Level_JOT_match2';
import { gatherings, LENGTH, stars, sticks } from './riddles';
import { type Laid, type Move, MovedPieces, type Riddle, StarCross } from './rules';

/** Sticks are taken a little beside their middle, where none lies across another. */
const touchesOn =
  ({ slots }: Riddle): Touches<Laid, Move> =>
  ([piece, slot], { at }) => [
    { draw: [slots[at[piece]], slots[slot]].map(({ x, y }) => ({ x, y })), in: 'matchNodes' },
    { wait: 0.6 },
  ];

export const solutions = {
  ...fromEach(sticks, (riddle) => playWin(new MovedPieces(riddle, LENGTH), touchesOn(riddle))),
  ...fromEach(gatherings, (riddle: Riddle) => playWin(new MovedPieces(riddle), touchesOn(riddle))),
  Level_REM_FoldPentacle: playWin(new StarCross(stars), touchesOn(stars)),
};

export function wayOn(level: Node): Solution | undefined {
  const game = level.getBelow(Level_JOT_match) ?? level.getBelow(Level_JOT_match2);
  return game && playOn(level, touchesOn(game.given.riddle));
}
