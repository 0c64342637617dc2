/*
 * Wins ten levels and leaves each by one of four buttons before the result page opens; the win
 * must still count and no key may be spent.
 */
import { beforeAll, describe, expect, it } from 'vitest';
import { fetchSolution } from '../../bundles';
import { userService } from '../../framework/userService';
import { type Player, startGame } from '../../testing/player';
import { MainRoot, PAGE } from '.';

/**
 * Shared by all cases, so progress and keys carry over from one to the next.
 */
let game: Player;
beforeAll(async () => {
  game = await startGame();
});

/** Of ten families; most act out their happy ending for a while. */
const levels = [
  'Level_PIM_Crow',
  'Level_PIM_Bridge',
  'Level_NES_1',
  'level_2',
  'level_cutMeat_1',
  'level_gongzhu_1',
  'Level_PIM_NewConenectLine1',
  'Level_KAV_ThroughRiver1',
  'Level_JOT_ChongDian_1',
  'Level_PIM_Maze',
];

describe.each(levels)('the win of %s', (name) => {
  it.each(['BtnExit', 'RestartBtn', 'TIpsBtn', 'SkipBtn'])('is kept after %s', async (button) => {
    const { LevelSystem } = MainRoot;
    const { mode, level } = LevelSystem.FindLevel(name) ?? expect.fail(name);
    const entry = LevelSystem.GetSignleLevelInfo(mode, level);
    const solution = entry && (await fetchSolution(entry));
    userService.setKey(9);
    await game.open(mode, level);
    // Read once the level is open, so that only what the button costs can make a difference.
    const keys = userService.getKey();
    await game.play(solution ?? []);
    await game.steps(18);
    expect(game.isOpen(PAGE.WINPAGE)).toBe(false);
    await game.press(button);
    // Fourteen seconds at 60 steps each, time for a long happy ending to finish.
    await game.steps(60 * 14);
    expect([LevelSystem.GetCurrLevel(mode), userService.getKey()]).toEqual([
      LevelSystem.GetNextLevel(mode, level),
      keys,
    ]);
  });
});
