/*
 * Tests both deduction levels. The common level tests run with the known solutions; the others
 * check that the animals' rules leave a single answer, that four kinds of mistake lose, and that
 * looks are counted properly. Most of them play scripted moves in a started game, so the waits
 * have to fit the lengths of the animations.
 */
import { expect, it } from 'vitest';
import { PAGE } from '../../shell/levels';
import type { Solution } from '../../shell/solution';
import { testLevels } from '../../testing/levels';
import { startGame } from '../../testing/player';
import { Level_REM_GuessCandy } from './Level_REM_GuessCandy';
import rows from './levels.json';
import { ANSWER, objectionTo } from './neighbours';
import { lineUp, relabel, solutions } from './solutions';

testLevels(rows, solutions);

/** All orders of some letters. */
const orders = (letters: string): string[] =>
  letters.length < 2
    ? [letters]
    : [...letters].flatMap((one) => orders(letters.replace(one, '')).map((rest) => one + rest));

// Tries all 5! = 120 orders, so a changed rule that lets in a second answer, or none, fails here.
it('leaves the animals one order only', () => {
  expect(orders('牛鸡狗羊鸭').filter((row) => !objectionTo(row))).toEqual([ANSWER]);
});

/**
 * A look lasts 4 * 0.5 = 2 seconds; after 2.2 the box is shut and can be opened again.
 */
const look = (box: number): Solution => [{ press: `look${box}` }, { wait: 2.2 }];

// In the last case all labels end up right, so the second look alone must lose it.
it.each<[string, string, Solution]>([
  ['somebody stands beside the wrong one', 'Level_KAV_AnimalSort', lineUp('鸭鸡羊牛狗')],
  [
    'a place is empty',
    'Level_KAV_AnimalSort',
    [...lineUp('鸡鸭羊牛').slice(0, -1), { press: 'confirm' }],
  ],
  ['labels are still wrong', 'Level_REM_GuessCandy', [{ press: 'done' }]],
  [
    'two looks were taken',
    'Level_REM_GuessCandy',
    [...look(0), ...look(1), ...relabel, ...relabel, { press: 'done' }],
  ],
])('is lost when %s', async (_, prefab, way) => {
  const game = await startGame();
  await game.openPrefab(prefab);
  await game.play(way);
  await game.until(() => game.isOpen(PAGE.LOSEPAGE), 5);
});

it('counts a look once for its box, also when its label is changed meanwhile', async () => {
  const game = await startGame();
  await game.openPrefab('Level_REM_GuessCandy');
  const looks = () => game.level.getBelow(Level_REM_GuessCandy)?.given.lookCount.text;
  await game.play([{ press: 'look1' }, ...relabel, { press: 'look1' }]);
  expect(looks()).toMatch(/1$/);
  // With the 0.6 seconds at the end of `relabel` this makes 2.2, so the first look is over and the
  // next press counts.
  await game.play([{ wait: 1.6 }, { press: 'look1' }]);
  expect(looks()).toMatch(/2$/);
});
