/*
 * Plays the hall with only those modes that a test asks for, each with the same empty level.
 * enterHall has to run first in every test: it starts the game, swaps the levels, opens the hall
 * and scrolls it to the top. The tests then swipe and tap as a player would and look at the
 * scene's name, the power left and the music.
 */
import { beforeEach, expect, it } from 'vitest';
import { gameManager } from '../../framework/gameManager';
import { allModes } from '../../framework/modes';
import { userService } from '../../framework/userService';
import { Node, ScrollView, stage } from '../../stage';
import { silence } from '../../stage/sound';
import { type Player, startGame } from '../../testing/player';
import { GAME_MODE, LevelBase, MainRoot } from '../levels';
import type { LevelEntry } from '../levels/LevelInfo';
import { LevelSystem } from '../levels/LevelSystem';

const { FANTASTIC, NORMAL, ONE_DRAW } = GAME_MODE;

class Quiet extends LevelBase {}

const level: LevelEntry = {
  family: '',
  solution: '',
  bundleName: 'trial',
  name: 'quiet',
  title: '嘘',
  tips: '',
  winText: '',
  loseText: '',
};

let game: Player;
let music = '';

beforeEach(() => {
  // Stays silent but remembers the name of the last sound that was started as a loop, which is how
  // the last test knows the music.
  stage.speaker = {
    ...silence,
    play(name, options) {
      if (options?.loop) music = name;
      return silence.play(name, options);
    },
  };
});

async function enterHall(modes: readonly GAME_MODE[], power = 9): Promise<void> {
  game = await startGame({ 'user-power': String(power) });
  // The level's bundleName and name lead to this prefab, so no real level has to be loaded.
  stage.bundles.offer({
    trial: async () => ({ prefabs: { 'Level/quiet': async () => () => new Node('').add(Quiet) } }),
  });
  // Must happen before the hall opens, since the hall reads the level system while it builds its
  // buttons and cards.
  MainRoot.LevelSystem = new LevelSystem(
    Object.fromEntries(modes.map((mode) => [mode, { 1: level }])),
  );
  await gameManager.returnMainScene();
  await game.steps(1);
  // The sheet remembers across tests where it was left, and would open there.
  list().scrollTo(0);
  await game.steps(1);
}

const list = () => stage.canvas.getBelow(ScrollView) ?? expect.fail('nothing to scroll');

const swipeUp = (x: number, y: number) =>
  game.play([
    {
      draw: [
        { x, y },
        { x, y: y + 400 },
      ],
      in: 'MainScrollView',
    },
    { wait: 1 },
  ]);

/** All that can be tapped on the way down the list. */
async function cards(): Promise<Set<string>> {
  const seen = new Set<string>();
  let before = -1;
  // Ends when a swipe no longer moves the list. Starting from -1 makes sure that the top is looked
  // at too.
  while (list().scrolled !== before) {
    before = list().scrolled;
    // Cards far out of sight are not built or not active, so names have to be gathered at each
    // stop.
    for (const { name, isLive } of stage.canvas.below())
      if (isLive && /^Mode\d|^Dragon|^Tab/.test(name)) seen.add(name);
    await swipeUp(-350, -1170);
  }
  return seen;
}

it('leads to every mode that has levels, and shows no others', async () => {
  const modes = [...allModes];
  await enterHall(modes);
  // The normal mode has no card, because the start button leads to it.
  const names = modes.filter((mode) => mode !== NORMAL).map((mode) => `Mode${mode}`);
  const wanted = names.with(names.indexOf(`Mode${GAME_MODE.CALLDRAGON}`), 'DragonModeBtn');
  expect(await cards()).toEqual(new Set([...wanted, 'Tab0', 'Tab1', 'Tab2', 'Tab3', 'Tab4']));

  // A kind of puzzle without any mode gets no tab either, so one tab is left of five.
  await enterHall([NORMAL, FANTASTIC]);
  expect(await cards()).toEqual(new Set([`Mode${FANTASTIC}`, 'Tab0']));
});

it('starts the mode of a card that its tab has brought up, but not by a second tap on the tab', async () => {
  await enterHall(allModes);
  const enter = async () => {
    await game.press(`Mode${FANTASTIC}`);
    await game.steps(1);
  };
  await game.press('Tab4');
  // After a tab's tap the guard lies over the cards for 0.35 + 0.5 = 0.85 seconds. The first try
  // to enter falls into that time and must do nothing; the second comes after it.
  await game.steps(40);
  await enter();
  expect(gameManager.sceneName).toBe('hall');
  await game.steps(20);
  await enter();
  expect([gameManager.sceneName, userService.getPower()]).toEqual(['fantasticMode', 8]);
  expect(game.faults).toEqual([]);
});

it('scrolls when a finger swipes over the start button, which a tap presses', async () => {
  await enterHall([NORMAL, ONE_DRAW]);
  // Begins in the middle of the start button, where hallScene() puts it; both places must change
  // together.
  await swipeUp(-118, -529);
  expect(gameManager.sceneName).toBe('hall');
  // The swipe has pulled the sheet up, so the button must be brought back before the tap.
  list().scrollTo(0);
  await game.press('BtnStart');
  await game.steps(1);
  expect([gameManager.sceneName, userService.getPower()]).toEqual(['normalMode', 8]);
});

it('offers power to those who have none', async () => {
  await enterHall([NORMAL], 0);
  await game.press('BtnStart');
  await game.steps(1);
  expect([gameManager.sceneName, game.find('addUserProp').isLive]).toEqual(['hall', true]);
});

it('keeps its own music when a player is back at once', async () => {
  await enterHall([NORMAL]);
  await game.press('BtnStart');
  await game.steps(120);
  expect(music).toBe('gameBundle/youxizhong');
  await gameManager.returnMainScene();
  // Loads a level and leaves it after a few steps, before its music has had much time to begin.
  await MainRoot.LevelSystem.LoadLevel(NORMAL);
  await game.steps(20);
  await gameManager.returnMainScene();
  // Long enough for a late change to the level's music to show up, if one were still pending.
  await game.steps(200);
  expect(music).toBe('gameBundle/dating');
});
