/*
 * Hands the levels and their solutions to testLevels, then checks two rules: which layouts the
 * strip for three plugs allows, searched without a stage, and that a drag from the cover leaves
 * the neighbouring plug in its hole.
 */
import { expect, it } from 'vitest';
import { plus } from '../../stage';
import { testLevels } from '../../testing/levels';
import { startGame } from '../../testing/player';
import { Level_JOT_CDItemTou } from './Level_JOT_CDItemTou';
import { SIDE } from './Level_JOT_ChongDian';
import rows from './levels.json';
import { solutions } from './solutions';
import { areInTheWay, type Plugged, type Side, type Strip, strips } from './strip';

testLevels(rows, solutions);

it('three plugs fit only with the wide ones at the ends, turned outwards', () => {
  const strip: Strip = strips.Level_JOT_ChongDian_1;
  const sides: Side[] = ['left', 'right'];
  const found: string[] = [];
  // Lays the plugs in the order of strip.plugs and goes deeper only while nothing is in the way.
  // Two plugs in one hole are always in each other's way, so that needs no check.
  const lay = (laid: Plugged[]): void => {
    if (laid.length === strip.plugs.length) {
      found.push(laid.map(({ kind, hole, pins }) => (kind.wide ? `${hole} ${pins}` : hole)).join());
      return;
    }
    const kind = strip.plugs[laid.length];
    for (const hole of strip.holes.keys())
      for (const pins of kind.wide ? sides : sides.slice(1)) {
        const plug = { kind, hole, pins };
        if (!laid.some((other) => areInTheWay(strip, plug, other))) lay([...laid, plug]);
      }
  };
  lay([]);
  expect(found).toEqual(['0 right,1,2 left', '2 left,1,0 right']);
});

it('who pulls at the cover leaves the plug beside it alone', async () => {
  const game = await startGame();
  await game.openPrefab('Level_JOT_ChongDian_2');
  // These two moves are one put, which leaves the blue plug in hole 0.
  await game.play(solutions.Level_JOT_ChongDian_2.slice(0, 2));
  const draw = [0, -130].map((y) => plus(SIDE, { x: 0, y }));
  await game.play([{ draw, in: 'strip' }]);
  expect(game.find('bluetou').need(Level_JOT_CDItemTou).hole).toBe(0);
});
