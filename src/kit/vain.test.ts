import { beforeAll, expect, it } from 'vitest';
import { Drawing } from '../stage';
import { outcome } from '../testing/levels';
import { type Player, startGame } from '../testing/player';
import { Board } from './board';
import { VainLines } from './vain';

let game: Player;
beforeAll(async () => {
  game = await startGame();
});

const draw = (cells: number[]) => {
  const board = game.level.getBelow(Board);
  return game.play([
    { draw: cells.map((cell) => board?.placeOf(cell) ?? { x: 0, y: 0 }), in: 'moveRoot' },
  ]);
};

const isShown = () =>
  game.level.getAllBelow(VainLines).some(({ node }) => node.need(Drawing).shapes.length > 0);

it('a thumb that was lifted leaves its line to be traced', async () => {
  await game.open(0, 96);
  await draw([19, 13, 12, 6, 0]);
  expect(isShown()).toBe(true);
});

it('who begins anew after a loss sees his line, and the hand that teaches', async () => {
  await game.open(5, 14);
  expect(isShown()).toBe(false);
  await draw([17, 23, 29, 28]);
  expect(await outcome(game)).toBe('lost');
  await game.play([{ wait: 1 }, { press: 'BtnRestart' }, { wait: 1 }]);
  expect(isShown()).toBe(true);
  expect(game.find('guide').isLive).toBe(true);
  // A tip shows a better one.
  await game.play([{ press: 'TIpsBtn' }, { wait: 1 }]);
  expect(isShown()).toBe(false);
});
