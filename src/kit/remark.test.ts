import { expect, it } from 'vitest';
import { PAGE, titleEdge } from '../shell/levels';
import { Node, stage } from '../stage';
import { startGame } from '../testing/player';
import { steps } from '../testing/steps';
import { remark } from './remark';
import { freeRoom } from './room';

it('can be read to its end when a large speaker walks to the edge', async () => {
  const speaker = new Node('speaker', { scaleX: 2, scaleY: 2 });
  await stage.showScene(() => new Node('scene', {}, speaker));
  const words = remark(speaker, '门只能往里推！', { x: 0, y: 100 }).find('speech');
  await steps(30);
  for (const x of [0, 340, -340]) {
    speaker.x = x;
    await steps(1);
    const { x: left = 0, width = 0 } = words?.worldBox ?? {};
    expect(width).toBeGreaterThan(100);
    expect(left).toBeGreaterThan(-stage.width / 2);
    expect(left + width).toBeLessThan(stage.width / 2);
    expect(Math.abs(left + width / 2 - x)).toBeLessThan(width);
  }
});

it('stays between the title and the buttons of a low screen', async () => {
  const game = await startGame();
  await game.open(22, 1);
  for (const place of [460, -560]) {
    const words = remark(game.level, '斜着也算相邻！', { x: 0, y: place }).find('speech');
    await game.steps(30);
    const { y = Infinity, height = 0 } = words?.worldBox ?? {};
    expect(y + height).toBeLessThan(titleEdge());
    expect(y).toBeGreaterThan(freeRoom().bottom);
  }
});

it('is gone when a tip covers the level', async () => {
  const game = await startGame();
  await game.open(16, 27);
  await game.steps(60);
  expect(game.said).toHaveLength(1);
  await game.play([{ press: 'TIpsBtn' }, { wait: 1 }]);
  expect([game.isOpen(PAGE.TIPSPAGE), game.said]).toEqual([true, []]);
});
