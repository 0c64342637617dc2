import { beforeEach, describe, expect, it, vi } from 'vitest';
import { modePower } from './framework/gameConfig';
import { GAME_MODE } from './framework/modes';
import { soundManager } from './framework/soundManager';
import { userService } from './framework/userService';
import { MainRoot } from './shell/levels';
import { stage } from './stage';
import { memory } from './stage/storage';
import { boot } from './start';
import { steps } from './testing/steps';

const { NORMAL, ONE_DRAW, WONDERFUL } = GAME_MODE;

let messages: string[];
let restarts: number;

const start = (): Promise<void> =>
  boot(
    (message) => messages.push(message),
    () => restarts++,
  );

beforeEach(() => {
  messages = [];
  restarts = 0;
  stage.storage = memory();
  stage.fetchJson = async () => ({});
});

const owned = () => ({
  power: userService.getPower(),
  keys: userService.getKey(),
  coins: userService.getCoins(),
  unlocked: userService.getModeUnlocked(WONDERFUL),
  videos: userService.getModeAdCount(WONDERFUL),
  effects: soundManager.isyxSoundEnabled(),
  level: MainRoot.LevelSystem.GetCurrLevel(ONE_DRAW),
});

const newcomer = {
  power: 15,
  keys: 1,
  coins: 5,
  unlocked: false,
  videos: 0,
  effects: true,
  level: 1,
};

describe('the start', () => {
  it('gives a new player the tunables that were fetched', async () => {
    stage.fetchJson = async () => ({ NORMAL_KEY: 3, NORMAL_POWER: 20 });
    await start();
    expect(owned()).toEqual({ ...newcomer, power: 20, keys: 3 });
  });

  it('takes over and keeps only declared tunables that are sound', async () => {
    stage.fetchJson = async () => ({
      NORMAL_KEY: '7',
      NORMAL_POWER: null,
      MAX_KEY: [1],
      CONSUME_PASS_KEY: -2,
      MODE_VIDEO_COUNT: { [NORMAL]: Infinity },
      MENU_SHOW_MODE: [null, ONE_DRAW, {}],
      toString: 'x',
      more: 'x'.repeat(1e6),
      MODE_POWER: { [NORMAL]: 2 },
    });
    await start();
    expect(owned()).toEqual(newcomer);
    // A mode that the table forgets costs nothing, and nobody's power becomes "not a number".
    expect([modePower(NORMAL), modePower(ONE_DRAW)]).toEqual([2, 0]);
    const kept = { MODE_POWER: { [NORMAL]: 2 }, MENU_SHOW_MODE: [ONE_DRAW] };
    expect(JSON.parse(stage.storage.get('oss-config') ?? '')).toEqual(kept);
  });

  it('tries again without a network, and the third time goes on with the last values', async () => {
    stage.fetchJson = async () => ({ NORMAL_KEY: 3 });
    await start();
    stage.fetchJson = () => Promise.reject(new Error('offline'));
    for (const time of [1, 2]) {
      start();
      await steps(89);
      expect([messages.length, restarts]).toEqual([time, time - 1]);
      await steps(2);
      expect(restarts).toBe(time);
    }
    await start();
    expect(owned()).toEqual({ ...newcomer, keys: 3 });
  });

  it('waits eight seconds for tunables that never come', async () => {
    vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout'] });
    stage.fetchJson = () => new Promise(() => {});
    const started = start();
    await vi.advanceTimersByTimeAsync(8000);
    await started;
    vi.useRealTimers();
    expect([owned(), messages]).toEqual([newcomer, []]);
  });
});

/** Plays a little, so that everything is stored. */
async function store(): Promise<Record<string, string>> {
  const texts: Record<string, string> = {};
  const store = memory();
  stage.storage = {
    ...store,
    set(key, text) {
      texts[key] = text;
      store.set(key, text);
    },
  };
  await start();
  userService.setPower(-4, true, true);
  userService.setKey(2);
  userService.setCoins(10, true);
  userService.addModeAdCount(WONDERFUL);
  userService.UnlockMode(WONDERFUL);
  soundManager.setyxSoundEnabled(false);
  MainRoot.LevelSystem.ChangeLevel(2, ONE_DRAW);
  return texts;
}

const reached = {
  power: 11,
  keys: 3,
  coins: 15,
  unlocked: true,
  videos: 1,
  effects: false,
  level: 2,
};

describe('what is stored', () => {
  it('is there again after a restart', async () => {
    await store();
    await start();
    expect(owned()).toEqual(reached);
  });

  it('keeps what another tab has stored meanwhile', async () => {
    await start();
    const progress = { [NORMAL]: { currLevel: 3, farLevel: 3, unlockLevleList: [1, 2, 3] } };
    const other = { 'user-key': '5', level_Save_Content: { counts: 'places', ...progress } };
    stage.storage.set('user-key', other['user-key']);
    stage.storage.set('level_Save_Content', JSON.stringify(other.level_Save_Content));
    userService.setKey(2);
    MainRoot.LevelSystem.ChangeLevel(2, ONE_DRAW);
    expect(owned()).toMatchObject({ keys: 7, level: 2 });
    expect(MainRoot.LevelSystem.GetUnlockLevel(NORMAL)).toEqual([1, 2, 3]);
  });

  it('may be damaged: the game starts, and the undamaged rest is kept', async () => {
    const texts = await store();
    const parts: Record<string, (keyof typeof reached)[]> = {
      'user-power': ['power'],
      'user-key': ['keys'],
      'user-coins': ['coins'],
      'user-unlock-mode': ['unlocked'],
      'user-mode-adCount': ['videos'],
      'sound-manager-key': ['effects'],
      level_Save_Content: ['level'],
    };
    const garbage = (text: string) => [
      text.slice(0, -1),
      text.slice(0, text.length / 2),
      '',
      'null',
      '[]',
      '{}',
      '"x"',
      'NaN',
      '-1',
      '1e999',
      '[null,{}]',
      '\u0000',
      '{"5":[]}',
      '{"5":{"currLevel":"2","farLevel":-3,"unlockLevleList":{"length":9}}}',
      '{"__proto__":{"5":{"currLevel":3}},"constructor":1,"100":"1"}',
      `{"5":{"farLevel":9007199254740991,"currLevel":1e300}}`,
      `{"5":{"unlockLevleList":[${'9,'.repeat(1e5)}1]}}`,
      '['.repeat(1e5),
    ];
    for (const [key, text] of Object.entries(texts)) {
      for (const damaged of garbage(text)) {
        stage.storage = memory({ ...texts, [key]: damaged });
        await start();
        const now = owned();
        const what = `${key}: ${damaged.slice(0, 80)}`;
        for (const part of Object.keys(reached) as (keyof typeof reached)[])
          if (!parts[key]?.includes(part)) expect(now[part], what).toBe(reached[part]);
        const numbers = [now.power, now.keys, now.coins, now.videos, now.level];
        expect(
          numbers.every((number) => Number.isFinite(number) && number >= 0),
          what,
        ).toBe(true);
        expect(now.level, what).toBeGreaterThan(0);
        // It can be written again.
        MainRoot.LevelSystem.AddLevel(ONE_DRAW);
        userService.addModeAdCount(WONDERFUL);
      }
    }
  });
});
