import { execFileSync, execSync } from 'node:child_process';
import { accessSync, constants, existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium } from 'playwright-core';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

/** The path of a Chromium or Chrome; gets one where there is none. */
export function findChromium() {
  const found = process.env.CHROMIUM || onPath() || downloaded();
  if (found) return found;

  console.log('Installing Chromium for the browser tests …');
  for (const install of [installPackage, download]) {
    try {
      install();
    } catch {
      continue; // not on this machine; the next way may work
    }
    const installed = onPath() || downloaded();
    if (installed) return installed;
  }
  throw new Error('Please install Chromium or Chrome, or name its path in the setting CHROMIUM.');
}

function onPath() {
  const places = process.env.PATH.split(delimiter).flatMap((folder) =>
    NAMES.map((name) => join(folder, name)),
  );
  return places.find(isProgram);
}

function isProgram(file) {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

function downloaded() {
  const path = chromium.executablePath();
  return existsSync(path) ? path : undefined;
}

function installPackage() {
  if (process.getuid?.() !== 0) throw new Error('only root may install packages');
  const options = {
    stdio: 'ignore',
    env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
  };
  execSync('apt-get update && apt-get install --yes --no-install-recommends chromium', options);
}

function download() {
  const cli = join(import.meta.dirname, '../node_modules/playwright-core/cli.js');
  execFileSync(process.execPath, [cli, 'install', 'chromium'], { stdio: 'ignore' });
}
