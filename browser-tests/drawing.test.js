import { resolve } from 'node:path';
import sharp from 'sharp';
import { build } from 'vite';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { serveSite } from '../tools/server.js';
import { openGame } from './game.js';

const FOLDER = resolve('.cache/drawing-test');
let site;

beforeAll(async () => {
  await build({
    configFile: false,
    root: 'browser-tests/drawing',
    publicDir: resolve('.packed'),
    logLevel: 'error',
    build: { outDir: FOLDER, emptyOutDir: true, target: 'es2022' },
  });
  site = await serveSite(FOLDER);
});

afterAll(() => site?.close());

const RED = 'ff0000';
const BLUE = '0000ff';
const BLACK = '000000';
const WHITE = 'ffffff';

/** Places of the stage, whose origin is the middle, and the colour that each must have. */
const picture = {
  'drawn last by its order': [-300, 500, RED],
  'turned and stretched with its parent': [-200, 500, RED],
  'only its old place': [-100, 550, BLACK],
  'tint and opacity of the parent': [100, 500, '008000'],
  hidden: [300, 500, BLACK],
  'inside the window': [-280, 300, RED],
  'outside the window': [-260, 300, BLACK],
  'inside the drawn hole': [-75, 300, RED],
  'outside the drawn hole': [-55, 345, BLACK],
  'the stretched button': [200, 310, 'fdb437'],
  'the round corner of the button': [52, 354, BLACK],
  'a text': [0, 0, RED],
  'its outline': [0, 34, BLUE],
};

/** The places that show another colour than they must. One pixel is two design units. */
async function wrongColours(page, wanted) {
  const image = sharp(await page.screenshot()).removeAlpha();
  const { data, info } = await image.raw().toBuffer({ resolveWithObject: true });
  const colourAt = (x, y) => {
    const column = Math.round((info.width + x) / 2);
    const row = Math.round((info.height - y) / 2);
    return data.subarray((row * info.width + column) * 3).subarray(0, 3);
  };
  const isLike = (colour, hex) =>
    colour.every((part, i) => Math.abs(part - Buffer.from(hex, 'hex')[i]) < 12);
  return Object.entries(wanted)
    .map(([name, [x, y, hex]]) => ({ name, hex, colour: colourAt(x, y) }))
    .filter(({ hex, colour }) => !isLike(colour, hex))
    .map(({ name, colour }) => `${name}: ${colour.toString('hex')}`);
}

test('the stage looks as its nodes stand, also after the graphics chip lost its memory', async () => {
  const game = await openGame({ address: site.url, size: { width: 375, height: 667 } });
  const sees = (wanted) => expect.poll(() => wrongColours(game.page, wanted)).toEqual([]);
  await game.sign({ scene: 'drawing' });
  await sees(picture);

  await game.page.evaluate(() => {
    window.node('hidden').active = true;
    window.node('hidden').moveTo(window.node('order'), { keepPlace: true });
    window.node('window').destroy();
  });
  const later = {
    ...picture,
    hidden: [300, 500, WHITE],
    'inside the window': [-280, 300, BLACK],
  };
  await sees(later);

  const loser = await game.page.evaluateHandle(() => {
    const context = document.querySelector('canvas').getContext('webgl2');
    return context.getExtension('WEBGL_lose_context');
  });
  await loser.evaluate((extension) => extension.loseContext());
  await loser.evaluate((extension) => extension.restoreContext());
  await sees(later);
});
