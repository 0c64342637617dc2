import { beforeAll, describe, expect, it } from 'vitest';
import type { Move } from '../../shell/solution';
import { Label, type Point, stage } from '../../stage';
import { testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { jot_icecream } from './jot_icecream';
import { jot_maiCai } from './jot_maiCai';
import levels from './levels.json';
import { solutions } from './solutions';

testLevels(levels, solutions, { forgiving: true });

describe('at the till', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });

  const carry = (what: string, to: Point, from = 'shelf'): Move => {
    const start = game.find(from).child(what)?.worldPosition;
    if (!start) throw new Error(`there is no ${what}`);
    return { draw: [start, to] };
  };
  const toScale = (what: string, from?: string) =>
    carry(what, game.find('plate').worldPosition, from);
  const shown = () => game.find('weight').need(Label).text;

  it('adds prices without a rest, and a little too much is too much', async () => {
    await game.open(0, 110);
    stage.random = () => 0;
    for (let i = 0; i < 3; i++) await game.play([toScale('0_0.1'), { wait: 0.7 }]);
    expect(shown()).toBe('0.3 元');
    await game.play([toScale('4_20.1'), { wait: 0.7 }]);
    expect(game.level.need(jot_maiCai).won).toBe(false);
  });

  it('what is dropped beside the scale flies back to the shelf', async () => {
    await game.open(0, 111);
    stage.random = () => 0.99;
    await game.play([carry('5_100.1', { x: 215, y: 200 }), { wait: 1 }]);
    expect(shown()).toBe('0 元');
    expect(game.find('hand').children).toHaveLength(0);
  });

  it('four times in ten something nibbled at turns up, from the first touch on', async () => {
    await game.open(0, 111);
    const cherries = async (chance: number) => {
      stage.random = () => chance;
      await game.play([toScale('5_100.1'), { wait: 0.7 }]);
    };
    await cherries(0.61);
    expect(shown()).toBe('50 元');
    await cherries(0.59);
    expect(shown()).toBe('150.1 元');
    await game.play([carry('5_100.1', { x: 215, y: -200 }, 'basket'), { wait: 0.7 }]);
    await cherries(0.61);
    expect(game.level.need(jot_maiCai).won).toBe(true);
  });

  it('ice goes back into the layer that is open', async () => {
    await game.open(18, 25);
    const { layers } = game.level.need(jot_icecream).given;
    const before = layers.map(({ children }) => children.length);
    await game.play([toScale('66', 'layer'), { press: 'change' }, { wait: 1 }]);
    await game.play([carry('66', layers[1].worldPosition, 'basket'), { wait: 0.7 }]);
    expect(layers.map(({ children }) => children.length)).toEqual([before[0] - 1, before[1] + 1]);
    expect(shown()).toBe('0 元');
  });
});
