import { expect, it } from 'vitest';
import { PAGE } from '../../shell/levels';
import { testLevels } from '../../testing/levels';
import { startGame } from '../../testing/player';
import { feedback, guessings } from './feedback';
import rows from './levels.json';
import { Padlock } from './padlock';
import { dial, solutions } from './solutions';

testLevels(rows, solutions);

it('has one try: the time that the mirror shows loses, whatever comes after it', async () => {
  const game = await startGame();
  await game.openPrefab('Level_REM_BullsAndCows1');
  await game.play([...dial('0115'), ...dial('1930')]);
  await game.until(() => game.isOpen(PAGE.LOSEPAGE), 5);

  // A finger pulls a wheel back.
  await game.play([{ wait: 1 }, { press: 'BtnRestart' }, { wait: 1 }]);
  const { x, y } = game.find('wheel3').worldPosition;
  await game.play([{ draw: [y, y - 80].map((to) => ({ x, y: to })) }]);
  expect(game.find('padlock').need(Padlock).code).toBe('0009');
});

it('keeps what was guessed when a tip tells the code', async () => {
  const game = await startGame();
  await game.openPrefab('KAV_RandomPassWord');
  // The wheels begin with 1.
  await game.play([...dial('021'), { wait: 1 }, { press: 'TIpsBtn' }, { wait: 1 }]);
  await game.play([{ press: 'Close' }, { wait: 1 }]);
  expect(game.level.find('lines')?.children).toHaveLength(1);
});

it.each([
  ['123', '456', 'KAV_RandomPassWord', '没有一个号码正确。'],
  ['123', '132', 'KAV_RandomPassWord', '有3个号码正确，有1个号码位置正确，'],
  ['123', '124', 'KAV_RandomPassWord', '有2个号码正确，位置全部正确'],
  ['123', '312', 'KAV_RandomPassWord', '有3个号码正确，位置都不正确'],
  ['12', '34', 'KAV_RandomPassWord2', '没有一个号码正确，位置都不正确'],
  ['12', '14', 'KAV_RandomPassWord2', '有1个号码正确，并且位置正确'],
] as const)('tells about %s, where %s is the code of %s', (guess, code, lock, words) => {
  expect(feedback(guess, code, guessings[lock])).toBe(words);
});
