import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Node, stage } from '../stage';
import { onLog } from '../stage/log';
import { silence } from '../stage/sound';
import { memory } from '../stage/storage';
import { reportPointers } from '../stage/touch';
import { steps } from '../testing/steps';
import { GetAngle } from './data_control';
import { GAME_EVENT } from './events';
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
    for (const name of ['cuo', 'slide']) soundManager.playSound(name);
    expect(played()).toEqual(['gameBundle/cuo', 'swjzMode/slide']);
    expect([soundManager.playSound('no such'), faults]).toEqual([null, 1]);
  });

  it('answer each tap of a button', async () => {
    await stage.showScene(() => new Node('scene', {}, button({ colour: 'green' })));
    for (const phase of ['down', 'up'] as const) {
      reportPointers({ pointer: 1, phase, x: stage.width / 2, y: stage.height / 2 });
      await steps(1);
    }
    expect(played()).toEqual(['gameBundle/anNiu']);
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
