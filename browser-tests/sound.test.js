import { expect, test } from 'vitest';
import { openGame } from './game.js';

/** Counts the effects that begin, and lets a call take the speaker and give it back. */
function listen() {
  const { start } = AudioBufferSourceNode.prototype;
  window.begun = 0;
  AudioBufferSourceNode.prototype.start = function (...when) {
    if (!this.loop) window.begun++;
    start.apply(this, when);
  };
  window.AudioContext = class extends AudioContext {
    constructor(options) {
      super(options);
      window.call = async (isOn) => {
        this.isAway = isOn;
        await (isOn ? this.suspend() : this.resume());
      };
    }
    resume() {
      return this.isAway ? new Promise(() => {}) : super.resume();
    }
  };
}

test('nothing comes late after a call, and what sounds alike is heard once', async () => {
  const game = await openGame();
  const { page } = game;
  await game.sign({ scene: 'loading', ready: 'tap' });
  await page.evaluate(listen);
  await game.enter();
  const begun = () => page.evaluate(() => window.begun);
  await game.press('BtnSet');
  await game.reach('soundItem');
  await expect.poll(begun).toBeGreaterThan(0);
  await page.waitForTimeout(500);

  const before = await begun();
  await page.evaluate(() => window.call(true));
  for (const _ of [1, 2]) await game.press('vibrateItem');
  await page.waitForTimeout(500);
  await page.evaluate(() => window.call(false));
  await page.waitForTimeout(200);
  expect(await begun()).toBe(before);

  // Two fingers at once.
  const browser = await page.context().newCDPSession(page);
  const places = [await game.reach('vibrateItem'), await game.reach('soundItem')];
  const touchPoints = places.map((place, id) => ({ ...place, id }));
  await browser.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints });
  await browser.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await expect.poll(async () => (await game.stored()).switches).toMatchObject({ sound: false });
  expect(await begun()).toBe(before + 1);
});
