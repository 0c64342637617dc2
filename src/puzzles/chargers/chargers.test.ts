import { expect, it } from 'vitest';
import { testLevels } from '../../testing/levels';
import rows from './levels.json';
import { solutions } from './solutions';
import { areInTheWay, type Plugged, type Side, type Strip, strips } from './strip';

testLevels(rows, solutions);

it('three plugs fit only with the wide ones at the ends, turned outwards', () => {
  const strip: Strip = strips.Level_JOT_ChongDian_1;
  const sides: Side[] = ['left', 'right'];
  const found: string[] = [];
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
