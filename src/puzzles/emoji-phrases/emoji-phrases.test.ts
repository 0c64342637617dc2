/*
 * Checks in a running game that the phrases can be solved, and that pictures return to their
 * places after a wrong answer or an undo.
 */
import { beforeAll, expect, it } from 'vitest';
import { Button } from '../../stage';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import rows from './levels.json';
import { solutions } from './solutions';

testLevels(rows, solutions);

let game: Player;
beforeAll(async () => {
  game = await startGame();
});

/**
 * Looked up anew at each call, since opening a prefab changes the level.
 */
const emojis = () => game.level.find('emojiLayout')?.children ?? [];

it('sends the pictures of a wrong phrase back, and they can be tried again', async () => {
  await game.openPrefab('Level_74');
  const homes = emojis().map((emoji) => emoji.position);
  // These are the right pictures in the wrong order: the answer is 3, 0, 5.
  await game.play([{ press: 'emoji0' }, { press: 'emoji3' }, { press: 'emoji5' }, { wait: 3 }]);
  expect(emojis().map((emoji) => emoji.position)).toEqual(homes);
  expect(emojis().every((emoji) => emoji.need(Button).interactable && emoji.scale === 1)).toBe(
    true,
  );
  await game.play(solutions.Level_74);
  expect(await outcome(game)).toBe('won');
});

it('takes pictures back one by one, also the last one before it is judged', async () => {
  await game.openPrefab('Level_73');
  // Pig and hen are the right answer, so without the undo the level would be won.
  const [, pig, , , , hen] = emojis();
  const homes = [pig.position, hen.position];
  const undo = { press: 'chehui' };
  await game.play([{ press: 'emoji1' }, { press: 'emoji5' }, undo, undo]);
  expect([pig.position, hen.position]).toEqual(homes);
  // The wait leaves time for a late verdict to show before the solution is played.
  await game.play([{ wait: 3 }, ...solutions.Level_73]);
  expect(await outcome(game)).toBe('won');
});
