import { beforeAll, expect, it } from 'vitest';
import { Drawing } from '../stage';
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

it('a thumb that was lifted leaves its line to be traced, until a tip shows a better one', async () => {
  await game.open(0, 96);
  await draw([19, 13, 12, 6, 0]);
  expect(isShown()).toBe(true);
  await game.play([{ press: 'TIpsBtn' }, { wait: 1 }]);
  expect(isShown()).toBe(false);
});
