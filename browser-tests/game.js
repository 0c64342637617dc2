import { chromium } from 'playwright-core';
import sharp from 'sharp';
import { afterAll, afterEach, beforeAll, expect, inject } from 'vitest';

const PHONE = { width: 390, height: 844 };
const DESIGN_WIDTH = 750;
const ARGS = [
  '--use-angle=swiftshader', // draws without a graphics chip
  '--enable-unsafe-swiftshader',
  '--disable-background-networking',
];

let browser;
let game;

beforeAll(async () => {
  browser = await chromium.launch({ executablePath: inject('chromium'), args: ARGS });
});

/** What reaches the browser's console as an error is a fault, whatever else the test saw. */
afterEach(async () => {
  await game?.page.context().close();
  expect(game?.faults, 'errors on the console').toEqual([]);
  game = undefined;
});

afterAll(() => browser?.close());

/** Opens the game as a new player does, with an empty browser. */
export async function openGame({ address = '', size = PHONE } = {}) {
  const context = await browser.newContext({ viewport: size, hasTouch: true });
  game = new Game(await context.newPage());
  await game.page.goto(new URL(address, inject('url')).href);
  return game;
}

/** The game in a page, played by touch. */
class Game {
  faults = [];

  constructor(page) {
    this.page = page;
    page.on('console', (line) => line.type() === 'error' && this.faults.push(line.text()));
    page.on('pageerror', (error) => this.faults.push(error.stack));
  }

  /** Waits for signs of the page's root element: `{ scene: 'hall' }` for `data-scene="hall"`. */
  async sign(signs) {
    const selector = Object.entries(signs).map(([name, value]) => `[data-${name}="${value}"]`);
    await this.page.waitForSelector(`html${selector.join('')}`, { state: 'attached' });
  }

  /** Resolves with the place of the topmost node of that name as soon as a finger can reach it. */
  async reach(name) {
    const place = await this.page.waitForFunction((wanted) => window.placeOf?.(wanted), name);
    return place.jsonValue();
  }

  async press(name) {
    const { x, y } = await this.reach(name);
    await this.page.touchscreen.tap(x, y);
  }

  /** From the first scene into the hall. */
  async enter() {
    await this.sign({ scene: 'loading', ready: 'tap' });
    await this.press('checkNode');
    await this.sign({ scene: 'hall' });
  }

  /** Plays a level's solution. */
  async play(solution) {
    for (const move of solution) {
      if (!move.draw) throw new Error(`browser tests only draw, not ${JSON.stringify(move)}`);
      await this.draw(move.draw, move.in);
    }
  }

  /**
   * Leads a finger through points of a node's own space, however slow the machine is. The thumb of the
   * other hand rests on the phone's edge all the while.
   */
  async draw(points, node = 'LevelNode') {
    const places = await this.page.evaluate(
      ([name, way]) => window.placesIn(name, way),
      [node, points],
    );
    const browser = await this.page.context().newCDPSession(this.page);
    const send = (type, ...fingers) => {
      const touchPoints = fingers.map((place, id) => ({ ...place, id }));
      return browser.send('Input.dispatchTouchEvent', { type, touchPoints });
    };
    const thumb = { x: PHONE.width - 3, y: PHONE.height / 2 };
    await send('touchStart', thumb);
    await send('touchStart', thumb, places[0]);
    for (const place of places.slice(1)) await send('touchMove', thumb, place);
    await send('touchEnd', thumb);
    await send('touchEnd');
    await browser.detach();
  }

  /** What the player owns, as the next start of the game will find it. */
  stored() {
    return this.page.evaluate(() => {
      const read = (key) => JSON.parse(localStorage.getItem(key));
      return {
        power: read('user-power') ?? 99,
        keys: read('user-key') ?? 1,
        progress: read('level_Save_Content'),
        switches: read('sound-manager-key'),
      };
    });
  }

  /** Taps a place in design units, from the screen's lower left corner. */
  async tap({ x, y }) {
    const canvas = await this.page.locator('canvas').boundingBox();
    const scale = canvas.width / DESIGN_WIDTH;
    await this.page.touchscreen.tap(canvas.x + x * scale, canvas.y + canvas.height - y * scale);
  }

  /** How many different colours the page shows, looked for on a grid of points. */
  async countColours() {
    const pixels = await sharp(await this.page.screenshot())
      .resize(60, 120, { kernel: 'nearest', fit: 'fill' })
      .removeAlpha()
      .raw()
      .toBuffer();
    const colours = new Set();
    for (let i = 0; i < pixels.length; i += 3) colours.add(pixels.readUIntBE(i, 3));
    return colours.size;
  }
}
