import { beforeAll, expect, it } from 'vitest';
import { gameManager } from '../../framework/gameManager';
import { playTurns } from '../../kit/turns';
import { GAME_MODE, MainRoot } from '../../shell/levels';
import { stage } from '../../stage';
import { silence } from '../../stage/sound';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { road } from './level_2';
import rows from './levels.json';
import { mending, solutions } from './solutions';

testLevels(rows, solutions);

let game: Player;
beforeAll(async () => {
  game = await startGame();
});

// The solution taps as quickly as a thumb can, so that pieces are flipped while they still move.
it.each<['won' | 'lost', number[]]>([
  ['won', [4, 8, 6, 2, 0]],
  ['lost', [0, 2, 6, 8, 1]],
])('a road is %s after the taps %j', async (end, taps) => {
  await game.openPrefab('level_2');
  await game.play(playTurns(road, taps, mending));
  expect(await outcome(game)).toBe(end);
});

it('has the music of the hall at the road, and only there', async () => {
  const music: string[] = [];
  stage.speaker = {
    ...silence,
    play(name, options) {
      if (options?.loop) music.push(name);
      return silence.play(name, options);
    },
  };
  await gameManager.returnMainScene();
  await game.steps(100);
  for (const level of [20, 20, 21]) {
    music.length = 0;
    await MainRoot.LevelSystem.LoadLevel(GAME_MODE.FANTASTIC, level);
    await game.steps(100);
    expect(music).toEqual([level === 20 ? 'gameBundle/dating' : 'gameBundle/youxizhong']);
  }
});
