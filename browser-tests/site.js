import { execSync } from 'node:child_process';
import { findChromium } from '../tools/chromium.js';
import { serveSite } from '../tools/server.js';

const FOLDER = '.cache/browser-tests';

/** Before the first browser test: finds a browser, builds the game and serves it. */
export async function setup({ provide }) {
  provide('chromium', findChromium());
  execSync(`npx vite build --mode browser-tests --logLevel error --outDir ${FOLDER}`, {
    stdio: 'inherit',
    env: { ...process.env, NODE_ENV: 'production' }, // as players get it; here it says "test"
  });
  const site = await serveSite(FOLDER);
  provide('url', site.url);
  return site.close;
}
