import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { sounds } from '../generated/assets';
import { Node, stage } from '../stage';
import { onLog } from '../stage/log';
import { type Playing, silence } from '../stage/sound';
import { memory } from '../stage/storage';
import { reportPointers } from '../stage/touch';
import { steps } from '../testing/steps';
import { GetAngle, keepDecimals, numberInTheArea } from './data_control';
import { GAME_EVENT } from './events';
import { gameManager } from './gameManager';
import { settings } from './hosts/settings';
import { getUnlockLevel, loadFirstPlayerTime, setUnlockLevel } from './milestones';
import { GAME_MODE, gameMode_json, SCENE_MODE } from './modes';
import { ossService } from './ossService';
import { button } from './parts';
import { soundManager } from './soundManager';
import { userService } from './userService';

let faults = 0;
onLog((level) => {
  if (level === 'error') faults++;
});

async function load(texts: Record<string, string>): Promise<void> {
  stage.storage = memory(texts);
  await userService.loadService();
  await soundManager.loadManager();
}

beforeEach(() => {
  faults = 0;
});

describe('what the player owns', () => {
  it.each([
    // Power before, change, relative, over the maximum, power after, does the refill clock start
    [10, -1, true, true, 9, true],
    [11, -2, true, true, 9, true],
    [15, -1, true, true, 14, false],
    [3, -5, true, true, 0, false],
    [9500, 999, true, true, 9999, false],
    [4, 20, false, false, 10, false],
    [4, Number.NaN, true, true, 4, false],
  ])('has power %s, then %s (relative: %s, over: %s): %s', async (...row) => {
    const [before, change, relative, over, after, restarts] = row;
    await load({ 'user-power': String(before), 'user-power-time': '7' });
    userService.setPower(change, relative, over);
    expect(userService.getPower()).toBe(after);
    expect(stage.storage.get('user-power')).toBe(String(after));
    expect(stage.storage.get('user-power-time') !== '7').toBe(restarts);
  });

  it('keeps no more keys than the maximum, and always tells', async () => {
    await load({ 'user-key': '9' });
    let told = 0;
    stage.bus.on(GAME_EVENT.UPDATE_KEY, () => told++);
    userService.setKey(2);
    userService.setKey(1);
    expect([userService.getKey(), told]).toEqual([10, 2]);
    userService.setKey(Number.NaN);
    expect([userService.getKey(), faults]).toEqual([10, 1]);
  });
});

it('keeps milestones of the player', async () => {
  await load({});
  stage.now = () => 5000;
  expect([getUnlockLevel(), loadFirstPlayerTime()]).toEqual([0, 5000]);
  stage.now = () => 9000;
  setUnlockLevel(4);
  setUnlockLevel(2, true);
  expect([getUnlockLevel(), loadFirstPlayerTime()]).toEqual([6, 5000]);
});

it('opens some modes over the running scene, which is back when they close', async () => {
  const row = gameMode_json[GAME_MODE.FDDS] ?? expect.fail();
  row.sceneMode = SCENE_MODE.PREFAB;
  const prefabs = { [row.sceneName]: async () => () => new Node('over') };
  stage.bundles.offer({ [row.name]: async () => ({ prefabs }) });
  await stage.showScene(() => new Node('hall'));
  const { canvas } = stage;
  expect([await gameManager.selectMode(row.type), canvas.child('modeOver')?.isLive]).toEqual([
    true,
    true,
  ]);
  await gameManager.returnMainScene();
  await steps(1);
  expect([stage.canvas === canvas, canvas.child('modeOver')]).toEqual([true, undefined]);
  delete row.sceneMode;
});

it('finds the files of its host, and others for a build that is tested', () => {
  stage.now = () => 600_000;
  expect(ossService.getPlatformUrl()).toBe('./oss/qmvr/h5-1.0.2.json?time=2');
  settings.isProduction = false;
  expect(ossService.getPlatformUrl()).toBe('./oss/qmvr/h5-1.0.2-test.json?time=2');
  settings.isProduction = true;
});

describe('sounds', () => {
  const play = vi.fn(silence.play);
  beforeEach(async () => {
    stage.speaker = { ...silence, play };
    play.mockClear();
    await load({});
  });
  afterEach(() => {
    stage.speaker = silence;
  });
  const played = () => play.mock.calls.map(([name]) => name);

  it('come from the game’s bundle, else from the level’s', () => {
    soundManager.levelBundle = 'swjzMode';
    // Whoever calls from outside isn't checked by the compiler.
    const manager: { playSound(name: string): unknown } = soundManager;
    for (const name of ['cuo', 'slide', 'pushBoxMode/stuck']) manager.playSound(name);
    expect(played()).toEqual(['gameBundle/cuo', 'swjzMode/slide', 'pushBoxMode/stuck']);
    expect([manager.playSound('no such'), faults]).toEqual([null, 1]);
  });

  it('answer each tap of a button', async () => {
    await stage.showScene(() => new Node('scene', {}, button({ colour: 'green' })));
    for (const phase of ['down', 'up'] as const) {
      reportPointers({ pointer: 1, phase, x: stage.width / 2, y: stage.height / 2 });
      await steps(1);
    }
    expect(played()).toEqual(['gameBundle/anNiu']);
  });

  it('let the music step back while somebody speaks', async () => {
    soundManager.playMusic('dating');
    const music: Playing = play.mock.results[0].value;
    const usual = music.volume;
    soundManager.playSound('swjzMode/kuaiqichuang');
    expect(music.volume).toBeLessThan(usual / 2);
    await steps(60 * sounds['swjzMode/kuaiqichuang'].seconds + 2);
    expect(music.volume).toBe(usual);
  });

  it('obey the player’s switches', () => {
    soundManager.setyxSoundEnabled(false);
    soundManager.setSoundEnabled(false);
    soundManager.playSound('cuo');
    soundManager.playMusic('dating');
    soundManager.Volume = 0.5;
    expect([played(), soundManager.Volume]).toEqual([[], 1]);
    soundManager.setSoundEnabled(true);
    expect(played()).toEqual(['gameBundle/dating']);
  });
});

it.each([
  ['inside', numberInTheArea(3, 3, 5), true],
  ['outside', numberInTheArea(5.1, 3, 5), false],
  ['cut', keepDecimals(3.149), '3.14'],
  ['padded', keepDecimals(3), '3.00'],
  ['tiny', keepDecimals(0.0000001, 3), '0.000'],
  ['no digits', keepDecimals(3.9, 0), '3'],
  ['no zeros', keepDecimals(3.0001, 2, true), '3'],
  ['some zeros', keepDecimals(3.104, 2, true), '3.10'],
  ['not padded', keepDecimals(3.1, 2, true), '3.1'],
])('has small tools: %s', (_, made, expected) => {
  expect(made).toBe(expected);
});

it('measures angles clockwise from the reference', () => {
  const vectors = [
    [1, 0],
    [-1, 0],
    [0, -1],
    [0, 3],
    [1, 1],
  ];
  expect(vectors.map(([x, y]) => GetAngle({ x, y }))).toEqual([90, -90, 180, 0, 45]);
  expect(GetAngle({ x: 0, y: -1 }, { x: 1, y: 0 })).toBe(90);
});
