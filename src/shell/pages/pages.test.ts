import { beforeEach, describe, expect, it, vi } from 'vitest';
import { powerCounter, uiModule } from '../../framework/boxes';
import { Dialog } from '../../framework/boxes/dialog';
import { GAME_EVENT } from '../../framework/events';
import { gameConfig } from '../../framework/gameConfig';
import { gameManager } from '../../framework/gameManager';
import { soundManager } from '../../framework/soundManager';
import { REWARD_TYPE, userService } from '../../framework/userService';
import { Button, click, Label, Node, Sprite, stage } from '../../stage';
import { reportPointers } from '../../stage/touch';
import { type Player, startGame } from '../../testing/player';
import { GAME_MODE, LevelBase, MainRoot, PAGE } from '../levels';
import type { LevelEntry } from '../levels/LevelInfo';
import { LevelSystem } from '../levels/LevelSystem';
import { upTo } from '../levels/progress';
import { type Solution, startAgain, type WayToWin } from '../solution';
import { InGamePage } from './InGamePage';
import { ModeBtn, modeCard } from './ModeBtn';
import { TipTrace } from './tipTrace';

const { NORMAL, RED_BLOCK, WONDERFUL } = GAME_MODE;

/** Won by any tap. */
class Easy extends LevelBase {
  override onLoad(): void {
    this.node.onTouch({ end: () => this.Win({ x: 0, y: 0 }) });
  }
}
const easy = () => new Node('easy', { width: 300, height: 300 }).add(Easy);

const entry = (more: Partial<LevelEntry>): LevelEntry => ({
  family: '',
  solution: '',
  bundleName: 'trial',
  name: 'easy',
  title: '点一下',
  tips: '就点一下',
  winText: '真厉害！。',
  loseText: '',
  ...more,
});
const many = Object.fromEntries(upTo(112).map((number) => [number, entry({})]));

let game: Player;
const owns = () => [userService.getPower(), userService.getKey()];

async function begin(power: number, keys: number, progress = {}): Promise<void> {
  game = await startGame({
    'user-power': String(power),
    'user-key': String(keys),
    level_Save_Content: JSON.stringify({ ...progress, counts: 'places' }),
  });
  stage.bundles.offer({
    trial: async () => ({ prefabs: { 'Level/easy': async () => easy } }),
    hall: async () => ({ scene: async () => () => new Node('hall') }),
  });
  const drawn = entry({ tips: 'A_LINE', reward: true });
  const cheering = entry({ tips: '多试几次', showsWay: true });
  const lists = {
    [NORMAL]: many,
    [RED_BLOCK]: { 1: drawn, 2: cheering },
    [WONDERFUL]: { 1: entry({}) },
  };
  MainRoot.LevelSystem = new LevelSystem(lists);
  MainRoot.GotTips = false;
  const draw = [-100, 100].map((x) => ({ x, y: 0 }));
  MainRoot.WayToWin = async () => ({ moves: [{ draw }], leads: false });
}

const words = (name: string): string => game.find(name).need(Label).text;
/** What lies over the scene. */
const standing = () => stage.overlay.children.filter((box) => box.isValid).map((box) => box.name);
/** Until everything has popped up. */
const settle = () => game.steps(120);

async function press(name: string): Promise<void> {
  await game.press(name);
  await settle();
}

/** Two taps as fast as a finger can, in one place. */
async function pressTwice(name: string): Promise<void> {
  const tap = { tap: game.find(name).worldMiddle, in: 'UIRoot' };
  await game.play([tap, { wait: 0.2 }, tap]);
  await settle();
}

describe('the page in the game', () => {
  it('sells a tip for a key, and a key for a video', async () => {
    await begin(9, 0);
    await game.open(NORMAL, 1);
    await settle();
    const told: string[] = [];
    for (const event of [GAME_EVENT.GAME_PAUSE, GAME_EVENT.GAME_RESUME] as const)
      stage.bus.on(event, () => told.push(event));
    const offers = () => game.find('TIpsBtn').find('gain')?.active;
    expect(offers()).toBe(true);
    await press('TIpsBtn');
    expect([owns(), game.isOpen(PAGE.TIPSPAGE), offers()]).toEqual([[9, 1], false, false]);
    await press('TIpsBtn');
    expect([owns(), words('tipsLabel'), told]).toEqual([[9, 0], '就点一下', ['gamePause']]);
    await press('Close');
    expect([game.isOpen(PAGE.TIPSPAGE), told]).toEqual([false, ['gamePause', 'gameResume']]);
    expect(MainRoot.GotTips).toBe(true);
    // Paid for, also on the next try.
    await press('RestartBtn');
    const marks = ['price', 'videoMark'].map((mark) => game.find('TIpsBtn').find(mark)?.active);
    await press('TIpsBtn');
    expect([marks, owns()[1], words('tipsLabel')]).toEqual([[false, false], 0, '就点一下']);
  });

  it('asks for no video under the tip that took the last key, however long it loads', async () => {
    await begin(9, 1);
    await game.open(NORMAL, 1);
    await settle();
    const { UISystem } = MainRoot;
    const openPage = UISystem.OpenPage.bind(UISystem);
    let arrive = () => {};
    const way = new Promise<void>((resolve) => {
      arrive = resolve;
    });
    vi.spyOn(UISystem, 'OpenPage').mockImplementationOnce((...page) =>
      way.then(() => openPage(...page)),
    );
    await press('TIpsBtn');
    arrive();
    await settle();
    const asks = game.find('TIpsBtn').find('videoMark')?.active;
    expect([owns(), game.isOpen(PAGE.TIPSPAGE), asks]).toEqual([[9, 0], true, false]);
  });

  it('takes a second tap in the same place for no wish', async () => {
    await begin(9, 2);
    await game.open(RED_BLOCK, 1);
    await settle();
    await pressTwice('TIpsBtn');
    expect([owns(), game.isOpen(PAGE.TIPSPAGE)]).toEqual([[9, 1], true]);
    // The button to skip the level lies below it.
    await pressTwice('Close');
    expect([game.isOpen(PAGE.TIPSPAGE), standing()]).toEqual([false, [PAGE.INGAMEPAGE]]);
    await pressTwice('RestartBtn');
    expect(owns()).toEqual([13, 1]);
  });

  it('keeps a second tap on a skip away from the next level', async () => {
    await begin(9, 2);
    await game.open(NORMAL, 1);
    await settle();
    await press('SkipBtn');
    const tap = { tap: game.find('btCancel').worldMiddle, in: 'UIRoot' };
    await game.play([tap]);
    await game.until(() => words('levelShow') === '第2关', 0.1);
    const next = game.level;
    Object.assign(next, { width: 700, height: 700 });
    await game.play([{ wait: 0.28 }, tap]);
    expect(next.need(Easy).won).toBe(false);
    await game.play([{ wait: 0.2 }, tap]);
    expect(next.need(Easy).won).toBe(true);
  });

  it('lets the restart beckon while the level is stuck, and after a loss', async () => {
    await begin(9, 0);
    await game.open(NORMAL, 1);
    await settle();
    const level = stage.canvas.getBelow(Easy) as Easy;
    const moves = async () => {
      let most = 0;
      for (let i = 0; i < 90; i++) {
        await game.steps(1);
        most = Math.max(most, game.find('RestartBtn').scaleX);
      }
      return most > 1.1;
    };
    expect(await moves()).toBe(false);
    level.isStuck = true;
    expect(await moves()).toBe(true);
    level.isStuck = false;
    await game.steps(15);
    expect(await moves()).toBe(false);
    level.Lose();
    expect(await moves()).toBe(true);
  });

  it('shakes the button of a tip for which it is too late', async () => {
    await begin(9, 1);
    await game.open(NORMAL, 1);
    await settle();
    stage.canvas.getBelow(Easy)?.Lose();
    await game.press('TIpsBtn');
    const face = game.find('TIpsBtn').find('face');
    await game.until(() => face && Math.abs(face.x) > 3, 0.5);
    expect(owns()).toEqual([9, 1]);
  });

  it('draws a tip that no words can give over the level, and pays for some', async () => {
    await begin(9, 1);
    await game.open(RED_BLOCK, 1);
    await settle();
    await press('TIpsBtn');
    expect(game.find('way').find('hand')?.isLive).toBe(true);
    expect(() => game.find('tipsLabel')).toThrow();
    expect(game.find('Close').find('label')?.need(Label).text).toBe('领取5点体力');
    await press('Close');
    expect([owns(), words('message'), game.faults]).toEqual([[14, 0], '获得体力5点', []]);
  });

  // Beside the level, which would be won.
  const rows = [300, 200, -200].map((y) => [-100, 100].map((x) => ({ x, y })));
  /** By their places, the strokes that lie on the level. */
  const left = (): number[] => {
    const trace = stage.canvas.child('tipTrace');
    return trace?.isLive ? (trace.get(TipTrace)?.left.map(({ line: [{ y }] }) => y) ?? []) : [];
  };

  it('keeps the strokes of a tip on the level, also after a restart, until they are done', async () => {
    await begin(9, 1);
    MainRoot.WayToWin = async () => ({ moves: rows.map((draw) => ({ draw })), leads: false });
    await game.open(RED_BLOCK, 1);
    await settle();
    const seen = [left()];
    for (const button of ['TIpsBtn', 'Close', 'RestartBtn']) {
      await press(button);
      seen.push(left());
    }
    expect(seen).toEqual([[], [], [300, 200, -200], [300, 200, -200]]);
    stage.canvas.onTouch({});
    // The other way round is as good; elsewhere it is another stroke.
    const beside = rows[2].map(({ x, y }) => ({ x, y: y - 90 }));
    await game.play([{ draw: [...rows[1]].reverse() }, { draw: beside }]);
    // What the phone takes away has not been drawn.
    const [from, to] = rows[0].map(({ x, y }) => ({ x: x + 375, y: y + stage.height / 2 }));
    reportPointers({ pointer: 1, phase: 'down', ...from }, { pointer: 1, phase: 'lost', ...to });
    await game.steps(1);
    expect(left()).toEqual([300, -200]);
    // Who looks again sees what is still to be done.
    await press('TIpsBtn');
    expect(game.find('way').find('hand')?.isLive).toBe(true);
    await press('Close');
    expect(left()).toEqual([300, -200]);
  });

  it('keeps the next stroke alone where the way leads on from anywhere', async () => {
    await begin(9, 1);
    let moves: Solution = rows.map((draw) => ({ draw }));
    MainRoot.WayToWin = async () => ({ moves, leads: true });
    await game.open(RED_BLOCK, 1);
    await settle();
    for (const button of ['TIpsBtn', 'Close']) await press(button);
    expect(left()).toEqual([300]);
    stage.canvas.onTouch({});
    moves = moves.slice(2);
    await game.play([{ draw: rows[0] }]);
    expect(left()).toEqual([]);
    await settle();
    expect(left()).toEqual([-200]);
    moves = [{ press: 'RestartBtn' }];
    await game.play([{ draw: rows[2] }]);
    await settle();
    expect([left(), stage.canvas.getBelow(TipTrace)?.isHopeless]).toEqual([[], true]);
  });

  it.each<[string, WayToWin, boolean]>([
    ['where the way is lost', { moves: startAgain, leads: true }, true],
    ['where it begins at the start', { moves: [{ draw: rows[0] }], leads: false }, true],
    ['but not where it leads on', { moves: [{ draw: rows[0] }], leads: true }, false],
  ])('begins anew for nothing when a player asks for a tip, %s', async (_, way, isNew) => {
    await begin(9, 1);
    MainRoot.WayToWin = async () => way;
    await game.open(RED_BLOCK, 2);
    await settle();
    const { level } = game;
    stage.canvas.onTouch({});
    await game.play([{ draw: rows[1] }]);
    await press('TIpsBtn');
    expect([owns(), game.isOpen(PAGE.TIPSPAGE)]).toEqual([[9, 0], true]);
    expect(game.level !== level).toBe(isNew);
  });

  it('takes a tap beside a box for the way back, not one on its paper', async () => {
    await begin(9, 1);
    await game.open(NORMAL, 1);
    await settle();
    await press('SkipBtn');
    const seen: [string[], number[]][] = [];
    for (const y of [0, -400]) {
      await game.play([{ tap: { x: 0, y }, in: 'UIRoot' }]);
      await settle();
      seen.push([standing().filter((name) => name === 'kvShowBox'), owns()]);
    }
    expect(seen).toEqual([
      [['kvShowBox'], [9, 1]],
      [[], [9, 1]],
    ]);
  });

  it('draws the way below words that only cheer', async () => {
    await begin(9, 1);
    await game.open(RED_BLOCK, 2);
    await settle();
    await press('TIpsBtn');
    expect(game.find('way').find('hand')?.isLive).toBe(true);
    expect(game.find('cheer').find('label')?.need(Label).text).toBe('多试几次');
  });

  it('sells no tip that can not be fetched', async () => {
    await begin(9, 1);
    await game.open(NORMAL, 1);
    await settle();
    const { WayToWin } = MainRoot;
    MainRoot.WayToWin = () => Promise.reject(new Error('offline'));
    await game.press('TIpsBtn');
    expect([owns(), standing().includes('kvMessageBox')]).toEqual([[9, 1], true]);
    MainRoot.WayToWin = WayToWin;
    await press('TIpsBtn');
    expect([owns(), game.isOpen(PAGE.TIPSPAGE)]).toEqual([[9, 0], true]);
  });

  it('sells no skip once the level is won, though the box is still open', async () => {
    await begin(9, 2);
    await game.open(NORMAL, 1);
    await settle();
    await press('SkipBtn');
    game.level.need(Easy).Win({ x: 0, y: 0 });
    await press('btCancel');
    expect([owns(), game.isOpen(PAGE.WINPAGE)]).toEqual([[9, 2], true]);
    expect(MainRoot.LevelSystem.GetCurrLevel(NORMAL)).toBe(2);
  });

  it('says so when the last level of a mode is won', async () => {
    await begin(9, 2);
    const titles: (string | undefined)[] = [];
    for (const level of [111, 112]) {
      await game.open(NORMAL, level);
      game.level.need(Easy).Win({ x: 0, y: 0 });
      await game.until(() => game.isOpen(PAGE.WINPAGE), 3);
      titles.push(stage.overlay.child(PAGE.WINPAGE)?.find('title')?.need(Label).text);
    }
    expect(titles).toEqual(['过关啦', '全部通关啦']);
  });

  it('sells a skip to a player who lost while the box was open', async () => {
    await begin(9, 2);
    await game.open(NORMAL, 1);
    await settle();
    await press('SkipBtn');
    game.level.need(Easy).Lose();
    await press('btCancel');
    expect([owns(), words('levelShow')]).toEqual([[9, 0], '第2关']);
    await settle();
    expect(game.isOpen(PAGE.LOSEPAGE)).toBe(false);
  });

  it('skips a level for two keys, and only when the next one stands', async () => {
    await begin(9, 1);
    await game.open(NORMAL, 112);
    await settle();
    await press('SkipBtn');
    // Who skips the last one is told where that leads before he pays.
    expect([words('lbMessage'), words('videoCount')]).toEqual([
      expect.stringContaining('回到第1关'),
      '(0/1)',
    ]);
    await press('btCancel');
    expect([owns(), MainRoot.LevelSystem.GetCurrLevel(NORMAL)]).toEqual([[9, 1], 112]);
    // Each choice closes the box. Whoever has enough keys is invited to skip instead of to a video.
    const plates = () =>
      ['btCancel', 'btOk'].map((name) => game.find(name).getBelow(Sprite)?.picture);
    await press('SkipBtn');
    const before = plates();
    await press('btOk');
    expect([owns(), MainRoot.LevelSystem.GetCurrLevel(NORMAL)]).toEqual([[9, 2], 112]);
    await press('SkipBtn');
    expect(plates()).toEqual(before.reverse());
    await press('Close');
    expect(owns()).toEqual([9, 2]);
    await press('SkipBtn');
    await press('btCancel');
    expect([owns(), words('levelShow')]).toEqual([[9, 0], '第1关']);
  });

  it('opens by a skip what a win opens, where the tip is paid for anew', async () => {
    await begin(9, 2);
    MainRoot.LevelSystem = new LevelSystem({ [NORMAL]: { 1: entry({}), 4: entry({}) } });
    await game.open(NORMAL, 1);
    await settle();
    MainRoot.GotTips = true;
    const knows: boolean[] = [];
    vi.spyOn(Easy.prototype, 'Init').mockImplementationOnce(async () => {
      knows.push(MainRoot.GotTips);
    });
    await press('SkipBtn');
    await press('btCancel');
    expect(knows).toEqual([false]);
    expect(MainRoot.LevelSystem.GetUnlockLevel(NORMAL)).toEqual([1, 2, 3, 4]);
  });

  it('offers power to those who can not pay for a new try', async () => {
    await begin(0, 1);
    await game.open(NORMAL, 3);
    await settle();
    const { level } = game;
    const left = () => game.find('powerLeft').find('count')?.need(Label).text;
    expect(left()).toBe('剩0');
    await press('RestartBtn');
    await press('btGet');
    expect([words('message'), left()]).toEqual(['获得体力5点', '剩5']);
    await press('btClose');
    expect([owns(), game.level]).toEqual([[5, 1], level]);
    await press('RestartBtn');
    expect([owns(), words('levelShow')]).toEqual([[4, 1], '第3关']);
    expect(game.level).not.toBe(level);
  });
});

describe('the pause page', () => {
  it('lets the level’s time stand still, and begins it anew for nothing', async () => {
    await begin(9, 0);
    await game.open(RED_BLOCK, 2);
    const told: string[] = [];
    for (const event of [GAME_EVENT.GAME_PAUSE, GAME_EVENT.GAME_RESUME] as const)
      stage.bus.on(event, () => told.push(event));
    const pause = async () => {
      await game.find('InGamePage').need(InGamePage).OnOpenPauseBtn();
      await settle();
    };
    await pause();
    await press('soundItem');
    await press('BtnGoOn');
    expect([soundManager.isSoundEnabled(), told]).toEqual([false, ['gamePause', 'gameResume']]);
    const { level } = game;
    await pause();
    await press('BtnRestart');
    expect([owns(), words('levelShow'), standing()]).toEqual([[9, 0], '第2关', ['InGamePage']]);
    expect(game.level).not.toBe(level);
  });
});

describe('a level', () => {
  it('stands still while the player has something else to answer', async () => {
    await begin(9, 1);
    await game.open(NORMAL, 3);
    await settle();
    let seconds = 0;
    game.level.need(LevelBase).every(1, () => seconds++);
    const within = async (steps: number) => {
      const before = seconds;
      await game.steps(steps);
      return seconds - before;
    };
    expect(await within(181)).toBe(3);
    await game.press('SkipBtn');
    expect(await within(300)).toBe(0);
    stage.overlay.getBelow<Dialog>(Dialog)?.onTapBeside();
    expect(await within(181)).toBeGreaterThan(1);
    await press('TIpsBtn');
    expect(await within(300)).toBe(0);
    await press('Close');
    expect(await within(181)).toBeGreaterThan(1);
  });
});

describe('the win page', () => {
  beforeEach(async () => {
    await begin(9, 1);
    await game.open(NORMAL, 3);
    await settle();
    await game.press('LevelNode');
    // Haste in the moment of the win does not lose it.
    for (const button of ['RestartBtn', 'SkipBtn', 'BtnExit']) await game.press(button);
    await game.steps(240);
    expect([words('words'), owns()]).toEqual(['真厉害！', [9, 1]]);
  });

  it('goes on to the next level; hasty taps do nothing more, there or in that level', async () => {
    const next = game.find('BtnNext');
    game.press('BtnNext');
    await game.press('BtnNext');
    await game.steps(8);
    await game.press('LevelNode');
    await settle();
    expect(game.level.need(LevelBase).hadEnd).toBe(false);
    expect([owns(), words('levelShow'), next.isValid]).toEqual([[8, 1], '第4关', false]);
  });

  it('plays the level again that was just won', async () => {
    await press('BtnRestart');
    expect([owns(), words('levelShow')]).toEqual([[8, 1], '第3关']);
  });

  it('leads back to the hall, to the levels of its mode', async () => {
    await press('BtnExit');
    expect([gameManager.sceneName, words('title')]).toEqual(['hall', '闯关模式']);
    expect(game.isOpen(PAGE.WINPAGE)).toBe(false);
  });
});

describe('the level menu', () => {
  const progress = (far: number, unlocked: number[]) => ({
    [NORMAL]: { currLevel: far, farLevel: far, unlockLevleList: unlocked, maxLevel: 112 },
  });
  const look = (level: number) =>
    game.find(`Level${level}`).find('plate')?.need(Sprite).picture.replace('ui/level-', '');
  const looks = (...levels: number[]) => levels.map(look);

  async function open(
    keys: number,
    far: number,
    unlocked: number[],
    { power = 0, menu = PAGE.LEVELMENU } = {},
  ): Promise<void> {
    await begin(power, keys, progress(far, unlocked));
    await MainRoot.UISystem.OpenPage(menu, { mode: NORMAL });
    await settle();
  }

  it('tells open levels, the farthest and locked ones apart', async () => {
    await open(0, 5, [1, 2, 5]);
    expect(looks(1, 2, 3, 5, 6)).toEqual(['open', 'far', 'locked', 'far', 'locked']);
  });

  it('opens at the farthest level, with little more than what can be seen', async () => {
    await open(0, 90, [90]);
    expect(look(90)).toBe('far');
    const alive = game.find('list').children.filter((row) => row.active);
    expect(alive.length).toBeLessThan(12);
  });

  it('sells a locked level, which then starts without power, too', async () => {
    await open(3, 3, [1, 2, 3]);
    await press('Level4');
    await press('btOk');
    expect([owns(), looks(3, 4)]).toEqual([
      [0, 1],
      ['open', 'far'],
    ]);
    await press('Level5');
    expect(game.find('addUserProp').isLive).toBe(true);
    await press('btClose');
    await press('Level4');
    expect([owns(), words('levelShow')]).toEqual([[0, 1], '第4关']);
  });

  it('opens a level for a video where another menu offers that, but asks for power', async () => {
    await open(0, 3, [1, 2, 3], { power: 1, menu: PAGE.LEVELSKINMENU });
    await press('Level5');
    await press('btCancel');
    expect(looks(4, 5)).toEqual(['locked', 'locked']);
    await press('Level5');
    await press('btOk');
    expect([owns(), looks(4, 5)]).toEqual([
      [1, 0],
      ['locked', 'far'],
    ]);
    userService.setPower(0);
    await press('Level5');
    expect(game.find('addUserProp').isLive).toBe(true);
  });

  it('sells no two levels for the keys of one', async () => {
    await open(2, 3, [1, 2, 3]);
    const fingers = ['Level5', 'Level6'].map((name) => {
      const place = game.find(name).worldPosition;
      return [place, place];
    });
    await game.play([{ fingers, in: 'UIRoot' }]);
    await settle();
    for (let i = 0; i < 2; i++) await press('btOk');
    expect([owns(), looks(5, 6)]).toEqual([
      [0, 0],
      ['locked', 'far'],
    ]);
  });

  it('takes its offer along when another finger starts a level', async () => {
    await open(2, 3, [1, 2, 3]);
    const fingers = ['Level2', 'Level5'].map((name) => {
      const place = game.find(name).worldPosition;
      return [place, place];
    });
    await game.play([{ fingers, in: 'UIRoot' }]);
    await settle();
    expect([owns(), words('levelShow'), standing()]).toEqual([[0, 2], '第2关', ['InGamePage']]);
  });

  it('starts nothing when a tap becomes a scroll', async () => {
    await open(0, 1, [1, 2, 3]);
    const { x, y } = game.find('Level2').worldPosition;
    const drag = [
      { x, y },
      { x, y: y + 60 },
      { x, y },
    ];
    await game.play([{ draw: drag, in: 'UIRoot' }]);
    await settle();
    expect([game.isOpen(PAGE.LEVELMENU), game.isOpen(PAGE.INGAMEPAGE)]).toEqual([true, false]);
  });
});

it('charges for a level menu only when it opens', async () => {
  await begin(3, 0);
  const card = modeCard(NORMAL);
  card.need(Button).click = click(ModeBtn, 'OnEnterBtn', '0');
  await stage.showScene(() => new Node('scene', {}, card));
  const load = vi.spyOn(stage.bundles, 'load').mockRejectedValueOnce(new Error('offline'));
  await press(card.name);
  expect([owns(), game.isOpen(PAGE.LEVELMENU)]).toEqual([[3, 0], false]);
  load.mockRestore();
  await press(card.name);
  expect([owns(), game.isOpen(PAGE.LEVELMENU)]).toEqual([[2, 0], true]);
});

describe('a mode that videos open', () => {
  it('opens after the last one, without a price', async () => {
    await begin(3, 0);
    await stage.showScene(() => new Node('menu', {}, modeCard(WONDERFUL)));
    expect(words('AdProgress')).toBe('0:1');
    await press(`Mode${WONDERFUL}`);
    expect([owns(), userService.getModeUnlocked(WONDERFUL)]).toEqual([[3, 0], true]);
    expect(game.isOpen(PAGE.INGAMEPAGE)).toBe(true);
  });
});

describe('pages', () => {
  beforeEach(() => begin(9, 1));

  it('can be opened again after a failed load', async () => {
    const { load } = stage.bundles;
    stage.bundles.load = () => Promise.reject(new Error('offline'));
    expect(await MainRoot.UISystem.OpenPage(PAGE.MODEMENU)).toBe(false);
    expect(standing()).toEqual(['kvMessageBox']);
    stage.bundles.load = load;
    expect(await MainRoot.UISystem.OpenPage(PAGE.MODEMENU)).toBe(true);
    expect(game.isOpen(PAGE.MODEMENU)).toBe(true);
  });

  it('do not open late, over a scene that the player has gone to meanwhile', async () => {
    MainRoot.UISystem.OpenPage(PAGE.WINPAGE, { mode: NORMAL });
    MainRoot.UISystem.CloseAllPage();
    await settle();
    expect(game.isOpen(PAGE.WINPAGE)).toBe(false);
  });

  it('close when a finger taps beside the sheet of modes, not on it', async () => {
    await MainRoot.UISystem.OpenPage(PAGE.MODEMENU);
    await settle();
    const open: boolean[] = [];
    for (const y of [-300, -600]) {
      await game.play([{ tap: { x: 0, y }, in: 'UIRoot' }, { wait: 1 }]);
      open.push(game.isOpen(PAGE.MODEMENU));
    }
    expect(open).toEqual([true, false]);
  });

  it('run what closing brings once, and for their latest opening', async () => {
    const closed: string[] = [];
    const open = (name: string) =>
      MainRoot.UISystem.OpenPage(PAGE.MODEMENU, { onClose: () => closed.push(name) });
    await open('first');
    await open('second');
    MainRoot.UISystem.ClosePage(PAGE.MODEMENU);
    MainRoot.UISystem.ClosePage(PAGE.MODEMENU);
    expect(closed).toEqual(['second']);
  });
});

describe('boxes', () => {
  beforeEach(() => begin(9, 1));

  it('show one loading box for all that ask, gone at the first word', async () => {
    uiModule.showLoading('一');
    uiModule.showLoading('二');
    expect(words('lbLoadText')).toBe('二');
    uiModule.hideLoading();
    await settle();
    expect(standing()).toEqual([]);
  });

  it('let play go on below a message, which goes by itself', async () => {
    for (let i = 0; i < 10; i++) uiModule.showMessageBox('瓶中水满了');
    await game.steps(12);
    await game.open(NORMAL, 1);
    await game.press('LevelNode');
    expect(game.level.need(Easy).hadEnd).toBe(true);
    await game.steps(200);
    expect(() => game.find('kvMessageBox')).toThrow();
  });

  it('show what was got, except power', async () => {
    await uiModule.showGetRewarded(REWARD_TYPE.POWER, 5);
    expect(standing()).toEqual([]);
    await uiModule.showGetRewarded(REWARD_TYPE.KEY, 2.9);
    await settle();
    expect(words('lbCount')).toBe('×2');
    await press('btKnow');
    expect(standing()).toEqual([]);
  });

  it('change the switches for music, effects and vibration', async () => {
    await uiModule.showFramePrefab('preload/control/gameSetting');
    await settle();
    await press('yxsoundItem');
    await press('vibrateItem');
    expect([
      soundManager.isSoundEnabled(),
      soundManager.isyxSoundEnabled(),
      soundManager.isVibrateEnabled(),
    ]).toEqual([true, false, false]);
    await press('Close');
    expect(standing()).toEqual([]);
  });

  it('give much power for three videos, once', async () => {
    await uiModule.showInfinityPower(0);
    await settle();
    expect(words('videoCount')).toBe('(0/3)');
    for (let i = 0; i < 3; i++) await press('btLook');
    expect([owns(), standing()]).toEqual([[1008, 1], []]);
    await uiModule.showInfinityPower(1);
    expect(words('message')).toBe('无限畅玩 30分钟 已解锁');
  });

  it('take the rest of much power back when its time is over, and let power come back', async () => {
    let now = Date.now();
    stage.now = () => now;
    const pass = async (seconds: number) => {
      now += seconds * 1000;
      await game.steps(70);
    };
    userService.setPower(20, false, true);
    await uiModule.showInfinityPower(1);
    await settle();
    for (let i = 0; i < 3; i++) await press('btLook');
    // The counter fetches the clock when it needs one.
    await import('../../framework/boxes/powerClock');
    await gameManager.showScene('hall', () => new Node('hall', {}, powerCounter()));
    userService.setPower(-3, true, true);
    await pass(29 * 60);
    expect(owns()).toEqual([1016, 1]);
    await pass(61);
    expect([owns(), standing()]).toEqual([[20, 1], ['infinitypower']]);

    gameConfig.CAN_REST_POWER = 1;
    await gameManager.showScene('hall', () => new Node('hall', {}, powerCounter()));
    userService.setPower(8);
    await pass(10);
    expect(words('lbResetPower')).toBe('00:50');
    await pass(50);
    expect(owns()).toEqual([9, 1]);
    await pass(3600);
    expect([owns(), words('lbResetPower')]).toEqual([[10, 1], '00:00']);

    // New players may begin with less, and have spent none yet.
    userService.setPower(8);
    stage.storage.set('user-power-time', '');
    await pass(1);
    await pass(60);
    expect(owns()).toEqual([9, 1]);
  });
});
