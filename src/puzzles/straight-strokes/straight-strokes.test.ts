import { beforeAll, describe, expect, it } from 'vitest';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { cakes } from './cakes';
import { puzzles } from './figures';
import rows from './levels.json';
import { solutions } from './solutions';
import { strokeOf } from './solve';

testLevels(rows, solutions);

it.each(Object.entries(puzzles))('%s needs all of its straight lines', (_, puzzle) => {
  const { figure, lines, closed } = puzzle;
  expect(strokeOf(figure, lines, closed)).not.toBeNull();
  expect(strokeOf(figure, lines - 1, closed)).toBeNull();
});

let game: Player;
beforeAll(async () => {
  game = await startGame();
});
/** A stroke through the places of a figure. */
const through = (places: readonly { x: number; y: number }[], ...way: number[]) => ({
  draw: way.map((place) => places[place]),
  in: 'GameArea',
});

describe('a stroke', () => {
  const nine = 'Level_JOT_ConectLine4New';
  const square = 'Level_JOT_ConectLine3New';
  it.each<[string, string, number[]]>([
    ['of one line too many', nine, [0, 2, 5, 3, 6, 8]],
    ['that misses a dot', nine, [0, 2, 8, 6, 3]],
    ['that does not end where it began', square, [0, 1, 3, 2]],
  ])('%s loses', async (_, prefab, way) => {
    await game.openPrefab(prefab);
    await game.play([through(puzzles[prefab].figure.places, ...way)]);
    expect(await outcome(game)).toBe('lost');
  });

  it.each([
    ['with its tip on top, begun in the middle of a side', [3, 13, 5, 12, 3]],
    ['with its tip on top, begun in the other direction', [0, 5, 13, 12, 0]],
  ])('around the square may be any triangle: %s', async (_, way) => {
    await game.openPrefab(square);
    await game.play([through(puzzles[square].figure.places, ...way)]);
    expect(await outcome(game)).toBe('won');
  });

  it('that met nothing is forgotten', async () => {
    await game.openPrefab(nine);
    const { places } = puzzles[nine].figure;
    await game.play([through(places, 4, 4), { wait: 2 }, ...solutions[nine]]);
    expect(await outcome(game)).toBe('won');
  });
});

describe('cuts', () => {
  const { places } = cakes.level_cutDrawline.figure;
  it.each<[string, number[][], 'won' | 'lost']>([
    [
      'may be made in one stroke',
      [
        [0, 6, 2],
        [6, 4],
      ],
      'won',
    ],
    [
      'may join the other corners, too',
      [
        [6, 1],
        [6, 3],
        [6, 5],
      ],
      'won',
    ],
    [
      'must all meet in the middle',
      [
        [6, 0],
        [6, 2],
        [2, 3],
      ],
      'lost',
    ],
    [
      'must be three',
      [
        [6, 0],
        [6, 2],
        [6, 4, 3],
      ],
      'lost',
    ],
    [
      'must join every second corner',
      [
        [6, 0],
        [6, 1],
        [6, 2],
      ],
      'lost',
    ],
  ])('%s', async (_, strokes, end) => {
    await game.openPrefab('level_cutDrawline');
    await game.play(strokes.map((way) => through(places, ...way)));
    expect(await outcome(game)).toBe(end);
  });
});
