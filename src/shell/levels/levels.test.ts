/*
 * Drives a small trial level through the real shell: from loading and charging, through touches
 * and verdicts, to the stored progress. Before each test, restart starts a new game, offers
 * bundles made up here and puts a new LevelSystem over small lists. The level writes what happens
 * to it into told, which the tests read and empty between actions. The switch online makes its
 * bundles fail. The progress tests restart with a stored record, or with what the previous game
 * had saved.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { gameManager } from '../../framework/gameManager';
import { userService } from '../../framework/userService';
import { distance, Node, type Prefab, sprite, stage } from '../../stage';
import { type Player, startGame } from '../../testing/player';
import { playLevel } from '../pages/play';
import { GAME_MODE, LevelBase, type LevelInfo, MainRoot, overPage, PAGE, TOUCH_TYPE } from '.';
import type { LevelEntry, LevelLists } from './LevelInfo';
import { LevelSystem } from './LevelSystem';
import { upTo } from './progress';

const { NORMAL, RED_BLOCK, SURROUND } = GAME_MODE;

/**
 * Words from Init and onLoad, and gestures as [kind, offset, delta], in the order they came.
 */
const told: unknown[] = [];

/** Won by a tap on the right, lost by one on the left. */
class Sides extends LevelBase {
  override async Init(info: LevelInfo): Promise<void> {
    super.Init(info);
    told.push(`Init ${info.title} of mode ${info.mode}`);
    this.RegisterTouchMove(
      this.node,
      (kind, offset, delta) => told.push([kind, offset, delta]),
      undefined,
      { fingers: 2 },
    );
  }
  override onLoad(): void {
    told.push('onLoad');
    this.node.onTouch({
      end: (touch) => {
        const place = touch.in(this.node);
        if (place.x > 0) this.Win(place);
        // This runs after a win, too: a tap on the right calls Win and then Lose within the same
        // touch, so the level itself has to let the first verdict stand.
        this.Lose(place);
      },
    });
  }
}

/**
 * Its middle is x = 0, so the taps at 50 and -50 fall into different halves.
 */
const sides: Prefab = () => new Node('level', { width: 600, height: 600 }).add(Sides);

/**
 * Bundle and name together lead to 'Level/sides' in the trial bundle. What is given in more wins
 * over these defaults.
 */
const entry = (title: string, more: Partial<LevelEntry> = {}): LevelEntry => ({
  family: '',
  solution: '',
  bundleName: 'trial',
  title,
  name: 'sides',
  tips: '',
  winText: '',
  loseText: '',
  ...more,
});

let game: Player;
let online = true;

/**
 * Looks at online when it is called, so a test can cut the network between two loads without
 * offering the bundles again.
 */
const fetched = async (prefab: Prefab): Promise<Prefab> => {
  if (!online) throw new Error('offline');
  return prefab;
};

/**
 * RED_BLOCK has no list here, and no bundle holds the prefab named 'gone': these are the two ways
 * to fail without a network fault.
 */
const lists = {
  [NORMAL]: { 1: entry('one'), 2: entry('two', { host: RED_BLOCK }), 3: entry('three') },
  [SURROUND]: { 1: entry('missing', { name: 'gone' }) },
};

async function restart(
  texts?: Record<string, string>,
  known: LevelLists = lists,
): Promise<LevelSystem> {
  game = await startGame(texts);
  stage.bundles.offer({
    trial: async () => ({ prefabs: { 'Level/sides': () => fetched(sides) } }),
    redBlock: async () => {
      // Waited for only because it throws while offline, so that this host scene fails along with
      // the level.
      await fetched(sides);
      return { scene: async () => () => new Node('red', {}, new Node('GamePlayLayer')) };
    },
    // Does not ask fetched, so the way back to the hall stays open while offline.
    hall: async () => ({ scene: async () => () => new Node('hall') }),
  });
  // Comes after startGame, which has put the given texts into storage by then.
  MainRoot.LevelSystem = new LevelSystem(known);
  return MainRoot.LevelSystem;
}

let levels: LevelSystem;
beforeEach(async () => {
  online = true;
  levels = await restart();
  // Emptied last, so that each test sees only its own reports.
  told.length = 0;
});

function expectHall(): void {
  expect(gameManager.sceneName).toBe('hall');
  expect(game.isOpen(PAGE.INGAMEPAGE)).toBe(false);
}

const win = { tap: { x: 50, y: 0 } };
const lose = { tap: { x: -50, y: 0 } };

describe('a level', () => {
  it('prepares itself before it enters the scene and is told the mode it was met in', async () => {
    await game.open(NORMAL, 2);
    // Level 2 borrows its scene from RED_BLOCK, yet has to hear mode 0, in whose list it stands.
    expect(told).toEqual(['Init two of mode 0', 'onLoad']);
    expect(game.level.parent?.name).toBe('GamePlayLayer');
    expect(game.isOpen(PAGE.INGAMEPAGE)).toBe(true);
  });

  it('ends once: a win is stored before its page comes', async () => {
    await game.open(NORMAL, 1);
    await game.play([win, lose]);
    await game.steps(80);
    // The win is stored by step 80 while its page is still closed; the page opens within the next
    // 20 steps.
    expect([game.isOpen(PAGE.WINPAGE), levels.GetCurrLevel(NORMAL)]).toEqual([false, 2]);
    await game.steps(20);
    expect([game.isOpen(PAGE.WINPAGE), levels.GetCurrLevel(NORMAL)]).toEqual([true, 2]);
    expect(game.isOpen(PAGE.LOSEPAGE)).toBe(false);
    expect(game.faults).toEqual([]);
  });

  it.each([
    ['in the middle', 0, 0],
    ['in the upper corner', 340, 380],
    ['at the foot', -300, -500],
  ])('shows first who is to blame %s; the cross leaves him in sight', async (_, x, y) => {
    await game.open(NORMAL, 1);
    const rock = new Node('rock', { x, y, width: 90, height: 90 });
    game.level.append(rock);
    game.level.need(Sides).Lose(rock);
    await game.steps(15);
    expect(game.find('ring').position).toEqual({ x, y });
    expect(game.level.find('cross')).toBeUndefined();
    await game.steps(40);
    const cross = game.find('cross');
    // Half of the rock's 90 plus 120 for the cross: farther apart than that, their circles do not
    // meet. spotOf gives the rock a little more, 90 / 2 + 12 = 57.
    expect(distance(cross.worldPosition, rock.worldPosition)).toBeGreaterThan(45 + 120);
    expect(Math.abs(cross.worldPosition.x)).toBeLessThan(375 - 120);
  });

  it('lets the tick hide nobody', async () => {
    await game.open(NORMAL, 1);
    // castOf finds figures by the start of their picture's name; a plain node like the rock above
    // would not count as one.
    const sheep = sprite('figures/sheep-happy', { height: 120 });
    game.level.append(sheep);
    game.level.need(Sides).Win();
    await game.steps(40);
    const tick = game.find('tick');
    expect(distance(tick.worldPosition, sheep.worldPosition)).toBeGreaterThan(60 + 120);
  });

  it('lays things over the page, but under its tips, and takes them along', async () => {
    await game.open(NORMAL, 1);
    const cover = new Node('cover', { width: 750, height: 1334 });
    cover.onTouch({ start: () => told.push('covered') });
    overPage(game.level).append(cover);
    // Drops the reports of Init and onLoad, so that only touches on the cover are left to compare.
    told.length = 0;
    await game.press('RestartBtn');
    expect(told).toEqual(['covered']);
    await MainRoot.UISystem.OpenPage(PAGE.TIPSPAGE, { tips: '试试看' });
    await game.steps(60);
    await game.press('Close');
    // Still a single report: the tips lie above the cover, so this press did not reach it.
    expect(told).toEqual(['covered']);
    await game.open(NORMAL, 3);
    // The old level went when the new one opened, and its Cover component destroyed the layer with
    // all that lay on it.
    expect(cover.isValid).toBe(false);
  });

  it('counts no win when the player has left before the page opens', async () => {
    await game.open(NORMAL, 1);
    await game.play([win]);
    await game.open(NORMAL, 1);
    // Twice as long as the page needs after a win, so a late one would show.
    await game.steps(200);
    expect([game.isOpen(PAGE.WINPAGE), levels.GetCurrLevel(NORMAL)]).toEqual([false, 1]);
  });

  it('counts a win whose page can not be loaded, and leads back to the hall', async () => {
    await game.open(NORMAL, 1);
    // Set once the level is open, so that the single refusal is left for the win page.
    vi.spyOn(MainRoot.UISystem, 'OpenPage').mockResolvedValueOnce(false);
    await game.play([win]);
    await game.steps(110);
    expect(levels.GetCurrLevel(NORMAL)).toBe(2);
    expectHall();
  });

  it('tells a slide of two fingers from a pinch', async () => {
    await game.open(NORMAL, 1);
    // Each pair holds the x where a finger starts and ends. All fingers move within one step, and
    // the kinds are returned in the order they were reported.
    const kinds = async (...fingers: [number, number][]) => {
      told.length = 0;
      const lines = fingers.map(([from, to]) => [
        { x: from, y: 0 },
        { x: to, y: 0 },
      ]);
      await game.play([{ fingers: lines, seconds: 1 / 60 }]);
      return told.map((report) => (Array.isArray(report) ? report[0] : report));
    };
    const { SINGLE, DOUBLE_SLIDER, DOUBLE_ZOOM } = TOUCH_TYPE;
    expect(await kinds([-100, -60])).toEqual([SINGLE]);
    // Both fingers go 40 to the right, so the cosine is 1600 / (40 * 40) = 1, above SAME_WAY. Each
    // finger that moves brings a report of its own.
    expect(await kinds([-100, -60], [-10, 30])).toEqual([DOUBLE_SLIDER, DOUBLE_SLIDER]);
    // Opposite ways give a cosine of -1. The distance grows from 200 to 400, a ratio of 2; the
    // change is 2 - 1 = 1 in the first report and 2 - 2 = 0 in the second.
    expect(await kinds([-100, -200], [100, 200])).toEqual([DOUBLE_ZOOM, DOUBLE_ZOOM]);
    // Both reports of a step carry the whole pinch; the change since the last one counts once.
    expect(told).toEqual([
      [DOUBLE_ZOOM, { x: 2, y: 2 }, { x: 1, y: 1 }],
      [DOUBLE_ZOOM, { x: 2, y: 2 }, { x: 0, y: 0 }],
    ]);
  });
});

describe('the road into a level', () => {
  it('loads and charges once when it is asked for twice', async () => {
    const power = userService.getPower();
    // The second call comes while the first is still loading and is turned down.
    expect(await Promise.all([playLevel(NORMAL), playLevel(NORMAL)])).toEqual([true, false]);
    expect(userService.getPower()).toBe(power - 1);
    expect(told).toEqual(['Init one of mode 0', 'onLoad']);
  });

  it('costs nothing when it fails, leads back to the hall and can be tried again', async () => {
    await game.open(NORMAL, 1);
    const power = userService.getPower();
    online = false;
    expect(await playLevel(NORMAL, 2)).toBe(false);
    // The failed load has neither taken power nor moved the current level to 2.
    expect([userService.getPower(), levels.GetCurrLevel(NORMAL)]).toEqual([power, 1]);
    expect(game.find('kvMessageBox')).toBeDefined();
    await game.steps(30);
    expectHall();
    online = true;
    expect(await playLevel(NORMAL, 2)).toBe(true);
    expect([userService.getPower(), levels.GetCurrLevel(NORMAL)]).toEqual([power - 1, 2]);
  });

  it('ends in the hall for a prefab that nobody has and a mode without levels', async () => {
    expect(await levels.LoadLevel(SURROUND)).toBe(false);
    expect(await levels.LoadLevel(RED_BLOCK)).toBe(false);
    expect(levels.GetCurrLevel(SURROUND)).toBe(1);
  });
});

describe('progress', () => {
  it('begins again after the last level, which leaves all unlocked', () => {
    // Past the last level it starts over at 1, while 0 leads to the last one.
    expect([4, 3, 0, 7].map((level) => levels.realNum(level, NORMAL))).toEqual([1, 3, 3, 1]);
    levels.ChangeLevel(3, NORMAL);
    levels.AddLevel(NORMAL);
    expect(levels.GetSignleLevelInfo(NORMAL)?.title).toBe('one');
    // Winning level 3 unlocks 4, one past the end, but the farthest level stays 3. Level 2 was
    // jumped over and is not in the list.
    expect([levels.GetFarLevel(NORMAL), levels.GetUnlockLevel(NORMAL)]).toEqual([3, [1, 3, 4]]);
  });

  it('is capped where a list became shorter, and unlocks what an old record had reached', async () => {
    const saved = {
      counts: 'places',
      0: { currLevel: 9, farLevel: 2 },
      11: { farLevel: 8, unlockLevleList: [5, 8] },
    };
    levels = await restart({ level_Save_Content: JSON.stringify(saved) });
    // 9 is cut to the last level, 3. Without a stored list, farLevel 2 unlocks 1 and 2, and the
    // current level adds 3.
    expect([levels.GetCurrLevel(NORMAL), levels.GetUnlockLevel(NORMAL)]).toEqual([3, [1, 2, 3]]);
    // farLevel is cut to the one level there is, but the stored 5 and 8 are kept for a longer
    // list.
    expect([levels.GetFarLevel(SURROUND), levels.GetUnlockLevel(SURROUND)]).toEqual([1, [1, 5, 8]]);
  });

  /** A list with gaps, as long as its other levels are still to come. */
  const some = (...numbers: number[]): LevelLists => ({
    [NORMAL]: Object.fromEntries(numbers.map((number) => [number, entry(`level ${number}`)])),
  });
  // Hands what this game has stored to the next restart.
  const saved = () => ({ level_Save_Content: stage.storage.get('level_Save_Content') ?? '' });

  it('stays with its levels when others come between them', async () => {
    levels = await restart({}, some(2, 5, 9));
    expect([levels.GetCurrLevel(NORMAL), levels.GetMaxLevel(NORMAL)]).toEqual([1, 9]);
    // A number without a level moves up to the next that has one: 1 to 2 and 6 to 9. 10 lies past
    // the end and goes round to 2.
    expect([1, 5, 6, 10].map((level) => levels.realNum(level, NORMAL))).toEqual([2, 5, 9, 2]);
    levels.ChangeLevel(2, NORMAL);
    levels.AddLevel(NORMAL);
    levels.ChangeLevel(9, NORMAL);
    levels = await restart(saved(), some(...upTo(12)));
    expect(levels.GetCurrLevel(NORMAL)).toBe(9);
    // Up to the one after the won level; what a purchase jumped over stays locked.
    expect(levels.GetUnlockLevel(NORMAL)).toEqual([1, 2, 3, 4, 5, 9]);
  });

  it('is counted anew, once, where it was saved by positions in the first lists', async () => {
    // Must match the start of the NORMAL row in firstRelease: number n in the old record stands
    // for places[n - 1].
    const places = [1, 3, 9, 10, 11, 12, 13, 15, 17, 18, 34, 60];
    const record = { currLevel: 4, farLevel: 12, unlockLevleList: [1, 2, 3, 4, 12], maxLevel: 27 };
    levels = await restart(
      { level_Save_Content: JSON.stringify({ 0: record }) },
      some(...upTo(99)),
    );
    const progress = () => [
      levels.GetCurrLevel(NORMAL),
      levels.GetFarLevel(NORMAL),
      levels.GetUnlockLevel(NORMAL),
    ];
    // Number 4 becomes 10 and number 12 becomes 60. Numbers 1 to 4 were open without a gap, so all
    // of 1 to 10 opens; 11 was not, so 60 stands alone.
    const expected = [places[3], places[11], [...upTo(places[3]), places[11]]];
    expect(progress()).toEqual(expected);
    levels.ChangeLevel(places[3], NORMAL);
    // A second conversion would show here: 10 would be read as a number again and become 18.
    levels = await restart(saved(), some(...upTo(99)));
    expect(progress()).toEqual(expected);
  });
});
