import { fromEach } from '../../kit/fromEach';
import { lazily } from '../../kit/lazily';
import { playOn, playWin, type Touches } from '../../kit/turns';
import { type Node, plus, turned } from '../../stage';
import { Level_JOT_match } from './Level_JOT_match';
import { Level_JOT_match2 } from './Level_JOT_match2';
import { gatherings, LENGTH, stars, sticks } from './riddles';
import { type Laid, type Move, MovedPieces, type Riddle, StarCross } from './rules';

/** Sticks are taken beside their middle, for others may end there. */
const touchesOn =
  ({ slots }: Riddle, beside = 0): Touches<Laid, Move> =>
  ([piece, slot], { at }) => {
    const hold = turned({ x: 0, y: beside }, slots[at[piece]].angle);
    const way = [slots[at[piece]], slots[slot]].map((place) => plus(place, hold));
    return [{ draw: way, in: 'matchNodes' }, { wait: 0.6 }];
  };

const BESIDE = LENGTH / 4;

export const solutions = lazily({
  ...fromEach(
    sticks,
    (riddle) => () => playWin(new MovedPieces(riddle, LENGTH), touchesOn(riddle, BESIDE)),
  ),
  ...fromEach(
    gatherings,
    (riddle: Riddle) => () => playWin(new MovedPieces(riddle), touchesOn(riddle)),
  ),
  Level_REM_FoldPentacle: () => playWin(new StarCross(stars), touchesOn(stars)),
});

export function wayOn(level: Node) {
  const beside = level.getBelow(Level_JOT_match) ? BESIDE : 0;
  const riddle = level.getBelow(Level_JOT_match2<object>)?.given.riddle;
  return riddle && playOn(level, touchesOn(riddle, beside));
}
