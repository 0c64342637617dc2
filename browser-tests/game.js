import { chromium } from 'playwright-core';
import sharp from 'sharp';
import { afterAll, afterEach, beforeAll, expect, inject } from 'vitest';

const PHONE = { width: 390, height: 844 };
const ARGS = [
  '--use-angle=swiftshader', // draws without a graphics chip
  '--enable-unsafe-swiftshader',
  '--disable-background-networking',
];

let browser;
let context;
let faults;

beforeAll(async () => {
  browser = await chromium.launch({ executablePath: inject('chromium'), args: ARGS });
});

/** What reaches the browser's console as an error is a fault, whatever else the test saw. */
afterEach(async () => {
  await context?.close();
  context = undefined;
  expect(faults, 'errors on the console').toEqual([]);
});

afterAll(() => browser?.close());

/** Opens the game as a new player does, with an empty browser. */
export async function openGame({ address = '', size = PHONE } = {}) {
  context = await browser.newContext({ viewport: size, hasTouch: true, deviceScaleFactor: 1 });
  const page = await context.newPage();
  faults = [];
  page.on('console', (message) => message.type() === 'error' && faults.push(message.text()));
  page.on('pageerror', (error) => faults.push(error.stack));
  await page.goto(inject('url') + address);
  return page;
}

/** Waits for signs of the page's root element: `{ scene: 'hall' }` waits for `data-scene="hall"`. */
export function sign(page, signs) {
  const selector = Object.entries(signs).map(([name, value]) => `[data-${name}="${value}"]`);
  return page.waitForSelector(`html${selector.join('')}`);
}

/** How many different colours the page shows, looked for on a grid of points. */
export async function countColours(page) {
  const { data, info } = await sharp(await page.screenshot())
    .resize(60, 120, { kernel: 'nearest', fit: 'fill' })
    .removeAlpha()
    .raw()
    .toBuffer({ resolveWithObject: true });
  const colours = new Set();
  for (let i = 0; i < data.length; i += info.channels) colours.add(data.readUIntBE(i, 3));
  return colours.size;
}
