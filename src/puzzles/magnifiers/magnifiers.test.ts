import { expect, it } from 'vitest';
import { PAGE } from '../../shell/levels';
import { testLevels } from '../../testing/levels';
import { startGame } from '../../testing/player';
import { crumbs, spotsIn, stripes, twinsIn } from './fields';
import rows from './levels.json';
import { solutions } from './solutions';

testLevels(rows, solutions);

it('has one pair of one colour on each field', () => {
  expect([twinsIn(crumbs), twinsIn(stripes)].map(({ length }) => length)).toEqual([2, 2]);
});

it('tells of no crumb what it is before the lens shows it', async () => {
  const game = await startGame();
  await game.openPrefab('level_9');
  for (const { x, y } of crumbs.crumbs) {
    await game.play([{ tap: { x, y }, in: 'field' }, { wait: 0.3 }]);
    expect(game.said).toEqual(['太小了，看不清！']);
  }
});

it('picks nothing by a drag, however short, and loses with two colours', async () => {
  const game = await startGame();
  await game.openPrefab('level_9');
  const [one, other] = spotsIn(crumbs).map(({ x, y }) => ({ x, y }));
  const aside = { x: one.x + 20, y: one.y };
  await game.play([
    { draw: [one, aside, one], in: 'field', seconds: 0.2 },
    { tap: other, in: 'field' },
    { wait: 3 },
  ]);
  expect(game.isOpen(PAGE.LOSEPAGE)).toBe(false);
  await game.play([{ tap: one, in: 'field' }]);
  await game.until(() => game.isOpen(PAGE.LOSEPAGE), 5);
});
