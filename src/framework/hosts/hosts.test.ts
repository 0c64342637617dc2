/*
 * Runs the host adapters against small fakes of the objects that hosts put beside the game.
 * `adapterFor` puts the fakes in place, lets `findHost` choose and prepares the adapter; the tests
 * then compare what the game is told and what the host was asked for. The fakes write into the
 * shared `calls`, and `outcome` decides how the next video ends. Storage, scene, advert and
 * `calls` are new for each test, and the fake globals go after it, but `outcome` stays as the last
 * test left it.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { wxApi } from '../../spare/wxApi';
import { Component, Node, type Reading, stage } from '../../stage';
import { silence } from '../../stage/sound';
import { memory } from '../../stage/storage';
import { settled, steps } from '../../testing/steps';
import { gameConfig } from '../gameConfig';
import type { MiniApp } from '../miniApp';
import { miniGameService } from '../miniGameService';
import { SOUND_LOCAL_KEY, soundManager } from '../soundManager';
import { findHost } from './findHost';
import type { Answers } from './globals';
import { AccelerometerMgr } from './motion';

/** What the host under test was asked for. */
let calls: unknown[][] = [];
/**
 * Makes a fake host method that notes its name and arguments and answers nothing.
 */
const call =
  (name: string) =>
  (...given: unknown[]): void => {
    // Looks up `calls` at the time of the call, so fakes made once for a whole group still write
    // into the array that `beforeEach` has renewed.
    calls.push([name, ...given]);
  };

/**
 * The first two end in a closed video, with `isEnded` true or false; 'no video' makes `load`
 * reject, and 'not shown' makes `show` reject.
 */
type Outcome = 'seen' | 'left early' | 'no video' | 'not shown';

/** A host's video that ends as told. */
function videoAd(outcome: () => Outcome) {
  // Open to the tests, which check that an adapter takes its listener back after each video.
  const listeners = new Set<(result?: { isEnded: boolean }) => void>();
  const fault = { errCode: 1004 };
  return {
    listeners,
    load: async () => {
      if (outcome() === 'no video') throw fault;
    },
    show: async () => {
      if (outcome() === 'not shown') throw fault;
      // Some hosts tell it twice.
      const tell = () => {
        // Asks for the outcome only when the video closes. An adapter that has called `offClose`
        // by the second round is not told again.
        for (const hear of listeners) hear({ isEnded: outcome() === 'seen' });
      };
      // Put off until `show` has resolved, as a player closes a video some time after it appears.
      setImmediate(tell);
      setImmediate(tell);
    },
    onClose: (hear: () => void) => void listeners.add(hear),
    offClose: (hear: () => void) => void listeners.delete(hear),
  };
}

/**
 * Handed over as a function, so a test can change the outcome after the adapter has already made
 * its advert.
 */
let outcome: Outcome = 'seen';
let ad = videoAd(() => outcome);
const createRewardedVideoAd = () => {
  call('createRewardedVideoAd')();
  return ad;
};

/**
 * Fakes pile up within a test: those of an earlier call stay until `afterEach`. A second call
 * therefore works only if `findHost` looks for its object before the earlier ones, or if the same
 * name is replaced. `tt` after `qg` gives the ByteDance adapter; `qg` after `tt` would give it,
 * too.
 */
const adapterFor = async (globals: Record<string, unknown>): Promise<MiniApp> => {
  for (const [name, host] of Object.entries(globals)) vi.stubGlobal(name, host);
  const app = await findHost().adapter();
  app.preCreateUnits();
  return app;
};

/**
 * The provider's name is given in the host's own spelling: `findHost` lowers its case, so 'OPPO'
 * finds the `oppo` adapter.
 */
const qg = (provider: string) => ({ getProvider: () => provider, createRewardedVideoAd });

// The storage is renewed as well, so that a sound setting stored by one test does not reach the
// next.
beforeEach(async () => {
  calls = [];
  ad = videoAd(() => outcome);
  stage.storage = memory();
  await soundManager.loadManager();
  await stage.showScene(() => new Node('scene'));
});
// A `tt` left behind would win in `findHost` over the fakes of later tests.
afterEach(() => vi.unstubAllGlobals());

// The rows with two objects fix the order of the search: `tt` and `ks` win over a `wx` beside
// them, and `hbs` wins over `qg`. A `qg` with an unknown provider, or with none, falls through to
// the browser. Empty objects play the oldest hosts.
it.each([
  ['h5', 'h5Api', {}],
  ['ks', 'KSAPI', { ks: {}, wx: {} }],
  ['ks', 'KSAPI', { wx: {} }],
  ['tt', 'ttApi', { tt: {}, wx: {} }],
  ['vivo', 'vivoApi', { qg: qg('vivo') }],
  ['oppo', 'oppoApi', { qg: qg('OPPO') }],
  ['app/Android-oppo', 'nativeApi', { nativeHost: { os: 'Android' } }],
  ['app/iOS', 'nativeApi', { nativeHost: { os: 'iOS' } }],
  ['huawei', 'h5Api', { hbs: {}, qg: qg('HUAWEI') }],
  ['h5', 'h5Api', { qg: qg('another') }],
  ['h5', 'h5Api', { qg: {} }],
])('knows the host %s and gives it %s, however old it is', async (key, name, globals) => {
  // Also shows that `preCreateUnits` gets along with a host that has no methods.
  const app = await adapterFor(globals);
  expect([findHost().key, app.constructor.name]).toEqual([key, name]);
});

// Follows a video from the request to the answer: exactly one of reward or fault message has to
// come, and then the closing.
describe('a rewarded video', () => {
  // Shared by all videos and emptied for each, so a result must be compared before the next
  // `watch` begins.
  const told: string[] = [];
  const watch = (app: MiniApp) =>
    new Promise<string[]>((resolve) => {
      told.length = 0;
      app.loadAndShowVideoAd(
        () => told.push('rewarded'),
        (message) => told.push(message),
        () => {
          // Waits 5 ms before resolving, so that a reward or closing told twice would still land
          // in the list and fail the comparison.
          told.push('closed');
          // Whatever comes later would be too much.
          setTimeout(() => resolve(told), 5);
        },
        '提示',
      );
    });

  const hosts = {
    ks: { ks: { createRewardedVideoAd } },
    tt: { tt: { createRewardedVideoAd } },
    vivo: { qg: qg('vivo') },
    oppo: { qg: qg('OPPO') },
  };
  // One adapter goes through all five outcomes. The 'seen' at the end shows that a fault does not
  // spoil the advert for the next time, and the single entry in `calls` shows that the same advert
  // served throughout.
  it.each(Object.entries(hosts))('reports each outcome once on %s', async (_, globals) => {
    const app = await adapterFor(globals);
    // The messages say that the video was left midway, could not be loaded and could not be shown;
    // the last two carry the host's fault as JSON.
    const outcomes: [Outcome, string][] = [
      ['seen', 'rewarded'],
      ['left early', '视频中途退出'],
      ['no video', '视频加载错误  :{"errCode":1004}'],
      ['not shown', '视频显示错误  :{"errCode":1004}'],
      ['seen', 'rewarded'],
    ];
    for (const [each, words] of outcomes) {
      outcome = each;
      expect(await watch(app)).toEqual([words, 'closed']);
      expect(ad.listeners.size).toBe(0);
    }
    expect(calls).toEqual([['createRewardedVideoAd']]);
  });

  it('fails on a host that has none, and is paid at once in a browser', async () => {
    // The browser has to come first, since the `tt` of the next line stays in place and would be
    // found instead.
    expect(await watch(await adapterFor({}))).toEqual(['rewarded', 'closed']);
    expect(await watch(await adapterFor({ tt: {} }))).toEqual(['没有可看的视频', 'closed']);
  });

  it('fails when the host throws, and when nothing has loaded in time', async () => {
    // Replaced below by the resolver of the pending `load`, so the test can let the video arrive
    // too late.
    let loaded = () => {};
    const show = vi.spyOn(ad, 'show');
    ad.load = () =>
      new Promise((resolve) => {
        loaded = resolve;
      });
    const slow = await adapterFor(hosts.vivo);
    // Only these two are faked; promises and `setImmediate` go on as usual.
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
    const outcome = watch(slow);
    // 5 of these milliseconds are for the pause in the `watch` helper, whose timer is faked as
    // well. The adapter must therefore give up within 10 seconds.
    await vi.advanceTimersByTimeAsync(10_005);
    vi.useRealTimers();
    expect(await outcome).toEqual([expect.stringContaining('加载'), 'closed']);
    // The video arrives after the player has been told of the failure, and must not be shown any
    // more.
    loaded();
    await settled();
    expect(show).not.toHaveBeenCalled();

    // Thrown by the host's method itself, not through a promise. `MiniGameApp` catches it, and the
    // player gets a message and the closing all the same.
    const broken = () => {
      throw new Error('broken');
    };
    const app = await adapterFor({ tt: { createRewardedVideoAd: broken } });
    expect(await watch(app)).toEqual([expect.stringContaining('broken'), 'closed']);
  });

  // In both rows the music stops for the video. Afterwards `BGM1` is played again only if the
  // player has sound on, and his stored setting is the same as before.
  it.each([true, false])('silences the music, which the player has on: %s', async (on) => {
    soundManager.setSoundEnabled(on);
    const stored = stage.storage.get(SOUND_LOCAL_KEY);
    const play = vi.fn(silence.play);
    // Put in after the setting was made, so that `play` counts only what the video causes.
    stage.speaker = { ...silence, play };
    const stopMusic = vi.spyOn(soundManager, 'stopMusic');
    outcome = 'seen';
    await watch(await adapterFor(hosts.vivo));
    expect(stopMusic).toHaveBeenCalled();
    expect(play.mock.calls.map(([name]) => name)).toEqual(on ? ['gameBundle/BGM1'] : []);
    expect(stage.storage.get(SOUND_LOCAL_KEY)).toBe(stored);
    // The stage outlives the test, so the silent speaker is put back.
    stage.speaker = silence;
  });
});

describe('a recording', () => {
  // Holds the listener that the adapter registers for finished recordings; the fake `stop` calls
  // it at once.
  let ended: (result: { videoID: string; videoPath: string }) => void = () => {};
  let shareFault: unknown = null;
  // Serves both hosts: Kuaishou listens through `on`, reads `videoID` and shares with
  // `publishVideo`, while ByteDance listens through `onStop` and reads `videoPath`.
  const recorder = {
    start: call('start'),
    stop: () => {
      call('stop')();
      ended({ videoID: 'film', videoPath: 'film' });
    },
    on: (_: string, hear: typeof ended) => {
      ended = hear;
    },
    onStop: (hear: typeof ended) => {
      ended = hear;
    },
    publishVideo: ({ callback }: { callback(fault: unknown): void }) => callback(shareFault),
  };
  // This host shares a recording with `shareAppMessage`, so the same `shareFault` has to be told
  // there through `fail`.
  const tt = {
    getGameRecorderManager: () => recorder,
    shareAppMessage: ({ success, fail }: { success(): void; fail(fault: unknown): void }) =>
      shareFault ? fail(shareFault) : success(),
  };

  it.each([
    ['ks', { ks: { getGameRecorder: () => recorder } }],
    ['tt', { tt }],
  ])('can be shared on %s unless it is too short', async (_, globals) => {
    // The test moves the clock by hand, as `Recording` measures the length with `stage.now`.
    let now = 0;
    stage.now = () => now;
    const app = await adapterFor(globals);
    const share = () => {
      const told: unknown[] = [];
      app.shareGameRecordVideo(
        () => told.push('ok'),
        (fault) => told.push(fault),
      );
      return told;
    };
    // Starts and stops twice on purpose: the second of each must not reach the host, which is why
    // `calls` holds a single pair for each recording.
    const record = (milliseconds: number) => {
      app.gameRecordStart({ duration: 180 });
      app.gameRecordStart({ duration: 180 });
      now += milliseconds;
      app.gameRecordStop();
      app.gameRecordStop();
    };
    // With nothing recorded, the failure comes without a fault, so the list holds one `undefined`.
    // The 2000 ms that follow are below the least length of 3000 and end alike; the 4000 ms are
    // kept, and only then does the host's own answer come through.
    expect(share()).toEqual([undefined]);
    record(2000);
    expect(share()).toEqual([undefined]);
    record(4000);
    shareFault = 'refused';
    expect(share()).toEqual(['refused']);
    shareFault = null;
    expect(share()).toEqual(['ok']);
    expect(calls.map(([name]) => name)).toEqual(['start', 'stop', 'start', 'stop']);

    // Nobody stops this one: the timer in `Recording` must do it when its one second is over.
    app.gameRecordStart({ duration: 1 });
    await steps(61);
    expect(calls.at(-1)).toEqual(['stop']);
  });

  // The recorder and the share method are both there, so the name of the app alone makes the
  // difference.
  it('is not to be shared in the app for novels', async () => {
    const app = await adapterFor({
      tt: { ...tt, getSystemInfoSync: () => ({ platform: 'android', appName: 'novelapp' }) },
    });
    expect(app.isHaveShareVideo()).toBe(false);
  });

  // The adapter still says that it can share, because `preCreateUnits` makes a `Recording` even
  // without a recorder. The error comes only when sharing is tried.
  it('fails to be shared on a host without a recorder', async () => {
    const app = await adapterFor({ ks: {} });
    app.gameRecordStart({ duration: 180 });
    const onFail = vi.fn();
    app.shareGameRecordVideo(() => {}, onFail);
    expect([app.isHaveShareVideo(), onFail.mock.lastCall?.[0]]).toEqual([true, expect.any(Error)]);
  });
});

describe('the phone’s tilt', () => {
  class Level extends Component {}
  // Has both axes and angles, with different numbers, so the result shows which of them an adapter
  // took.
  const reading = { x: 0.1, y: -0.2, z: 0.98, alpha: 10, beta: 20, gamma: 30 };
  let sensor: (reading: Reading) => void = () => {};
  const listen = (hear: typeof sensor) => {
    call('listen')();
    sensor = hear;
  };
  const accelerometer = {
    startAccelerometer: call('start'),
    stopAccelerometer: call('stop'),
    onAccelerometerChange: listen,
  };
  const motion = {
    startDeviceMotionListening: call('start'),
    stopDeviceMotionListening: call('stop'),
    onDeviceMotionChange: listen,
  };
  // Does not note 'listen' in `calls`, unlike the other sensors; the check at the end therefore
  // asks for fewer than two and not for exactly one.
  const compass = ({ callback }: { callback: typeof sensor }) => {
    sensor = callback;
  };
  const apple = () => ({ platform: 'ios' });

  // The last column is what the game hears. ByteDance's values come out times -10, so 0.1 turns
  // into -1; Kuaishou's are the three angles; WeChat's are unchanged, but have their signs turned
  // on iOS.
  it.each([
    ['tt', { tt: accelerometer }, [-1, 2, -9.8]],
    ['ks', { ks: motion }, [10, 20, 30]],
    ['wx', { wx: accelerometer }, [0.1, -0.2, 0.98]],
    ['wx on iOS', { wx: { ...accelerometer, getSystemInfoSync: apple } }, [-0.1, 0.2, -0.98]],
    ['oppo', { qg: { ...qg('OPPO'), ...accelerometer } }, [0.1, -0.2, 0.98]],
    ['vivo', { qg: { ...qg('vivo'), subscribeCompass: compass } }, [0.1, -0.2, 0.98]],
  ])('is read on %s until nobody listens', async (_, globals, expected) => {
    const app = await adapterFor(globals);
    const heard: number[][] = [];
    const hear = ({ x, y, z }: Reading) => heard.push([x, y, z]);
    const stop = app.sense('tilt', hear);
    sensor(reading);
    stop();
    // Falls between stopping and listening again and must be lost, so two of the three readings
    // are heard.
    sensor(reading);
    app.sense('tilt', hear);
    sensor(reading);
    expect(heard).toEqual([expected, expected]);
    expect(calls.filter(([name]) => name === 'listen').length).toBeLessThan(2);
  });

  // The two readings try both limits: a browser says yes below -9.5, the mini-game hosts above
  // 0.95. The hosts in `blind` must say no to both.
  it('stands on its head only where the host feels what hangs down', async () => {
    const hosts = { h5: {}, tt: { tt: {} }, wx: { wx: {} }, oppo: { qg: qg('OPPO') } };
    const blind = { ks: { ks: {} }, vivo: { qg: qg('vivo') }, app: { nativeHost: { os: 'iOS' } } };
    const told: string[] = [];
    for (const [name, globals] of Object.entries({ ...hosts, ...blind })) {
      const app = await adapterFor(globals);
      // Needed within the loop, or the `tt` of the second round would be found for all hosts after
      // it. The adapter keeps its own host object.
      vi.unstubAllGlobals();
      const [low, high] = [-9.8, 0.98].map((y) => app.isOnItsHead({ x: 0, y, z: 0 }));
      if (low) told.push(`${name} below`);
      if (high) told.push(`${name} above`);
    }
    expect(told).toEqual(['h5 below', 'tt above', 'wx above', 'oppo above']);
  });

  // Two levels share one subscription to the host: `sense` is called once for both, and stopped
  // once when the last of them is gone.
  it('is told to levels while they can be seen, and no longer than they last', async () => {
    const stop = vi.fn();
    const app = miniGameService.getAppApiInstance();
    const sense = vi.spyOn(app, 'sense').mockImplementation((_, hear) => {
      sensor = hear;
      return stop;
    });
    const heard: string[] = [];
    const levels = ['one', 'two'].map((name) => {
      // The component decides who hears a reading: its node must be active and not destroyed.
      const node = new Node(name).add(Level);
      AccelerometerMgr.StartAccelerometer(node.need(Level), () => heard.push(name));
      stage.canvas.append(node);
      return node;
    });
    sensor(reading);
    // A compass may know the north alone.
    sensor(JSON.parse('{ "direction": 90 }'));
    // Traced: the first reading reaches 'one' and 'two', the compass reading without axes nobody,
    // the next only 'two', and the one after the second level's end only 'one'.
    levels[0].active = false;
    sensor(reading);
    levels[0].active = true;
    levels[1].destroy();
    await steps(1);
    sensor(reading);
    expect(heard).toEqual(['one', 'two', 'two', 'one']);
    levels[0].destroy();
    await steps(1);
    sensor(reading);
    expect([heard.length, sense.mock.calls.length, stop.mock.calls.length]).toEqual([4, 1, 1]);
    // After the stop, a new listener has to subscribe to the host again.
    AccelerometerMgr.StartAccelerometer(new Node('three').add(Level).need(Level), () => {});
    expect(sense).toHaveBeenCalledTimes(2);
    AccelerometerMgr.StopAccelerometer();
    sense.mockRestore();
  });
});

describe('what is left to the host', () => {
  const answers = ['login', 'getUserInfo', 'showModal', 'showLoading'] as const;
  // Each request is answered with its own name, so the results show which ones reached the host.
  const host = Object.fromEntries(
    answers.map((name) => [name, ({ success }: Answers) => success?.(name)]),
  );
  // Kuaishou's fake could answer all four, but the adapter passes on `login` alone. The browser
  // answers `login` itself, and requests that nobody knows end as null, which is filtered out
  // below.
  it.each([
    ['h5', {}, [{ code: null }]],
    ['ks', { ks: host }, ['login']],
    ['tt', { tt: host }, answers],
    ['vivo', { qg: { ...qg('vivo'), ...host } }, ['login', 'getUserInfo', 'showLoading']],
    ['oppo', { qg: { ...qg('OPPO'), ...host } }, ['login', 'showLoading']],
    ['an old tt', { tt: {} }, []],
  ])('is answered on %s as far as it can', async (_, globals, known) => {
    const app = await adapterFor(globals);
    const told = await Promise.all(answers.map((name) => app.ask(name) ?? null));
    expect(told.filter((answer) => answer !== null)).toEqual(known);
  });

  // The expected values are the answers to an unknown request and to `addShortcut`, then
  // `isProduction` and `isGameRecordOver`.
  it.each([
    ['ks', { ks: {} }, [null, null, true, false]],
    ['vivo', { qg: qg('vivo') }, [null, false, true, true]],
    ['h5', {}, [null, true, true, false]],
    ['native', { nativeHost: { os: 'iOS' } }, [null, 'Method not implemented.', true, false]],
    [
      'native elsewhere',
      { nativeHost: { os: 'OS X' } },
      [null, 'Method not implemented.', false, false],
    ],
  ])('never keeps anybody waiting on %s', async (_, globals, expected) => {
    const app = await adapterFor(globals);
    // A refusal becomes its message, so that `Promise.all` waits for both answers; a request that
    // stays open would let the test run out of time.
    const answers = ['whatever', 'addShortcut'].map((name) =>
      app.ask(name).catch(({ message }) => message),
    );
    expect([...(await Promise.all(answers)), app.isProduction(), app.isGameRecordOver()]).toEqual(
      expected,
    );
  });

  it('includes the ranking, once the player has agreed to be seen there', async () => {
    // What the player answers when asked, and whether the host already has his permission.
    let [agrees, isKnown] = [false, false];
    const answer = (give: () => unknown) => (options: Answers) => options.success?.(give());
    const tt = {
      getSetting: answer(() => ({ authSetting: { 'scope.userInfo': isKnown } })),
      showModal: answer(() => ({ confirm: agrees })),
      authorize: answer(() => {
        isKnown = true;
      }),
      setUserGroup: call('group'),
      getOpenDataContext: () => ({ postMessage: call('post') }),
      showToast: call('toast'),
    };
    const { ranking } = await adapterFor({ tt });
    // Refused: the player sees a toast, and neither the group nor the score reaches the host.
    expect([await ranking?.commitRank('levels', 3), calls]).toEqual([
      false,
      [['toast', { title: '用户授权失败' }]],
    ]);
    agrees = true;
    expect([await ranking?.commitRank('levels', 3), isKnown]).toEqual([true, true]);
    // He would refuse now, but the permission from before holds, so the ranking is shown without
    // asking again.
    agrees = false;
    expect(await ranking?.showRank('levels')).toBe(true);
    expect(calls.slice(1)).toEqual([
      ['group', { groupId: 'all' }],
      ['post', { score: 3, rankId: 'levels', operaType: 'commit' }],
      ['post', { rankId: 'levels', operaType: 'show' }],
    ]);
  });

  // With an empty list the host is not asked for the place at all. After that, the city must be in
  // the list, and a refused request counts as not blocked.
  it('includes the player’s city, for which nobody asks without need', async () => {
    const getLocation = vi.fn(({ success }: Answers) => success?.({ city: '北京' }));
    const app = await adapterFor({ qg: { ...qg('vivo'), getLocation } });
    expect([await app.LocalInBlockCityList(), getLocation.mock.calls.length]).toEqual([false, 0]);
    gameConfig.IP_BLOCK_CITY = ['上海'];
    expect(await app.LocalInBlockCityList()).toBe(false);
    gameConfig.IP_BLOCK_CITY = ['上海', '北京'];
    expect(await app.LocalInBlockCityList()).toBe(true);
    getLocation.mockImplementation(({ fail }) => fail?.('refused'));
    expect(await app.LocalInBlockCityList()).toBe(false);
  });
});

it('lets ByteDance’s players put the game on their desktop', async () => {
  const addShortcut = vi.fn(({ success }) => success());
  const tt = { addShortcut, getLaunchOptionsSync: () => ({ scene: '021020' }) };
  const { desktop } = await adapterFor({ tt });
  await desktop?.addShortcut();
  expect([addShortcut.mock.calls.length, desktop?.isStartedFromIt()]).toEqual([1, true]);
  // `desktop` is there even on an old host; adding the shortcut then rejects and does not stay
  // silent.
  const old = await adapterFor({ tt: {} });
  await expect(old.desktop?.addShortcut()).rejects.toThrow();
});

it('tells the Android app alone what the player decided', async () => {
  const callStaticMethod = call('told');
  // Both systems get the same message, and the single entry in `calls` shows that iOS was left
  // out. The signature '()V' stands for a Java method without arguments or result.
  for (const os of ['iOS', 'Android'])
    (await adapterFor({ nativeHost: { os, callStaticMethod } })).tellApp('AgreePrivacy');
  expect(calls).toEqual([['told', 'AppActivity', 'AgreePrivacy', '()V']]);
});

it('shows the iOS app’s own video there alone', async () => {
  const callStaticMethod = call('told');
  for (const os of ['iOS', 'Android'])
    (await adapterFor({ nativeHost: { os, callStaticMethod } })).fullScreenVideo();
  expect(calls).toEqual([['told', 'RootViewController', 'loadFullScreenVideo', '']]);
});

it('counts on WeChat what happens, and shares the game there', async () => {
  vi.stubGlobal('uma', { init: call('init'), trackEvent: call('trackEvent') });
  // Made directly, because `findHost` gives a `wx` object to `KSAPI`.
  const app = new wxApi({ shareAppMessage: call('share'), createRewardedVideoAd });
  app.preCreateUnits();
  app.reportAnalytics('Level', { loadLevel: '推箱子:3' });
  app.shareAppMessage({});
  // Lets pending promises finish before the order of the calls is compared: the advert first, then
  // the start of the counting, then the event.
  await settled();
  expect(calls).toEqual([
    ['createRewardedVideoAd'],
    ['init', expect.objectContaining({ useOpenid: false, autoGetOpenid: true })],
    ['trackEvent', 'Level', { loadLevel: '推箱子:3' }],
    ['share', { title: undefined }],
  ]);
});
