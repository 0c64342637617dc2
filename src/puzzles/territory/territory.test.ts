import { beforeAll, describe, expect, it } from 'vitest';
import { rowsOf } from '../../bundles/rows';
import { ProgressBar } from '../../framework/parts';
import { actor } from '../../kit/actors';
import { boxAround, cornersOf, type Point } from '../../stage';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { Land } from './Land';
import levels from './levels.json';
import { solutions } from './solutions';
import { TerritoryLevel } from './TerritoryLevel';
import { Thief } from './Thief';

// The moment has gone by.
testLevels(levels, solutions, { forgiving: true, lostTry: ['level_cut_10'] });

describe('on fenced land', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });

  const territory = () => game.level.need(TerritoryLevel);

  it('nobody begins so near to the fence that the first cut lets him go', async () => {
    const strays: string[] = [];
    for (const { mode, place, name } of rowsOf(levels)) {
      await game.open(mode, place);
      const { land, thieves } = territory();
      if (!thieves.every(({ node }) => land.keeps(node.position))) strays.push(`${name}`);
    }
    expect(strays).toEqual([]);
  });

  /** Puts the thieves there, who run on at once, and cuts from left to right. */
  async function cutAt(height: number, ...thieves: Point[]): Promise<void> {
    territory().thieves.forEach(({ node }, i) => {
      node.position = thieves[i];
    });
    const draw = [-310, 310].map((x) => ({ x, y: height }));
    await game.play([{ draw, seconds: 0 }]);
  }

  it('a cut gives back what nobody is on', async () => {
    await game.open(18, 56);
    const whole = territory().land;
    await cutAt(0, { x: 100, y: -200 }, { x: 0, y: -200 });
    const { land, hadEnd } = territory();
    expect(hadEnd).toBe(false);
    const { y, height } = boxAround(land.outline);
    expect(y + height).toBeCloseTo(0);
    const { fill, room } = game.find('areaProgressBar').need(ProgressBar).given;
    expect(fill.width / room).toBeCloseTo(land.area / whole.area);
  });

  it('a stroke that ends on the land cuts nothing, and somebody says why', async () => {
    await game.open(18, 56);
    const whole = territory().land;
    await game.play([{ draw: [-310, 0].map((x) => ({ x, y: 0 })) }]);
    expect(territory().land).toBe(whole);
    expect(game.find('remark').isValid).toBe(true);
  });

  it.each([
    ['between two mice', { x: 100, y: 120 }],
    ['right beside a mouse', { x: 100, y: -8 }],
  ])('a cut %s lets one of them go', async (_where, other) => {
    await game.open(18, 56);
    await cutAt(0, { x: 0, y: -200 }, other);
    expect(await outcome(game)).toBe('lost');
  });
});

it('whoever has no room to run stands still', () => {
  const thief = actor('thief').add(Thief);
  thief.position = { x: 0, y: 0 };
  const land = new Land(cornersOf({ x: -10, y: -10, width: 20, height: 20 }));
  thief.need(Thief).roam(land, 2, 10, 1 / 60);
  expect(thief.position).toEqual({ x: 0, y: 0 });
});
