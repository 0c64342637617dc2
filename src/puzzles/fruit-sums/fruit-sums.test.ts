import { beforeAll, describe, expect, it, vi } from 'vitest';
import { miniGameService } from '../../framework/miniGameService';
import { userService } from '../../framework/userService';
import { GAME_MODE, PAGE } from '../../shell/levels';
import { stage } from '../../stage';
import { testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import rows from './levels.json';
import { answerOf, reckon, slipsBehind } from './slips';
import { enter, solutions } from './solutions';
import { sums } from './sums';

testLevels(rows, solutions);

it('has rows that are true, and tips that end with the answer', () => {
  sums.forEach((sum, i) => {
    for (const row of sum.rows.slice(0, -1)) {
      const [left, right] = row.split(' = ').map((side) => reckon(side.split(' '), sum));
      expect(left, row).toBe(right);
    }
    expect(rows[0].levels[`${i + 1}` as '1'].tips).toMatch(new RegExp(`\\n=${answerOf(sum)}$`));
  });
});

it.each<[string, number, number, string[]]>([
  ['either of two twins', 1, 15, ['coconut-half', 'bananas-3']],
  ['both twins together', 1, 16, ['coconut-half', 'bananas-3']],
  ['the × that comes first', 8, 16, ['×']],
  ['a twin before a ×', 8, 13, ['bananas-3']],
  ['the ÷ that comes first', 5, 5, ['÷']],
  ['the bare stalk', 9, 10, ['grapes-11']],
  [
    'all that the row invites, where nothing explains the number',
    8,
    99,
    ['bananas-3', 'melon-half', '×'],
  ],
])('finds %s behind a wrong number', (_, level, answer, seen) => {
  const slips = slipsBehind(sums[level - 1], answer);
  expect(slips.map(({ seen: [token] }) => token.text)).toEqual(seen);
});

describe('a wrong number', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame({ hintEvent: 'true' });
  });

  it('loses, and a right one afterwards brings nothing', async () => {
    await game.open(GAME_MODE.IQ_COMPUTE, 1);
    await game.steps(30);
    expect([game.isOpen(PAGE.TIPSPAGE), stage.storage.get('hintEvent')]).toEqual([true, 'false']);
    await game.press('Close');
    await game.steps(30);
    await game.play([...enter(15), { press: 'onesMinus' }, { press: 'confirm' }]);
    expect(stage.canvas.find('confetti')).toBeUndefined();
    await game.until(() => game.isOpen(PAGE.LOSEPAGE), 5);
    expect(game.faults).toEqual([]);
  });

  it('comes into a recording that is long enough for all the reckoning', async () => {
    const record = vi.spyOn(miniGameService.getAppApiInstance(), 'gameRecordStart');
    await game.open(GAME_MODE.IQ_COMPUTE, 3);
    await game.steps(2);
    expect(record.mock.calls).toEqual([[{ duration: 600 }]]);
  });

  it('offers unlimited power over a little to those who can not pay for a new try', async () => {
    await game.open(GAME_MODE.IQ_COMPUTE, 2);
    userService.setPower(0);
    await game.press('RestartBtn');
    await game.steps(30);
    expect(stage.overlay.children.map(({ name }) => name)).toEqual([
      PAGE.INGAMEPAGE,
      'addUserProp',
      'infinitypower',
    ]);
  });
});
