import { beforeAll, describe, expect, it } from 'vitest';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import rows from './levels.json';
import { solutions } from './solutions';

testLevels(rows, solutions);

describe('a rope', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });
  const from = { x: -250, y: -180 };
  const to = { x: 200, y: 240 };

  it('that leads past somebody with a bow loses', async () => {
    await game.openPrefab('level_ropeAni_1');
    const way = [from, { x: 0, y: -160 }, { x: 130, y: -110 }, { x: 120, y: 100 }, to];
    await game.play([{ draw: way, in: 'GameArea' }]);
    expect(await outcome(game)).toBe('lost');
  });

  it('is gone when it touches a thorn or ends nowhere, and may be laid again', async () => {
    await game.openPrefab('level_ropeAni_1');
    await game.play([
      { draw: [from, { x: -60, y: 20 }, to], in: 'GameArea' },
      { draw: [from, { x: -330, y: 150 }], in: 'GameArea' },
      { wait: 5 },
      ...solutions.level_ropeAni_1,
    ]);
    expect(await outcome(game)).toBe('won');
  });
});
