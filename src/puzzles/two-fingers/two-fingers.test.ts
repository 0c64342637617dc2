import { beforeAll, describe, expect, it } from 'vitest';
import { LevelBase } from '../../shell/levels';
import type { Move } from '../../shell/solution';
import { testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import levels from './levels.json';
import { solutions } from './solutions';

testLevels(levels, solutions);

describe('two fingers', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });
  const lines = (...ways: [x: number, y: number][][]): Move => ({
    fingers: ways.map((way) => way.map(([x, y]) => ({ x, y }))),
    seconds: 0.4,
  });

  it('open the doll whichever came first, but only one above the other', async () => {
    const isOpen = () => game.find('MatrioskaUp').y > 100;
    await game.openPrefab('Level_REM_6');
    const sideways: [number, number][][] = [
      [
        [-30, 0],
        [-340, 0],
      ],
      [
        [30, 0],
        [340, 0],
      ],
    ];
    await game.play([lines(...sideways), { wait: 0.5 }]);
    expect(isOpen()).toBe(false);
    const lowerFirst: [number, number][][] = [
      [
        [0, -60],
        [0, -220],
      ],
      [
        [0, 60],
        [0, 220],
      ],
    ];
    await game.play([lines(...lowerFirst), { wait: 0.5 }]);
    expect(isOpen()).toBe(true);
  });

  it('are needed: a small target is never hit', async () => {
    await game.openPrefab('Level_PIM_1');
    const shoot = solutions.Level_PIM_1[2];
    await game.play([shoot, { wait: 2 }, shoot, { wait: 2 }]);
    expect(game.level.getBelow(LevelBase)?.hadEnd).toBe(false);
  });

  it('bend the spoon, and it may then be carried away', async () => {
    await game.openPrefab('Level_DU_7');
    const away: Move = {
      draw: [
        { x: 0, y: 0 },
        { x: 400, y: 80 },
      ],
      in: 'zigzagSpoon',
    };
    await game.play([...solutions.Level_DU_7.slice(0, 2), away]);
    expect(game.level.getBelow(LevelBase)?.hadEnd).toBe(true);
  });
});
