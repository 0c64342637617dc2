/*
 * Checks the match equations in two ways: the bare rules, as the answers that one moved match
 * allows and the digits that some bars come near to, and the scene itself, played by a simulated
 * player. One game is started for the scene's tests, and each of them opens the level it needs.
 * What lies on the cloth is read back as text, so that a test can compare it with an equation.
 */
import { beforeAll, describe, expect, it, vi } from 'vitest';
import { miniGameService } from '../../framework/miniGameService';
import { SceneLevel } from '../../kit/SceneLevel';
import { GAME_MODE, MainRoot, PAGE } from '../../shell/levels';
import { Label, stage } from '../../stage';
import { testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { Cloth } from './Cloth';
import { nearlyDigits, questions, read } from './equations';
import rows from './levels.json';
import { type Slot, slots } from './slots';
import { solutions, stepsFor, wayOn } from './solutions';

testLevels(rows, solutions);

const MODE = GAME_MODE.MATCHEQUATION;
const slotAt = (place: number, bar: number): Slot => {
  const found = slots.find((slot) => slot.place === place && slot.bar === bar);
  if (!found) throw new Error(`no slot ${place}, ${bar}`);
  return found;
};

it('names in its tips what one match makes true; three equations have one more answer', () => {
  // Keyed by level, counted from 1: these answers are true as well, but the tips don't name them.
  const more: Record<number, string> = { 17: '3+3=6', 20: '3+6=9', 30: '9-6=3' };
  questions.forEach((question, i) => {
    const { tips } = rows[0].levels[`${i + 1}` as '1'];
    const told = [...tips.split(','), ...(more[i + 1] ? [more[i + 1]] : [])];
    expect(
      stepsFor(question)
        .map(({ laid }) => read(laid).join(''))
        .sort(),
    ).toEqual(told.sort());
  });
});

// Bars 0, 1, 2, 3 and 5 are a 4 with one match too many and a 9 with one too few, so both are
// meant.
it.each([
  ['a 7 with a hook', [0, 1, 2, 5], ['7']],
  ['a 6 without its top', [1, 3, 4, 5, 6], ['6']],
  ['a 9 without its foot', [0, 1, 2, 3, 5], ['4', '9']],
])('knows what %s was meant to be', (_, bars, meant) => {
  expect(nearlyDigits(bars)).toEqual(meant);
});

describe('the matches', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });

  const cloth = () => stage.canvas.getBelow(Cloth) as Cloth;
  const shown = () =>
    read(cloth().laid)
      .map((character) => character ?? '?')
      .join('');
  const at = ({ x, y }: { x: number; y: number }, dx = 0, dy = 0) => ({ x: x + dx, y: y + dy });
  const carry = (from: Slot, to: Slot) => game.play([{ draw: [at(from), at(to)], in: 'cloth' }]);

  it('lie still under a tap, and only one of them may lie elsewhere', async () => {
    await game.open(MODE, 1);
    // A tap makes no way, so a match taken 12 px off its middle stays on its slot.
    for (const slot of slots) await game.play([{ tap: at(slot, 12, 12), in: 'cloth' }]);
    expect(shown()).toBe('1+1=3');
    await carry(slotAt(4, 5), slotAt(4, 4));
    expect(shown()).toBe('1+1=2');
    // The plus gives its upright match to the first 1, which becomes a 7. The result reads 3
    // again, because the match moved before goes home.
    await carry(slotAt(1, 1), slotAt(0, 0));
    expect(shown()).toBe('7-1=3');
  });

  it('wait while one is carried', async () => {
    await game.open(MODE, 1);
    const [one, other, goal] = [slotAt(4, 5), slotAt(0, 2), slotAt(4, 4)].map((slot) => at(slot));
    await game.play([
      {
        fingers: [
          [one, goal],
          [other, at(other, 0, 40)],
        ],
        in: 'cloth',
      },
    ]);
    // The second finger came while the first held a match, so the match under it still belongs to
    // the first 1.
    expect(shown()).toBe('1+1=2');
  });

  it('go on after a false equation, and the tip knows where they lie', async () => {
    await game.open(MODE, 17);
    // The 9 loses bar 1 and gains bar 4. No digit has just the bars 0, 2, 3, 4, 5 and 6, so the
    // fire stops at place 2.
    await carry(slotAt(2, 1), slotAt(2, 4));
    await game.play([{ press: 'matchbox' }, { wait: 4 }]);
    expect(stage.canvas.getBelow(SceneLevel)?.hadEnd).toBe(false);
    await game.play(wayOn(stage.canvas) ?? []);
    await game.until(() => game.isOpen(PAGE.WINPAGE), 8);
    expect(game.faults).toEqual([]);
  });

  it('can be shown to friends where the host shares anything', async () => {
    const app = miniGameService.getAppApiInstance();
    const share = vi.spyOn(app, 'shareAppMessage');
    await game.open(MODE, 1);
    expect(stage.canvas.find('share')?.active).toBe(false);
    const canShare = vi.spyOn(app, 'canShareApp').mockReturnValue(true);
    await game.open(MODE, 1);
    canShare.mockRestore();
    await game.press('share');
    expect(share).toHaveBeenCalledTimes(1);
  });

  it('sell the tip of the level that is on, also after the scene led on to the next', async () => {
    await game.open(MODE, 1);
    const scene = () => stage.canvas.getBelow(SceneLevel) as SceneLevel;
    await scene().onBtnNextLevel();
    await game.steps(30);
    const app = miniGameService.getAppApiInstance();
    vi.spyOn(app, 'loadAndShowVideoAd').mockImplementationOnce((onRewarded) => onRewarded());
    scene().onBtnTool();
    await game.steps(60);
    // Level 2 shows 1+2=2, so this tip belongs to it and not to level 1, which was opened.
    expect(game.find('cheer').find('label')?.need(Label).text).toBe('1+2=3');
    expect(MainRoot.LevelSystem.GetCurrLevel(MODE)).toBe(2);
  });
});
