/*
 * Plays the spare dialogs and buttons through a started game, pressing nodes by name and looking
 * at what follows. A `HostApp` with a few methods replaced stands in for the host and notes in
 * `told` what it hears, in order. Power starts at 0, so what the player owns is what the code
 * under test has paid. Tests that need a desktop hang one on `app` themselves.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { uiModule } from '../framework/boxes';
import { gameConfig } from '../framework/gameConfig';
import { gameManager } from '../framework/gameManager';
import { HostApp } from '../framework/hosts/HostApp';
import type { Desktop } from '../framework/miniApp';
import { miniGameService } from '../framework/miniGameService';
import { userService } from '../framework/userService';
import { Node, stage } from '../stage';
import { onLog } from '../stage/log';
import { type Player, startGame } from '../testing/player';
import { check, shortcutButton, showAddDestokPage } from './addDestok';
import { moreGameButton } from './boxAds';
import { crazyClickPage } from './crazyClickPage';
import { signed } from './identityNumber';
import { personalInfo } from './personalInfo';
import { onRealName } from './realNameATT';

let game: Player;
let app: HostApp & { desktop?: Desktop };
/** What the host was told. */
let told: unknown[] = [];

// The order matters: the game has to run before a scene can be shown, and the scene is not the
// hall, because the consent tells the app nothing there. The mock reads `app` at each call, so a
// test may still add `desktop` to it later.
beforeEach(async () => {
  game = await startGame({ 'user-power': '0' });
  await gameManager.showScene('trial', () => new Node('trial'));
  told = [];
  app = Object.assign(new HostApp(), {
    reportAnalytics: (_: string, { addDestok }: Record<string, unknown>) => told.push(addDestok),
    tellApp: (message: string) => told.push(message),
    hideBanner: () => told.push('hideBanner'),
    showAppBoxAD: () => told.push('showAppBoxAD'),
  });
  vi.spyOn(miniGameService, 'getAppApiInstance').mockImplementation(() => app);
});

/**
 * Half a second passes after each tap, so that dialogs can come or go before the next name is
 * looked up.
 */
const press = async (...names: string[]): Promise<void> => {
  for (const name of names) {
    await game.press(name);
    await game.steps(30);
  }
};
const isThere = (name: string): boolean => stage.overlay.find(name) !== undefined;

describe('the consent', () => {
  // One mock serves both tests, but only the first reads its count.
  const onComplete = vi.fn();
  const ask = async () => {
    await uiModule.open(async () => personalInfo(onComplete));
    await game.steps(30);
  };

  it('counts with the tick alone, and the app hears of it', async () => {
    await ask();
    // Confirming without a tick does nothing, refusing is reported, and two taps on the tick
    // cancel each other, so the last confirmation counts for nothing either.
    await press('comitBtn', 'btRefuse', 'btGou', 'btGou', 'comitBtn');
    expect([told, onComplete.mock.calls.length]).toEqual([['NotAgreePrivacy'], 0]);
    await press('btGou', 'comitBtn');
    expect([told.at(-1), onComplete.mock.calls.length]).toEqual(['AgreePrivacy', 1]);
    expect(isThere('personalInfo')).toBe(false);
  });

  it('is no news to the app once the player is in the hall', async () => {
    await gameManager.showScene('hall', () => new Node('hall'));
    await ask();
    await press('btGou', 'comitBtn');
    expect([told, isThere('personalInfo')]).toEqual([[], false]);
  });
});

describe('the identity check', () => {
  // Each row holds the number, the reason for the title and the result. The number with the
  // unknown region has a true check: its sum leaves 2, and `CHECKS[2]` is X. So it is the region
  // alone that turns it down; with a wrong check the row would prove nothing about regions.
  it.each([
    ['110101199003078021', 'a plain check', true],
    ['11010119900307803X', 'ten is written X', true],
    ['11010119900307803x', 'but not x', false],
    ['110101199003078020', 'the wrong check', false],
    ['71000019900307803X', 'no such region', false],
    ['110101', 'too short', false],
    ['110101 9900307803X', 'a blank', false],
    ['11010119900307803X1', 'too long', false],
  ])('takes %s: %s (%s)', (number, _, passes) => {
    expect(signed(number)).toBe(passes);
  });

  it('asks until a number can be true, then never again, and keeps neither name nor number', async () => {
    const number = '11010119900307803X';
    const name = '王小明';
    const written: unknown[] = [];
    const close = onLog((_, words) => written.push(...words));
    const set = vi.spyOn(stage.storage, 'set');
    // One answer for each tap on a field: the name, a number whose check is spoilt, a cancelled
    // question, then the true number. The cancelled one must leave the spoilt number in place, so
    // that the commit after it fails too.
    const answers = [name, number.replace('X', '1'), null, number];
    stage.device = { ...stage.device, ask: () => answers.shift() ?? null };
    const passed = vi.fn();
    // Not awaited, since it settles only after the presses below.
    onRealName().then(passed);
    await game.steps(30);
    await press('btCommit', 'eName', 'eCode', 'btCommit', 'eCode', 'btCommit');
    expect([passed.mock.calls.length, set.mock.calls.length]).toEqual([0, 0]);
    await press('eCode', 'btCommit');
    expect([passed.mock.calls.length, isThere('realNameATT')]).toEqual([1, false]);
    // Awaited without any press, so it can settle only if the stored mark is enough and no page
    // asks again.
    await onRealName();
    // The mark is the only thing ever written to the storage; the next line looks for the name and
    // the number's first digits in the log.
    expect(set.mock.calls).toEqual([['real-name-code', '1']]);
    expect(written.join()).not.toMatch(/110101|王小明/);
    close();
  });
});

describe('the sign on the desktop', () => {
  const owns = () => userService.getPower();
  const show = () => stage.canvas.append(shortcutButton());

  // There is no `desktop` here, so the first press pays and leaves the button in place. The second
  // press gets as far as `payOnce` and finds the mark already stored.
  it('pays once, however often it is pressed', async () => {
    show();
    await press('ShortcutBtn', 'ShortcutBtn');
    expect(owns()).toBe(gameConfig.ADD_ONCE_POWER);
  });

  it('pays once the host has put it there', async () => {
    let refuses = true;
    const addShortcut = async () => {
      if (refuses) throw new Error('refused');
    };
    app.desktop = { addShortcut, isStartedFromIt: () => false, isShortcutOpen: () => true };
    show();
    await press('ShortcutBtn');
    // A refusal pays nothing, shows a message and leaves the button active, which is why the same
    // one can be pressed again.
    expect([owns(), isThere('kvMessageBox')]).toEqual([0, true]);
    refuses = false;
    await press('ShortcutBtn');
    // Success has hidden the first button, so a new one is needed to try for a second payment. The
    // host adds the sign again, but neither power nor a report of success follows.
    show();
    await press('ShortcutBtn');
    expect(owns()).toBe(gameConfig.ADD_ONCE_POWER);
    expect(told.filter((step) => step === '主界面点击添加桌面成功')).toHaveLength(1);
  });

  it('is offered on a page, too, where the host has a place for it', async () => {
    let isOpen = false;
    const addShortcut = async () => {};
    app.desktop = { addShortcut, isStartedFromIt: () => false, isShortcutOpen: () => isOpen };
    await showAddDestokPage();
    expect(isThere('addDestokPage')).toBe(false);
    isOpen = true;
    // Three rounds: a cancel, which is reported; an addition, which pays and is reported; and a
    // second addition, which does neither. So `told` ends with two entries, not three.
    for (const button of ['Close', 'addBtn', 'addBtn']) {
      await showAddDestokPage();
      await game.steps(30);
      await press(button);
      expect(isThere('addDestokPage')).toBe(false);
    }
    expect(owns()).toBe(gameConfig.ADD_ONCE_POWER);
    expect(told).toEqual(['添加桌面界面取消', '添加桌面界面成功']);
  });

  it('pays each day’s first start from it, also on the same day of the next month', () => {
    const start = (month: number, day: number) => {
      stage.now = () => new Date(2030, month, day, 9).getTime();
      check();
      // Power divided by the pay for one start gives the number of starts paid so far.
      return owns() / gameConfig.ADD_ONCE_POWER;
    };
    expect(start(0, 3)).toBe(0);
    app.desktop = {
      addShortcut: async () => {},
      isStartedFromIt: () => true,
      isShortcutOpen: () => true,
    };
    // The calls run from left to right and share the stored day. The second finds its own day and
    // pays nothing; the last has the same day of the month as the one before, so a stored text
    // with the day's number alone would miss it.
    expect([start(0, 3), start(0, 3), start(0, 4), start(1, 4)]).toEqual([1, 1, 2, 3]);
  });
});

describe('the treasure box', () => {
  it('opens with the video of the third or fourth tap, once', async () => {
    gameConfig.OVER_SWICH_BOX = 1;
    const watch = vi.spyOn(app, 'loadAndShowVideoAd');
    const onComplete = vi.fn();
    await uiModule.open(async () => crazyClickPage(onComplete));
    await game.steps(30);
    await press('btClick', 'btClick');
    expect(watch).not.toHaveBeenCalled();
    // By the fourth tap the video has played, whichever tap was drawn. At most 60 steps have
    // passed since then, fewer than the 120 of the two seconds' wait, so `onComplete` is still
    // silent; the 140 steps below are enough for it.
    await press('btClick', 'btClick');
    expect([watch.mock.calls.length, onComplete.mock.calls.length]).toEqual([1, 0]);
    await game.steps(140);
    expect([told, onComplete.mock.calls.length]).toEqual([['showAppBoxAD', 'hideBanner'], 1]);
    expect([isThere('crazyClickPage'), game.faults]).toEqual([false, []]);
  });
});

it('offers more games only where the tunables want it', async () => {
  // Leaves the tunable at 1, which the button built further down needs to be active.
  const shown = [0, 1].map((value) => {
    gameConfig.MORE_GAME_SWICH = value;
    return moreGameButton().active;
  });
  expect(shown).toEqual([false, true]);
  stage.canvas.append(moreGameButton());
  await press('MoreGameBtn');
  expect(told).toEqual(['showAppBoxAD']);
});
