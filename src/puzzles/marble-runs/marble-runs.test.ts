import { beforeAll, expect, it } from 'vitest';
import type { Move } from '../../shell/solution';
import { Label, type Point } from '../../stage';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import rows from './levels.json';
import { pegs, places } from './pieces';
import { runs } from './runs';
import { shelfPlace } from './shelf';
import { build, solutions } from './solutions';

testLevels(rows, solutions, { forgiving: true });

let game: Player;
beforeAll(async () => {
  game = await startGame();
});

it('a ball in a wrong basket loses', async () => {
  await game.openPrefab('level_11');
  await game.play(build(runs.level_11, []));
  expect(await outcome(game)).toBe('lost');
});

const carry = (from: Point, to: Point): Move[] => [{ draw: [from, to] }, { wait: 0.5 }];

it('pieces hang on free points only, and go back to the stock', async () => {
  await game.openPrefab('level_11');
  const left = (kind: number) => game.find(`item_${kind}_num`).need(Label).text;
  const [wide, small, single] = ([1, 5, 2] as const).map((kind) => shelfPlace(runs.level_11, kind));
  const tries: [string, Move[], string[]][] = [
    ['beside the board', carry(wide, { x: 0, y: 330 }), ['X4', 'X6']],
    ['between points, near to a lower one', carry(wide, { x: 0, y: 175 }), ['X3', 'X6']],
    ['from there off the board', carry({ x: 0, y: 120 }, { x: 0, y: 330 }), ['X4', 'X6']],
    ['two small ones, which both block a place', carry(small, pegs[0]), ['X4', 'X5']],
    ['the second', carry(small, pegs[1]), ['X4', 'X4']],
    ['a wide one there', carry(wide, places[0]), ['X4', 'X4']],
    ['one of them goes home', carry(pegs[0], { x: 0, y: 330 }), ['X4', 'X5']],
    ['the other still blocks it', carry(wide, places[0]), ['X4', 'X5']],
    ['and goes home when it is put back on its own peg', carry(pegs[1], pegs[1]), ['X4', 'X6']],
    ['now there is room', carry(wide, places[0]), ['X3', 'X6']],
    ['no small one hangs where a wide one does', carry(small, pegs[1]), ['X3', 'X6']],
  ];
  for (const [what, moves, counts] of tries) {
    await game.play(moves);
    expect([left(1), left(5)], what).toEqual(counts);
  }
  // The only one of its kind; touching the empty stock moves nothing that hangs.
  await game.play([...carry(single, pegs[6]), ...carry(single, pegs[7])]);
  expect(left(2)).toBe('X0');
  expect(game.find('putNode').children).toHaveLength(2);
});
