import { build } from 'vite';
import { findChromium } from '../tools/chromium.js';
import { serveSite } from '../tools/server.js';

/** Before the first browser test: finds a browser, builds the game and serves it. */
export async function setup({ provide }) {
  provide('chromium', findChromium());
  await build({ logLevel: 'warn', build: { outDir: '.cache/browser-tests' } });
  const site = await serveSite('.cache/browser-tests');
  provide('url', site.url);
  return site.close;
}
