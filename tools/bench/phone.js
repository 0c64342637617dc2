import { setTimeout as sleep } from 'node:timers/promises';
import { chromium } from 'playwright-core';
import { findChromium } from '../chromium.js';
import { watchPage } from './watch-page.js';

const SCREEN = { width: 390, height: 844 };

const PATIENCE_MS = 60_000;

/** A poor mobile connection: 150 ms, 1.6 Mbit/s. */
const SLOW_NETWORK = {
  offline: false,
  latency: 150,
  downloadThroughput: 200_000,
  uploadThroughput: 200_000,
};

const ARGS = [
  // In software, so that machines with and without a graphics chip measure alike.
  '--use-angle=swiftshader',
  '--enable-unsafe-swiftshader',
  '--disable-background-networking',
];

/** One visit with an empty browser, on a processor slowed down to a phone's pace. */
export class Phone {
  /** Kilobytes received so far, headers included. */
  received = 0;
  #signs = [];
  #news;
  #tellNews;

  /** `compiles: false` keeps the machine code out of the memory, which grows as long as one plays. */
  static async open(url, { slowNetwork = false, compiles = true } = {}) {
    const phone = new Phone();
    phone.#expectNews();
    const args = compiles ? ARGS : [...ARGS, '--js-flags=--no-opt --no-maglev --no-sparkplug'];
    phone.browser = await chromium.launch({ executablePath: findChromium(), args });
    const looks = { viewport: SCREEN, deviceScaleFactor: 2, isMobile: true, hasTouch: true };
    phone.page = await (await phone.browser.newContext(looks)).newPage();
    phone.page.setDefaultTimeout(PATIENCE_MS);
    phone.devTools = await phone.page.context().newCDPSession(phone.page);
    await phone.#prepare(slowNetwork);
    await phone.page.goto(url, { waitUntil: 'commit' });
    return phone;
  }

  async #prepare(slowNetwork) {
    const { devTools, page } = this;
    devTools.on('Network.loadingFinished', ({ encodedDataLength }) => {
      this.received += encodedDataLength / 1000;
    });
    devTools.on('Runtime.bindingCalled', ({ payload }) => this.#note(JSON.parse(payload)));
    for (const domain of ['Network', 'Runtime']) await devTools.send(`${domain}.enable`);
    // Its own time, not that in which the processor works for others.
    await devTools.send('Performance.enable', { timeDomain: 'threadTicks' });
    if (slowNetwork) await devTools.send('Network.emulateNetworkConditions', SLOW_NETWORK);
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
    await devTools.send('Runtime.addBinding', { name: 'tellBench' });
    await page.addInitScript(watchPage);
  }

  #expectNews() {
    this.#news = new Promise((resolve) => {
      this.#tellNews = resolve;
    });
  }

  #note(signs) {
    this.#signs.push({ ...signs, received: this.received });
    this.#tellNews();
    this.#expectNews();
  }

  /**
   * Resolves with the page's first signs after `since` that fit, and when it showed them: `at` and
   * `since` are milliseconds of the page's own clock.
   */
  async until(fits, since = 0) {
    for (;;) {
      const found = this.#signs.find((signs) => signs.at > since && fits(signs));
      if (found) return found;
      const news = await Promise.race([this.#news, sleep(PATIENCE_MS, 'none', { ref: false })]);
      if (news === 'none')
        throw new Error(`the page stopped at ${JSON.stringify(this.#signs.at(-1))}`);
    }
  }

  /** Resolves when nothing more is being fetched. */
  async quiet() {
    let before;
    do {
      before = this.received;
      await sleep(1500);
    } while (this.received > before);
  }

  /**
   * Taps the button of that name as soon as it takes a tap; answers when the finger left, by the
   * page's clock.
   */
  async press(name) {
    const place = await this.page.waitForFunction((wanted) => window.placeOf?.(wanted), name);
    const { x, y } = await place.jsonValue();
    await this.page.touchscreen.tap(x, y);
    return this.page.evaluate(() => self.bench.lifted);
  }

  /** Draws a line with one finger. */
  async draw(...way) {
    await this.putDown(way[0]);
    await this.lead(way);
    await this.#touch('touchEnd');
  }

  putDown(point) {
    return this.#touch('touchStart', point);
  }

  /** Leads the finger on, slowly enough for a phone. */
  async lead(way) {
    for (const [i, from] of way.slice(0, -1).entries()) {
      const to = way[i + 1];
      for (let share = 0.05; share <= 1; share += 0.05) {
        const between = (a, b) => a + (b - a) * share;
        await this.#touch('touchMove', { x: between(from.x, to.x), y: between(from.y, to.y) });
        await sleep(16);
      }
    }
  }

  #touch(type, ...touchPoints) {
    return this.devTools.send('Input.dispatchTouchEvent', { type, touchPoints });
  }

  /**
   * Main thread time per frame while `play` runs, in milliseconds. Nothing is drawn meanwhile:
   * drawing is done in software here and would hold the frames back.
   */
  async measureFrames(play) {
    await this.page.evaluate(() => Object.assign(self.bench, { frames: [], skipsDrawing: true }));
    const before = await this.#busySeconds();
    await play();
    const busy = (await this.#busySeconds()) - before;
    const frames = await this.page.evaluate(() => {
      const { frames } = self.bench;
      self.bench.frames = undefined;
      return frames.map((frame) => frame.spent);
    });
    frames.sort((a, b) => a - b);
    return {
      mean: (busy * 1000) / frames.length,
      most: frames[Math.floor(frames.length * 0.95)],
    };
  }

  /** For visits that count and don't measure time: full speed, and nothing is drawn. */
  async hurry() {
    await this.devTools.send('Emulation.setCPUThrottlingRate', { rate: 1 });
    await this.page.evaluate(() => Object.assign(self.bench, { skipsDrawing: true }));
  }

  /** Calls a global function of the page. */
  call(name, ...values) {
    return this.page.evaluate(([name, values]) => self[name](...values), [name, values]);
  }

  async #busySeconds() {
    const { metrics } = await this.devTools.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'TaskDuration').value;
  }

  async memory() {
    // What the page is just working on comes and goes: the least of some readings counts.
    const readings = [];
    for (let i = 0; i < 5; i++) {
      await this.devTools.send('HeapProfiler.collectGarbage');
      const { usedSize } = await this.devTools.send('Runtime.getHeapUsage');
      readings.push(usedSize / 1e6);
      await sleep(100);
    }
    const { textures, mostPictures } = await this.page.evaluate(() => self.bench);
    return { megabytes: Math.min(...readings), textures, mostPictures: mostPictures / 1e6 };
  }

  close() {
    return this.browser.close();
  }
}
