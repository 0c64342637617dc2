import { expect, it } from 'vitest';
import { outcome, testLevels } from '../../testing/levels';
import { startGame } from '../../testing/player';
import levels from './levels.json';
import { solutions } from './solutions';

testLevels(levels, solutions);

it('throws the girl out, too, when she wears no belt', async () => {
  const game = await startGame();
  await game.openPrefab('Level_DU_12');
  const besideTheLock = [0, -100].map((y) => ({ x: 0, y }));
  await game.play([{ draw: besideTheLock, in: 'box' }, { wait: 0.5 }, { press: 'brake' }]);
  expect(await outcome(game)).toBe('lost');
});

it('parks no car on another one', async () => {
  const game = await startGame();
  await game.openPrefab('Level_DU_14');
  const red = game.find('car-top-red');
  const { position } = red;
  const onto = (name: string) => ({ draw: [position, game.find(name).position] });
  for (const name of ['car-top-green', 'car-top-blue', 'carB']) {
    await game.play([onto(name), { wait: 0.5 }]);
    expect(red.position, name).toEqual(position);
  }
});

it('has no room for a long car before both small ones have left', async () => {
  const game = await startGame();
  await game.openPrefab('Level_DU_14');
  const [red, blue, long] = solutions.Level_DU_14;
  await game.play([red, long, { wait: 2 }]);
  expect(game.find('carB').y).toBe(-40);
  await game.play([blue, long]);
  expect(await outcome(game)).toBe('won');
});
