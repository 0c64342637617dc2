import { beforeAll, expect, it } from 'vitest';
import { playTurns } from '../../kit/turns';
import { LevelBase } from '../../shell/levels';
import type { Solution } from '../../shell/solution';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import rows from './levels.json';
import { type Deed as WalkersDeed, walking } from './road';
import { solutions, swim, walk, wayOn } from './solutions';
import { type Deed as SwimmersDeed, swimming } from './swim';

testLevels(rows, solutions);

const swims = (...deeds: SwimmersDeed[]) => playTurns(swimming, deeds, swim);
const walks = (...deeds: WalkersDeed[]) => playTurns(walking, deeds, walk);
const load: WalkersDeed[] = ['take', 'take', 'take', 'take'];
const home: WalkersDeed[] = ['forward', 'forward', 'forward', 'forward', 'forward'];

let game: Player;
beforeAll(async () => {
  game = await startGame();
});

const isStuck = () => game.level.getBelow(LevelBase)?.isStuck;

it.each<[string, string, Solution]>([
  ['a sheep without food', 'Level_KAV_SheepThrough', swims('forward')],
  [
    'a sheep that comes home with its last cabbage',
    'Level_KAV_SheepThrough',
    swims('get', 'get', 'forward', 'forward', 'forward'),
  ],
  ['who brings too little home', 'Level_DU_DaiBaoShi', walks(...load, ...home, 'finish')],
])('%s loses', async (_, prefab, way) => {
  await game.openPrefab(prefab);
  await game.play(way);
  expect(await outcome(game)).toBe('lost');
});

it('tells as soon as too much is spent, and what helps', async () => {
  await game.openPrefab('Level_DU_DaiBaoShi');
  await game.play(walks(...load, 'forward', 'forward', 'forward'));
  expect(isStuck()).toBe(false);
  await game.play([{ press: 'btnForward' }, { wait: 0.4 }]);
  expect(isStuck()).toBe(true);
  expect(await wayOn(game.level)).toEqual([{ press: 'RestartBtn' }]);
});

it.each<[string, Solution]>([
  ['Level_KAV_SheepThrough', swims('get', 'get', 'forward', 'back', 'get')],
  ['Level_DU_DaiBaoShi', walks(...load, 'forward', 'lay', 'back')],
])('shows the way on from where somebody has got to in %s', async (prefab, begun) => {
  await game.openPrefab(prefab);
  await game.play(begun);
  await game.play((await wayOn(game.level)) ?? []);
  expect(await outcome(game)).toBe('won');
});

it('lets nobody pass a post without a gem, who can then still win', async () => {
  await game.openPrefab('Level_DU_DaiBaoShi');
  await game.play([{ press: 'btnForward' }, { wait: 0.4 }, { press: 'btnForward' }]);
  expect(game.find('kvMessageBox').isLive).toBe(true);
  await game.play([{ press: 'btnRetreat' }, { wait: 0.4 }, ...solutions.Level_DU_DaiBaoShi]);
  expect(await outcome(game)).toBe('won');
});
