import { beforeAll, beforeEach, expect, it } from 'vitest';
import { loseTouches } from '../../stage/touch';
import { testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { Hannota, PEG_DISTANCE } from './Hannota';
import rows from './levels.json';
import { solutions } from './solutions';

testLevels(rows, solutions);

let game: Player;
beforeAll(async () => {
  game = await startGame();
});
beforeEach(async () => {
  await game.openPrefab('level_hannota');
});

/** Drags a disc sideways by that many pegs, and lets it come to rest. */
const carry = (disc: number, pegs: number) =>
  game.play([
    {
      draw: [
        { x: 0, y: 0 },
        { x: pegs * PEG_DISTANCE, y: 0 },
      ],
      in: `disc${disc}`,
    },
    { wait: 0.3 },
  ]);

const standing = () =>
  ['A', 'B', 'C'].map((peg) =>
    game
      .find(peg)
      .children.map((disc) => disc.name.slice(-1))
      .join(''),
  );

const areAtRest = () =>
  ['A', 'B', 'C'].every((peg) =>
    game.find(peg).children.every(({ x, y, height }, slot) => x === 0 && y === slot * height),
  );

it('keeps larger discs off smaller ones, and what lies below others where it is', async () => {
  await carry(2, 1);
  await carry(1, 1);
  await carry(2, 1);
  expect(standing()).toEqual(['32', '1', '']);
  await carry(2, 2);
  await carry(1, 1);
  expect(standing()).toEqual(['3', '', '21']);
  expect(areAtRest()).toBe(true);
});

it('sets a disc down whose finger is lost', async () => {
  const drag = carry(1, 1);
  await game.steps(4);
  expect(areAtRest()).toBe(false);
  loseTouches();
  await drag;
  expect(areAtRest()).toBe(true);
});

it('shows the way from any position, which does not win', async () => {
  await carry(1, 1);
  await game.play([{ press: 'autoPlay' }, { wait: 0.28 }]);
  expect([standing()[0], areAtRest()]).toEqual(['321', true]);
  await game.play([{ wait: 3 }, { press: 'autoPlay' }]);
  await carry(3, 1);
  await game.until(() => standing()[2] === '321', 14);
  await game.play([{ wait: 2 }]);
  expect([standing()[2], areAtRest()]).toEqual(['321', true]);
  expect(game.level.getBelow(Hannota)?.hadEnd).toBe(false);
  await carry(1, -2);
  expect(standing()).toEqual(['1', '', '32']);
});
