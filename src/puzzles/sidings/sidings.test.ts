import { beforeAll, expect, it } from 'vitest';
import { testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { Level_FruitPlace } from './Level_FruitPlace';
import rows from './levels.json';
import { solutions } from './solutions';
import { yards } from './yards';

testLevels(rows, solutions);

let game: Player;
beforeAll(async () => {
  game = await startGame();
});

const { places } = yards.Level_REM_FruitPlace;

it.each<[string, number[], string]>([
  ['follows a finger round a corner', [2, 1, 0, 10], '...a.mm.gga.'],
  ['goes no further than to who stands in the way', [2, 0, 4, 5], '...aamm.gg..'],
  ['stays when the finger only passes an empty place', [0, 10], '..aa.mm.gg..'],
])('somebody %s', async (_, way, crowd) => {
  await game.openPrefab('Level_REM_FruitPlace');
  await game.play([{ draw: way.map((place) => places[place]), in: 'field' }, { wait: 1 }]);
  expect(game.level.need(Level_FruitPlace).now).toBe(crowd);
});

it('leads the next one while somebody still walks', async () => {
  await game.openPrefab('Level_REM_FruitPlace');
  const ways = [
    [2, 1, 0, 10],
    [5, 4, 0, 1],
  ];
  await game.play([
    ...ways.map((way) => ({ draw: way.map((place) => places[place]), in: 'field', seconds: 0.1 })),
    { wait: 1.5 },
  ]);
  expect(game.level.need(Level_FruitPlace).now).toBe('.m.a..m.gga.');
});

it('sends who was tapped to the place that is tapped next', async () => {
  await game.openPrefab('Level_REM_FruitPlace');
  const tap = (place: number) => ({ tap: places[place], in: 'field' });
  await game.play([tap(2), { wait: 0.3 }, tap(10), { wait: 1 }, tap(0), { wait: 1 }]);
  expect(game.level.need(Level_FruitPlace).now).toBe('...a.mm.gga.');
});
