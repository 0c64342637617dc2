import { describe, expect, it } from 'vitest';
import { testLevels } from '../../testing/levels';
import rows from './levels.json';
import { readFigures } from './readFigures';
import { gatherings, LENGTH, stars, sticks, trianglesIn } from './riddles';
import { type Laid, MovedPieces, numbersOf, type Riddle, StarCross, shareRoom } from './rules';
import { solutions } from './solutions';

testLevels(rows, solutions);

/** Everything that so many moves can make, as names of slots. */
function reachable(riddle: Riddle, length: number): Set<string> {
  const rules = new MovedPieces(riddle, length);
  let laid: Laid[] = [rules.start];
  const slots = [...riddle.slots.keys()];
  for (let i = 0; i < riddle.moves; i++)
    laid = laid.flatMap((before) =>
      before.at.flatMap((_, piece) =>
        slots
          .filter((slot) => rules.isFree(before, [piece, slot]))
          .map((slot) => rules.after(before, [piece, slot])),
      ),
    );
  const namesOf = ({ at }: Laid) => at.map((slot) => riddle.slots[slot].name).sort();
  return new Set(laid.map((one) => namesOf(one).join(' ')));
}

const sorted = (names: string) => names.split(' ').sort().join(' ');

describe('sticks', () => {
  it('make four triangles in two ways only', () => {
    const riddle = sticks.Level_JOT_match2;
    const found = [...reachable(riddle, LENGTH)].filter(
      (names) => trianglesIn(names.split(' ')).length === 4,
    );
    expect(found.sort()).toEqual(riddle.wins.map(sorted).sort());
  });

  it('take the room of what lies along them, not of what meets their ends', () => {
    const { slots } = sticks.Level_JOT_match1;
    const share = (one: string, other: string) => {
      const [a, b] = numbersOf({ slots }, `${one} ${other}`);
      return shareRoom(slots[a], slots[b], LENGTH);
    };
    expect(share('middle1', 'middle2')).toBe(true);
    expect(share('middle1', 'middle3')).toBe(false);
    expect(share('up2', 'down2')).toBe(false);
    expect(share('up2', 'middle2')).toBe(false);
  });
});

it('dogs may join a row of three at either end, or stand alone', () => {
  const { Level_SU_88: dogs } = gatherings;
  const { start, wins } = readFigures(`
     . . . . . |  . . . . . |  . . . . . |  . . . . . |  . . . . .
    . o o o o  | . o . o o  | . o . o o  | . o o o o  | . o o o .
     o o o . . |  o o o . . |  o o o . . |  o o o . . |  o o o o .
    . o o o .  | . o o o o  | o o o o .  | . o o . .  | . o o o .
     . . . . . |  . . . . . |  . . . . . |  o . . . . |  . . . . .
  `);
  expect(start).toBe(dogs.start);
  const areWins = wins.map((names) => dogs.wins.map(sorted).includes(sorted(names)));
  expect(areWins).toEqual([true, true, true, false]);
});

it('a star where both lines cross counts for both, and eight are enough only so', () => {
  const { wins } = readFigures(`
    . . o . . | . . o . . | . . o . . | . . o . .
    . . o . . | . . o . . | . . o . . | . . o . .
    o o o o o | o o 2 o . | o o o o . | o o o 2 .
    . . o . . | . . o . . | . . o . . | . . o . .
    . . . . . | . . . . . | . . o . . | . . . . .
  `);
  const verdicts = wins.map((names) =>
    new StarCross(stars).verdict({ at: numbersOf(stars, names), moves: 9 }),
  );
  expect(verdicts).toEqual(['won', undefined, undefined]);
});
