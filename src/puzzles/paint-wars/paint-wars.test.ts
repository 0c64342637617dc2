import { beforeAll, describe, expect, it } from 'vitest';
import { findWin } from '../../kit/turns';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { maps } from './lands';
import rows from './levels.json';
import { solutions, touchesOn } from './solutions';
import { rulesOf, type War } from './war';

testLevels(rows, solutions);

describe.each([
  ['Level_JOT_Discolour1', maps.Level_JOT_Discolour1, true],
  ['Level_JOT_Discolour2', maps.Level_JOT_Discolour2, false],
])('%s', (_, map, canWinAlone) => {
  const rules = rulesOf(map);

  it('leaves both colours after any first shot, so that a second one can follow', () => {
    for (const shot of rules.turns(rules.start))
      expect(new Set(rules.after(rules.start, shot).greens).size).toBe(2);
  });

  it(`can${canWinAlone ? '' : ' not'} be won by wolves alone`, () => {
    const byWolves = ({ greens, ...war }: War) =>
      [...rules.turns({ greens, ...war })].filter(([from]) => !greens[from]);
    expect(findWin({ ...rules, turns: byWolves }) !== null).toBe(canWinAlone);
  });
});

describe('the wolves', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });

  it('lose on the second map when they shoot first, and hear then who else can', async () => {
    const touches = touchesOn(maps.Level_JOT_Discolour2);
    const { start } = rulesOf(maps.Level_JOT_Discolour2);
    await game.openPrefab('Level_JOT_Discolour2');
    await game.play([{ wait: 1 }]);
    expect(game.said).toEqual([]);
    await game.play([...touches([0, 1], start), { wait: 0.5 }]);
    expect(game.said).toEqual(['我也会射哦！']);
    await game.play(touches([0, 3], start));
    expect(await outcome(game)).toBe('lost');
  });
});
