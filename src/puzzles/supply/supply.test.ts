import { beforeAll, describe, expect, it } from 'vitest';
import { LevelBase } from '../../shell/levels';
import type { Solution } from '../../shell/solution';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import rows from './levels.json';
import { solutions, swim, walk } from './solutions';

testLevels(rows, solutions);

describe('is lost by', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });
  it.each<[string, string, Solution]>([
    ['a sheep without food', 'Level_KAV_SheepThrough', swim('F')],
    ['a sheep that comes home with its last cabbage', 'Level_KAV_SheepThrough', swim('ttFFF')],
    ['who brings too little home', 'Level_DU_DaiBaoShi', walk('ssss FFFFF e')],
  ])('%s', async (_, prefab, way) => {
    await game.openPrefab(prefab);
    await game.play(way);
    expect(await outcome(game)).toBe('lost');
  });

  it('three tolls from one load, which is plain at once', async () => {
    await game.openPrefab('Level_DU_DaiBaoShi');
    await game.play(walk('ssss FFF'));
    expect(game.level.getBelow(LevelBase)?.isStuck).toBe(false);
    await game.play(walk('F'));
    expect(game.level.getBelow(LevelBase)?.isStuck).toBe(true);
  });

  it('nobody who only tries to pass a post without a gem', async () => {
    await game.openPrefab('Level_DU_DaiBaoShi');
    await game.play(walk('FF'));
    expect(game.find('kvMessageBox').isLive).toBe(true);
    await game.play([...walk('B'), ...solutions.Level_DU_DaiBaoShi]);
    expect(await outcome(game)).toBe('won');
  });
});
