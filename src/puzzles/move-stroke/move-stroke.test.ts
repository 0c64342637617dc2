import { beforeAll, describe, expect, it } from 'vitest';
import { GAME_MODE } from '../../shell/levels';
import type { Solution } from '../../shell/solution';
import { type Point, stage } from '../../stage';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { puzzles } from './characters';
import { wayOf } from './hand';
import rows from './levels.json';
import { carry, solutions } from './solutions';
import { ziLevel } from './ziLevel';

testLevels(rows, solutions);

describe('a stroke', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });

  const MODE = GAME_MODE.CHANGEONEMODE;
  const [dog] = puzzles;
  const toAnswer = wayOf(dog, dog.ways[0]);
  const [bar, elsewhere]: Point[] = [
    { x: -90, y: 50 },
    { x: -200, y: -250 },
  ];
  const ok = { press: 'ok' };

  const more = puzzles.flatMap((puzzle, i) =>
    puzzle.ways.slice(1).map((way) => ({ puzzle, way, level: i + 1 })),
  );
  it.each(more)('also makes $way.answer of $puzzle.problem', async ({ puzzle, way, level }) => {
    await game.open(MODE, level);
    await game.play(carry(puzzle, way));
    expect(await outcome(game)).toBe('won');
    expect(game.faults).toEqual([]);
  });

  it.each<[string, Solution, 'won' | 'lost']>([
    ['loses when none was moved', [ok], 'lost'],
    ['loses in its own place', [{ tap: toAnswer[0] }, ok], 'lost'],
    ['loses elsewhere', [{ draw: [toAnswer[0], elsewhere] }, ok], 'lost'],
    [
      'goes home as soon as another one is taken',
      [{ draw: toAnswer }, { draw: [bar, elsewhere] }, ok],
      'lost',
    ],
    [
      'is carried alone: a second finger takes none',
      [{ fingers: [toAnswer, [bar, elsewhere]] }, ok],
      'won',
    ],
  ])('%s', async (_, moves, end) => {
    await game.open(MODE, 1);
    await game.play(moves);
    expect(await outcome(game)).toBe(end);
    expect(game.faults).toEqual([]);
  });

  it('lies where it belongs once the character is done, and stays there', async () => {
    await game.open(MODE, 1);
    await game.play([...carry(dog, dog.ways[0]), { wait: 1 }]);
    const strokes = stage.canvas.getBelow(ziLevel)?.strokes ?? [];
    const places = strokes.map(({ node }) => node.position);
    await game.play([{ draw: [places[0], elsewhere] }]);
    expect(strokes.map(({ node }) => node.position)).toEqual(places);
  });
});
