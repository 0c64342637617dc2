import { describe, expect, it } from 'vitest';
import { playTurns } from '../../kit/turns';
import { PAGE } from '../../shell/levels';
import type { Move } from '../../shell/solution';
import { testLevels } from '../../testing/levels';
import { startGame } from '../../testing/player';
import { KAV_ChangeColor } from './KAV_ChangeColor';
import { Level_REM_ColorComplex } from './Level_REM_ColorComplex';
import rows from './levels.json';
import { type Dab, MapColouring, type Paint, regionAt } from './map';
import { pictures } from './pictures';
import { Painting } from './rules';
import { dab, solutions } from './solutions';

testLevels(rows, solutions);

it.each([
  ['Level_KAV_ChangeColor', [0, 1, 6, 3, 4, 2]],
  ['Level_KAV_ChangeColor1', [2, 4, 3, 0, 5, 1]],
  ['Level_KAV_ChangeColor2', [0, 6, 3, 5, 0, 5]],
  ['Level_KAV_ChangeColor3', [7, 1, 6, 3, 0, 4, 2, 5]],
] as const)('%s can be painted as its tip says', (name, lines) => {
  const rules = new Painting(pictures[name]);
  const painted = lines.reduce((cells, line) => rules.after(cells, line), rules.start);
  expect(rules.verdict(painted)).toBe('won');
});

it('can no longer be won once paint is where none belongs', async () => {
  const game = await startGame();
  await game.openPrefab('Level_KAV_ChangeColor2');
  await game.play([{ press: 'brush0' }, { wait: 1 }]);
  const stuck = () => game.level.getBelow(KAV_ChangeColor)?.isStuck;
  expect(stuck()).toBe(false);
  await game.play([{ press: 'brush1' }, { wait: 1 }]);
  expect(stuck()).toBe(true);
});

it('no longer tells what is missing once the picture is painted', async () => {
  const game = await startGame();
  await game.openPrefab('Level_KAV_ChangeColor');
  const speaks = () => game.level.find('remark') !== undefined;
  const heard: boolean[] = [];
  for (const line of [0, 1, 6, 3, 4, 2]) {
    await game.play([{ press: `brush${line}` }, { wait: 0.7 }]);
    heard.push(speaks());
  }
  expect(heard.slice(-2)).toEqual([true, false]);
});

describe('the map', () => {
  const rules = new MapColouring();

  it.each([
    ['RYRYO', 'won'],
    ['RYRYR', 'lost'],
    ['RR...', 'lost'],
    // A bare region before them: they may be painted over.
    ['.RR..', undefined],
    ['RYR.O', undefined],
  ])('%s is %s', (regions, verdict) => {
    expect(rules.verdict({ regions, isMixed: true })).toBe(verdict);
  });

  it('gives paint to the region under it, not to the one whose middle is nearest', () => {
    expect([regionAt({ x: -120, y: 10 }), regionAt({ x: 100, y: 100 })]).toEqual([0, 4]);
    expect(regionAt({ x: 400, y: 0 })).toBeUndefined();
  });

  it('takes a paint that was tapped to each region that is tapped then', async () => {
    const game = await startGame();
    await game.openPrefab('Level_REM_ColorComplex');
    const tap = (name: string): Move[] => [{ press: name }, { wait: 0.6 }];
    await game.play(['paintR', 'region0', 'region2', 'paintY', 'region1'].flatMap(tap));
    expect(game.level.need(Level_REM_ColorComplex).now.regions).toBe('RYR..');
  });

  it('is lost with the last region when the paints were never mixed', async () => {
    const game = await startGame();
    await game.openPrefab('Level_REM_ColorComplex');
    const turns = [...'RYRYR'].map((paint, i): Dab => [paint as Paint, i]);
    await game.play(playTurns(rules, turns, dab));
    await game.until(() => game.isOpen(PAGE.LOSEPAGE), 4);
  });
});
