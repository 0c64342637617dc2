import { beforeAll, describe, expect, it } from 'vitest';
import { atOnce } from '../../kit/searching';
import { between } from '../../stage';
import { testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { Level_REM_9 } from './Level_REM_9';
import rows from './levels.json';
import { flights, planHunt, type Road, roadsFrom } from './rules';
import { rounds, solutions } from './solutions';
import { placeOf, towns } from './towns';

testLevels(rows, solutions);

const police = towns.Level_REM_Chess;
const cats = towns.Level_REM_Chess2;

it.each(rounds)('leaves the prey no place in the end, wherever it runs', (chase, round) => {
  let { hunter } = chase.from;
  let prey = new Set(flights(chase, chase.from.prey, hunter, true));
  for (const [road, goal] of round) {
    const town = { ...chase, diagonals: [road] };
    expect([...roadsFrom(town, hunter).values()]).toContain(goal);
    hunter = goal;
    prey.delete(goal);
    prey = new Set([...prey].flatMap((place) => flights(town, place, goal)));
  }
  expect([...prey]).toEqual([]);
});

it('lets the mouse run out of reach, never to the left at first, and past the cat only in need', () => {
  expect(flights(cats, 4, 1, true).sort()).toEqual([6, 7]);
  expect(flights(police, 2, 0, true).sort()).toEqual([3, 6]);
  // Both ways out of the corner lie beside the policeman.
  expect(flights({ ...police, diagonals: [[1, 4]] }, 0, 5).sort()).toEqual([1, 4]);
});

it('has a plan that soon catches the mouse from wherever both are', () => {
  const plan = atOnce(planHunt(cats));
  const places = Array.from({ length: cats.columns * cats.rows }, (_, place) => place);
  // The mouse runs anywhere.
  let chance = 1;
  const choice = (of: number) => {
    chance = (chance * 16807) % 2147483647;
    return chance % of;
  };
  const movesFrom = (hunter: number, prey: number): number => {
    for (let [cat, mouse, moves] = [hunter, prey, 1]; moves < 99; moves++) {
      cat = plan(cat, mouse);
      if (cat === mouse) return moves;
      const ways = flights(cats, mouse, cat);
      mouse = ways[choice(ways.length)];
    }
    return Infinity;
  };
  const all = places.flatMap((cat) =>
    places.filter((mouse) => mouse !== cat).map((mouse) => movesFrom(cat, mouse)),
  );
  expect(all.reduce((sum, moves) => sum + moves) / all.length).toBeLessThan(5);
});

describe('the policeman', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });
  const middle = ([a, b]: Road) => between(placeOf(police, a), placeOf(police, b), 0.5);

  it('goes only where a road leads, and keeps his turn', async () => {
    await game.open(0, 4);
    const level = game.level.getBelow(Level_REM_9);
    const tap = async (place: number) => {
      await game.play([{ press: `place ${place}` }, { wait: 0.8 }]);
      return level?.at.hunter;
    };
    // Not before the thief has run.
    expect(await tap(0)).toBe(1);
    await game.play([{ press: 'Bt_Start' }, { wait: 0.8 }]);
    for (const far of [1, 6, 11]) expect(await tap(far)).toBe(1);
    // The loose road leads there at first, then no more; beside all places it comes back.
    const [lies] = police.diagonals;
    await game.play([{ draw: [middle(lies), middle([2, 5])], in: 'GameArea' }, { wait: 0.5 }]);
    expect(await tap(4)).toBe(1);
    await game.play([{ draw: [middle([2, 5]), { x: 0, y: 400 }], in: 'GameArea' }, { wait: 0.5 }]);
    expect(game.find('Road').position).toEqual(middle([2, 5]));
    expect(await tap(0)).toBe(0);
  });
});
