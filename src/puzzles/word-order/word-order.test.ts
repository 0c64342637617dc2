import { beforeAll, expect, it, vi } from 'vitest';
import { stage } from '../../stage';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { clockTime } from './level45';
import rows from './levels.json';
import { solutions } from './solutions';

testLevels(rows, solutions);

let game: Player;
beforeAll(async () => {
  game = await startGame();
});

it('loses with nonsense, unless the tiles are taken back in time', async () => {
  const sensible = solutions.Level_2;
  const nonsense = [...sensible].reverse();
  await game.openPrefab('swjzMode/Level_2');
  await game.play([...nonsense.slice(0, 8), { press: 'shuangxin' }, ...sensible]);
  expect(await outcome(game)).toBe('won');
  await game.openPrefab('swjzMode/Level_2');
  await game.play(nonsense);
  expect(await outcome(game)).toBe('lost');
});

it('loses the quiz with a wrong answer and when the time is up, and its music never goes on', async () => {
  let playing = 0;
  const { play } = stage.speaker;
  const speaker = vi.spyOn(stage.speaker, 'play').mockImplementation((name, options) => {
    const sound = play(name, options);
    if (!name.endsWith('/music')) return sound;
    playing++;
    const stop = () => {
      playing--;
      sound.stop();
    };
    return { ...sound, stop };
  });
  await game.openPrefab('Level_45');
  await game.play([
    { press: 'answer1' },
    { press: 'answer2' },
    { wait: 0.6 },
    { press: 'answer1' },
  ]);
  expect(await outcome(game)).toBe('lost');
  expect(playing).toBe(0);
  await game.openPrefab('Level_45');
  expect(playing).toBe(1);
  await game.openPrefab('swjzMode/Level_2');
  expect(playing).toBe(0);
  await game.openPrefab('Level_45');
  await game.play([{ wait: 61 }]);
  expect(await outcome(game)).toBe('lost');
  speaker.mockRestore();
  expect([59.6, 0.4, -1].map(clockTime)).toEqual(['01:00', '00:00', '00:00']);
});
