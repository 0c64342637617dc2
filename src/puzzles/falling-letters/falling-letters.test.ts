import { beforeAll, expect, it } from 'vitest';
import { GAME_MODE } from '../../framework/modes';
import { Node, stage } from '../../stage';
import { letFall } from '../../testing/fall';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { boards, obstacles } from './boards';
import { charactersMode } from './charactersMode';
import { word } from './letter';
import rows from './levels.json';
import { lineUp } from './lineUp';
import { solutions, typed } from './solutions';

testLevels(rows, solutions);

let game: Player;
beforeAll(async () => {
  game = await startGame();
});

it.each([
  ['touched one after the other', 'q..q', 1],
  ['one target is left', 'ss', 1],
  ['only blanks', '...', 1],
  ['what won before falls into the bath', 'q..l', 2],
])('loses when %s', async (_, entry, place) => {
  await game.open(GAME_MODE.MAGICAL_CHARACTER, place);
  await game.play(typed(entry));
  expect(await outcome(game)).toBe('lost');
});

it.each([
  ['lies', 'i....i', '我躺平了，够不着！'],
  ['is small', 'mm', '我太矮了，够不着！'],
])('who %s below a star says why he has missed it', async (_, entry, words) => {
  await game.openPrefab('level_character_2');
  await game.play(typed(entry));
  await game.until(() => game.said.length > 0, 9);
  expect(game.said).toEqual([words]);
});

it('after a miss "重来" alone begins anew', async () => {
  await game.open(GAME_MODE.MAGICAL_CHARACTER, 1);
  await game.play(typed('ss'));
  await game.until(() => game.find('Canvas').need(charactersMode).isStuck, 9);
  const letters = () => stage.canvas.getAllBelow(word).map(({ given }) => given.WordString);
  await game.play([{ press: 'delete' }, { press: 'q' }, { wait: 0.5 }]);
  expect(letters()).toEqual(['s', 's']);
  await game.play([{ press: 'RestartBtn' }, { wait: 0.3 }]);
  expect([letters(), stage.overlay.child('kvMessageBox')]).toEqual([[], undefined]);
  await game.play(typed('q..l'));
  expect(await outcome(game)).toBe('won');
});

it('shows which letters there is still room for', async () => {
  await game.openPrefab('level_character_2');
  const tall = { press: 'k' };
  const keys = ['y', 'k', 'm', 'i', 'f', 'kg'];
  const bright = () => keys.filter((key) => game.find(key).opacity === 255).join();
  await game.play([tall, tall]);
  expect(bright()).toBe('y,k,i,f,kg');
  await game.play([{ press: 'i' }]);
  expect(bright()).toBe('i,f,kg');
  await game.play([tall, { press: 'delete' }]);
  expect(bright()).toBe('y,k,i,f,kg');
});

it('a crate bursts below the first letter, and what is wrapped in a bubble rises for good', () => {
  const crates: [number, number][] = [[0, 0]];
  const basins: [number, number][] = [[0, -200]];
  const scene = new Node(
    'scene',
    {},
    ...obstacles({ targets: [], crates, basins }),
    ...lineUp(boards.level_character_2, '..k'),
  );
  const met = letFall(() => scene, 5);
  expect([...new Set(met.map(({ other }) => other.name))]).toEqual(['crate', 'basin']);
  expect(scene.find('crate')?.active).toBe(false);
  expect(scene.getBelow(word)?.node.worldPosition.y).toBeGreaterThan(500);
});
