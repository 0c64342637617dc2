import { expect, it } from 'vitest';
import { LevelBase } from '../../shell/levels';
import type { Move } from '../../shell/solution';
import { testLevels } from '../../testing/levels';
import { startGame } from '../../testing/player';
import rows from './levels.json';
import { Note } from './Note';
import { foldAt, solutions } from './solutions';

testLevels(rows, solutions);

it('folds by two quick taps or a pinch, and not by two slow ones', async () => {
  const game = await startGame();
  await game.openPrefab('Level_SmallGoal');
  const sum = () =>
    game.level
      .getAllBelow(Note)
      .map(({ digit }) => digit)
      .join('');
  const [tap] = foldAt(2);
  await game.play([tap, { wait: 0.6 }, tap, { wait: 0.6 }]);
  expect(sum()).toBe('111111111');
  const side = (way: number) => [60, 20].map((x) => ({ x: way * x, y: 30 }));
  const pinch: Move = { fingers: [side(-1), side(1)], in: 'MoneyNode' };
  await game.play([...foldAt(0), pinch, { wait: 0.5 }]);
  expect(sum()).toBe('011101111');
});

it('is a number wherever the notes lie in a close and even row, the first of them flat', async () => {
  const game = await startGame();
  await game.openPrefab('Level_SmallGoal');
  const notes = game.level.getAllBelow(Note);
  const isWon = async (gap: number, drop: number, flat = 0) => {
    for (const [i, note] of notes.entries()) {
      note.fold(i !== flat);
      Object.assign(note.node, { x: (i - 4) * gap, y: i === 8 ? 200 - drop : 200 });
    }
    // Whoever touches the table has it looked at.
    await game.play([{ tap: { x: 0, y: -100 }, in: 'MoneyNode' }, { wait: 3 }]);
    return game.level.getBelow(LevelBase)?.won;
  };
  const spoilt = [await isWon(69, 0), await isWon(121, 0), await isWon(80, 21)];
  expect([...spoilt, await isWon(80, 0, 1)]).toEqual([false, false, false, false]);
  expect(await isWon(70, 20)).toBe(true);
});
