import { beforeAll, describe, expect, it } from 'vitest';
import { testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { KAV_Octopus } from './KAV_Octopus';
import rows from './levels.json';
import { BANK } from './places';
import { solutions } from './solutions';

testLevels(rows, solutions, { forgiving: true });

describe('a sheep on the octopus bridge', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });

  const cross = { press: 'btn_Yellow' };
  const turn = { press: 'Click' };
  /** Opens the level, and waits until the octopus has been resting for so long. */
  const open = async (rest: number) => {
    await game.open(100, 71);
    await game.play([{ wait: 9 - 10 / 60 + rest }]);
  };
  const isOver = () => game.level.getBelow(KAV_Octopus)?.hadEnd;
  const sheep = () => game.find('People');

  it('is thrown back when it walks on, and may try again', async () => {
    await open(0.1);
    await game.play([cross, { wait: 6.5 }]);
    expect([sheep().x, isOver()]).toEqual([-BANK, false]);
    await game.play([cross, { wait: 1 }]);
    expect(sheep().x).toBeGreaterThan(-BANK);
  });

  it("can't be turned in the air, but in its next crossing", async () => {
    await open(0.1);
    await game.play([cross, { wait: 4.5 }]);
    expect(sheep().x).toBeLessThan(60);
    await game.play([{ tap: { x: sheep().x, y: 120 } }, { wait: 1.5 }]);
    expect([sheep().x, sheep().scaleX, isOver()]).toEqual([-BANK, 1, false]);
    await game.play([{ wait: 1.4 }, cross, { wait: 3 }, turn, { wait: 3 }]);
    expect([sheep().x, isOver()]).toEqual([BANK, true]);
  });
});
