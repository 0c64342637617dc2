import { beforeAll, describe, expect, it } from 'vitest';
import { LevelBase } from '../../shell/levels';
import type { Move } from '../../shell/solution';
import { Label, stage } from '../../stage';
import { reportPointers } from '../../stage/touch';
import { testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { Level_DU_7 } from './Level_DU_7';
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

  it('find the doll on its table, however high one finger had lifted it', async () => {
    await game.openPrefab('Level_REM_6');
    const { y } = game.find('Matrioska');
    const lift = [0, 200].map((y) => ({ x: 0, y }));
    await game.play([{ draw: lift }, { wait: 0.5 }]);
    expect(game.find('Matrioska').y).toBe(y);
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

  it('leave half of the will when only one goes', async () => {
    await game.openPrefab('Level_DU_7');
    const middle = { x: stage.width / 2, y: stage.height / 2 };
    reportPointers({ pointer: 1, phase: 'down', ...middle });
    await game.steps(6);
    reportPointers({ pointer: 2, phase: 'down', ...middle });
    await game.steps(6);
    const wills: (string | undefined)[] = [];
    for (const pointer of [2, 1]) {
      reportPointers({ pointer, phase: 'up', ...middle });
      await game.steps(90);
      wills.push(game.level.need(Level_DU_7).given.percent.need(Label).text);
    }
    expect(wills).toEqual(['念力 50%', '念力 0%']);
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
