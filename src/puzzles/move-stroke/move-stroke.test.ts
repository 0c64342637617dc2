import { beforeAll, describe, expect, it } from 'vitest';
import { userService } from '../../framework/userService';
import { GAME_MODE } from '../../shell/levels';
import { levelRoot, type Solution } from '../../shell/solution';
import { type Point, stage } from '../../stage';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import rows from './levels.json';
import { solutions, wayOn, waysToWin } from './solutions';
import { ziLevel } from './ziLevel';

testLevels(rows, solutions);

describe('a stroke', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });

  const MODE = GAME_MODE.CHANGEONEMODE;
  const [bar, dot, goal, elsewhere]: Point[] = [
    { x: -90, y: 50 },
    { x: 130, y: 167 },
    { x: -26, y: -155 },
    { x: -200, y: -250 },
  ];
  const toAnswer = [dot, goal];
  const ok = { press: 'ok' };

  const more = waysToWin.flatMap((ways, i) =>
    ways.slice(1).map((way) => ({ ...way, level: i + 1 })),
  );
  it.each(more)('also makes $makes in level $level', async ({ level, moves }) => {
    await game.open(MODE, level);
    await game.play(moves);
    expect(await outcome(game)).toBe('won');
    expect(game.faults).toEqual([]);
  });

  it.each<[string, Solution, 'won' | 'lost']>([
    ['loses when none was moved', [ok], 'lost'],
    ['loses in its own place', [{ tap: dot }, ok], 'lost'],
    ['loses elsewhere', [{ draw: [dot, elsewhere] }, ok], 'lost'],
    [
      'goes home as soon as another one is taken',
      [{ draw: toAnswer }, { draw: [bar, elsewhere] }, ok],
      'lost',
    ],
    [
      'is carried alone: a second finger takes none',
      [{ fingers: [toAnswer, [bar, elsewhere]] }, ok],
      'won',
    ],
  ])('%s', async (_, moves, end) => {
    await game.open(MODE, 1);
    await game.play(moves);
    expect(await outcome(game)).toBe(end);
    expect(game.faults).toEqual([]);
  });

  it('may still be shown by a tip when the player begins anew', async () => {
    await game.open(MODE, 1);
    userService.setKey(1);
    await game.press('TIpsBtn');
    await game.until(() => game.level.getBelow(ziLevel) && game.find('way').find('hand'), 1);
    await game.open(MODE, 1);
    await game.steps(30);
    expect(game.faults).toEqual([]);
  });

  it('lies where it belongs once the character is done, and stays there', async () => {
    await game.open(MODE, 1);
    await game.play([{ draw: toAnswer }, ok, { wait: 1 }]);
    const strokes = stage.canvas.getBelow(ziLevel)?.strokes ?? [];
    const places = strokes.map(({ node }) => node.position);
    await game.play([{ draw: [places[0], elsewhere] }]);
    expect(strokes.map(({ node }) => node.position)).toEqual(places);
  });

  it('is led on from where it lies by a tip', async () => {
    await game.open(MODE, 1);
    await game.play([{ draw: [dot, elsewhere] }]);
    await game.play(wayOn(levelRoot()) ?? []);
    expect(await outcome(game)).toBe('won');
  });
});
