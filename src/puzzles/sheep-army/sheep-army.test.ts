import { beforeAll, describe, expect, it } from 'vitest';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { bodiesOf } from '.';
import { boards } from './boards';
import rows from './levels.json';
import { forceOf, strokes } from './rules';
import { solutions } from './solutions';

testLevels(rows, solutions);

it.each(Object.entries(boards).slice(2))('%s asks for a thought', (_, board) => {
  const most = Math.max(...board.wolves.map(({ force }) => force));
  const all = [...strokes(board)].map((way) => forceOf(board, way));
  const winning = all.filter((force) => force > most).length;
  expect(winning).toBeGreaterThan(0);
  expect(winning / all.length).toBeLessThan(0.15);
});

it('begins with a draw, unless somebody is called out of his bush', () => {
  const [board] = Object.values(boards);
  const [wolf] = board.wolves;
  const awake = [...strokes(board)].filter((way) => way.every((one) => !board.sheep[one].hides));
  expect(Math.max(...awake.map((way) => forceOf(board, way)))).toBe(wolf.force);
});

describe('the first stroke that joins sheep', () => {
  const prefab = 'Level_NE_NewConenectLine1';
  const bodies = bodiesOf(boards[prefab]);
  const stroke = (...way: number[]) => ({ draw: way.map((one) => bodies[one]), in: 'GameArea' });
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });

  it('decides: who is too weak loses, and a second stroke joins nobody', async () => {
    await game.openPrefab(prefab);
    await game.play([stroke(0, 1), stroke(2, 3, 4)]);
    expect(await outcome(game)).toBe('lost');
  });

  it('is not a tap, and meets nobody twice', async () => {
    await game.openPrefab(prefab);
    await game.play([stroke(4, 4), stroke(4, 3, 1, 0, 2, 3)]);
    expect(game.find('count').isLive).toBe(true);
    expect(await outcome(game)).toBe('won');
  });

  it('may be drawn on to the wolf once all are joined, and says no word', async () => {
    await game.openPrefab(prefab);
    const wolf = game.find('hungryWolf').position;
    const draw = [4, 3, 1, 0, 2].map((one) => bodies[one]);
    await game.play([{ draw: [...draw, bodies[0], wolf], in: 'GameArea' }]);
    expect(game.said).toEqual([]);
    expect(await outcome(game)).toBe('won');
  });

  it('meets the sheep at whose head the finger turns back', async () => {
    const last = 'Level_NE_NewConenectLine5';
    const heads = bodiesOf(boards[last]).map(({ x, y }) => ({ x, y: y + 30 }));
    await game.openPrefab(last);
    await game.play([{ draw: [1, 3, 5, 2, 0].map((one) => heads[one]), in: 'GameArea' }]);
    expect(await outcome(game)).toBe('won');
  });
});
