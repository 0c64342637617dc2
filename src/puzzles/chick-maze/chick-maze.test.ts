import { beforeAll, describe, expect, it } from 'vitest';
import { userService } from '../../framework/userService';
import { pageButtons } from '../../shell/input';
import { MainRoot } from '../../shell/levels';
import type { Direction } from '../../stage';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import rows from './levels.json';
import { cellBeside, passDoors, readMaze } from './maze';
import { solutions } from './solutions';
import { zzsLevelBase } from './zzsLevelBase';
import { zzsMen } from './zzsMen';

testLevels(rows, solutions);

describe('a door', () => {
  const cases: [what: string, maze: string, way: Direction, passes: boolean, bars: Direction][] = [
    ['is pushed open from outside and bars the other side', 'S bl| G', 'right', true, 'down'],
    ['lets nobody out by the side that it bars', 'G Sbl| .', 'left', false, 'left'],
    ['falls shut behind whoever leaves by the open one', 'G Sbl- .', 'left', true, 'left'],
    ['never minds the sides that it does not bar', 'G Sbl| .', 'right', true, 'left'],
  ];
  it.each(cases)('%s', (_what, drawn, way, passes, bars) => {
    const maze = readMaze(drawn);
    expect(passDoors(maze, maze.start, cellBeside(maze, maze.start, way), way)).toBe(passes);
    expect(maze.barred[1]).toBe(bars);
  });
});

describe('the chick', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });
  const press = (...ways: Direction[]) =>
    game.play(ways.flatMap((way) => [{ press: pageButtons[way] }, { wait: 0.35 }]));

  it('has 45 seconds, though it sleeps at first', async () => {
    await game.openPrefab('Level_NES_1');
    await game.steps(44 * 60);
    expect(game.level.need(zzsLevelBase).verdict).toBeUndefined();
    await game.steps(2 * 60);
    expect(await outcome(game)).toBe('lost');
  });

  const resting = {
    draw: [
      { x: 0, y: 0 },
      { x: 2, y: 0 },
    ],
    seconds: 0.4,
  };
  it.each([
    ['drops what is pressed during a step', { press: pageButtons.right }, true],
    ['goes on when the thumb still rests there', { ...resting, in: pageButtons.right }, false],
  ])('%s', async (_what, next, isLeft) => {
    await game.openPrefab('Level_NES_1');
    const x = () => game.level.find('player')?.x ?? 0;
    const start = x();
    await game.play([{ press: pageButtons.left }, next, { wait: 0.7 }]);
    expect(x() < start).toBe(isLeft);
  });

  it('sees the doors as they are, also when it wakes while the mouse looks in at one', async () => {
    const doorsAfter = async (seconds: number) => {
      await game.openPrefab('Level_NES_4');
      await game.steps(seconds * 60);
      await press('up');
      return game.level.getAllBelow(zzsMen).map(({ given }) => Math.round(given.leaf.angle));
    };
    expect(await doorsAfter(2.8)).toEqual(await doorsAfter(0));
  });

  it('is shown the way once it is paid for, until it goes astray', async () => {
    await game.openPrefab('Level_NES_1');
    await press('left');
    // A finger that taps twice pays once.
    userService.setKey(1);
    const keys = userService.getKey();
    const tap = { tap: game.find('TIpsBtn').worldMiddle, in: 'UIRoot' };
    await game.play([tap, { wait: 0.2 }, tap, { wait: 1 }]);
    expect(userService.getKey()).toBe(keys - 1);
    const arrow = () => game.level.find('tipNode');
    expect([arrow()?.active, arrow()?.angle]).toEqual([true, 180]);
    await press('left');
    expect([arrow()?.active, arrow()?.angle]).toEqual([true, -90]);
    // Nobody has seen it yet.
    await press('up');
    expect([arrow()?.active, arrow()?.angle]).toEqual([true, -90]);
    await game.play([{ wait: 0.1 }]);
    await press('up');
    expect([arrow()?.active, game.level.need(zzsLevelBase).isStuck]).toEqual([false, true]);
    MainRoot.GotTips = false;
  });
});
