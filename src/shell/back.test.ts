/*
 * Opens layers over a running game and checks that wayBack leads out of them again. The first test
 * takes the table's entries one at a time in the same game, so each must be gone before the next
 * one opens, and a failure carries the entry's name. The second puts an end page over a level and
 * walks back step by step until nothing is left on the overlay.
 */
import { expect, it } from 'vitest';
import { uiModule } from '../framework/boxes';
import { gameManager } from '../framework/gameManager';
import { REWARD_TYPE } from '../framework/userService';
import { stage } from '../stage';
import { startGame } from '../testing/player';
import { wayBack } from './back';
import { ageNotice } from './extras/ageNotice';
import { GAME_MODE, MainRoot, PAGE } from './levels';

const page = (name: PAGE) => () => MainRoot.UISystem.OpenPage(name, { mode: GAME_MODE.NORMAL });

const boxes = {
  settings: () => uiModule.showFramePrefab('preload/control/gameSetting'),
  'version notice': () => uiModule.showFramePrefab('preload/frame/versionNotice'),
  'age notice': () => uiModule.open(async () => ageNotice()),
  'power for a video': () => uiModule.showUserPropGet(REWARD_TYPE.POWER, 5),
  'unlimited power': () => uiModule.showInfinityPower(1),
  reward: () => uiModule.showGetRewarded(REWARD_TYPE.KEY, 1),
  question: async () => uiModule.showDialogBox({ title: '?', message: '?' }),
  levels: page(PAGE.LEVELMENU),
  modes: page(PAGE.MODEMENU),
  tip: page(PAGE.TIPSPAGE),
};

it('closes whatever lies over the hall, one thing after the other', async () => {
  const game = await startGame();
  await gameManager.returnMainScene();
  await game.steps(1);
  expect(wayBack.isOpen).toBe(false);
  for (const [name, open] of Object.entries(boxes)) {
    await open();
    // The box needs these steps to arrive: take() taps a back button only if that button is the
    // topmost target at its own middle.
    await game.steps(60);
    expect(wayBack.isOpen, name).toBe(true);
    wayBack.take();
    await game.steps(60);
    expect(wayBack.isOpen, name).toBe(false);
  }
  expect(game.faults).toEqual([]);
});

it.each([PAGE.WINPAGE, PAGE.LOSEPAGE])(
  'leads from a level and its %s into the hall',
  async (end) => {
    const game = await startGame();
    await game.open(GAME_MODE.NORMAL, 1);
    await page(end)();
    await game.steps(120);
    expect(wayBack.isOpen).toBe(true);
    // The first step back must leave the level menu alone on the overlay, the second must leave
    // the overlay empty.
    for (const left of [[PAGE.LEVELMENU], []]) {
      wayBack.take();
      await game.steps(60);
      expect(stage.overlay.children.map(({ name }) => name)).toEqual(left);
    }
    expect(wayBack.isOpen).toBe(false);
  },
);
