import { beforeAll, describe, expect, it } from 'vitest';
import { distance, stage } from '../../stage';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { fish } from './fish';
import { fishChaTouch } from './fishChaTouch';
import rows from './levels.json';
import { pulls, solutions } from './solutions';

testLevels(rows, solutions, { forgiving: true });

describe('a contraption', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });

  it.each([
    ['a cat catches the mouse', 'level_cat_1', 'gate floor gate2 shelf'],
    ['the mouse falls into a trap', 'level_cat_2', 'gate 2 floor'],
    ['the bomb meets the mouse', 'level_cat_4', 'gate2'],
    ['the fish lies on dry land for too long', 'level_fish_1', 'floor'],
    ['all pins are out and everything rests', 'level_cat_4', 'shelf floor gate 3 gate2'],
  ])('is lost when %s', async (_, level, order) => {
    await game.openPrefab(level);
    await game.play(pulls(order));
    expect(await outcome(game)).toBe('lost');
  });

  it('keeps to its first outcome', async () => {
    await game.openPrefab('level_cat_1');
    stage.bus.emit(fish.FISH_WIN, { x: 0, y: 0 });
    stage.bus.emit(fish.FISH_LOSE, { x: 0, y: 0 });
    expect(await outcome(game)).toBe('won');
  });

  // The pin stands upright, its ring above.
  it.each([
    ['up', { x: 0, y: 100 }, 100, false],
    ['down', { x: 0, y: -100 }, -100, false],
    ['across', { x: 100, y: 0 }, 100, false],
    ['slantwise', { x: 60, y: -80 }, -100, false],
    ['nearly far enough', { x: 0, y: 114 }, 114, false],
    ['far enough', { x: 0, y: 116 }, 116, true],
  ])('has pins that slide along their own axis only: %s', async (_, way, slid, isOut) => {
    await game.openPrefab('level_cat_3');
    const pin = game.find('bar').need(fishChaTouch);
    const { node } = pin;
    const from = node.position;
    await game.play([{ draw: [from, { x: from.x + way.x, y: from.y + way.y }] }]);
    expect(distance(node.position, { x: from.x, y: from.y + slid })).toBeLessThan(0.01);
    expect(pin.isOut).toBe(isOut);
  });
});
