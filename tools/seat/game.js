/** Keeps a game open between two calls of `npm run seat`. Started by it with the socket and a size. */
import fs from 'node:fs';
import { createServer as createSocket } from 'node:http';
import os from 'node:os';
import path from 'node:path';
import { chromium } from 'playwright-core';
import { createServer } from 'vite';
import { findChromium } from '../chromium.js';
import { writeFilm } from './film.js';
import { readMoves } from './moves.js';

const ARGS = ['--use-angle=swiftshader', '--enable-unsafe-swiftshader'];

const [socket, size] = process.argv.slice(2);
const [width, height] = size.split('x').map(Number);
const name = path.basename(socket, '.sock');

/**
 * With hot reload and watching off, an edited source file can't reload the page in the middle of a
 * game; the next "open" takes the change over instead.
 */
const site = await createServer({
  server: { port: 0, hmr: false, watch: null },
  logLevel: 'error',
});
await site.listen();
const browser = await chromium.launch({ executablePath: findChromium(), args: ARGS });
const page = await browser.newPage({ viewport: { width, height } });
let faults = [];
page.on('console', (line) => line.type() === 'error' && faults.push(line.text()));
page.on('pageerror', (error) => faults.push(error.stack));

let steps = 0;
let films = 0;

/** `where` is a level, a mode that is one game, or nothing: then it begins as for a new player. */
async function open(where) {
  site.moduleGraph.invalidateAll(); // takes over what has been changed
  // "4:13" goes into the address as &level=4:13, while "15" has no colon and is entered by a call
  // once the page has arrived.
  const wish = where?.includes(':') ? `&level=${where}` : '';
  await page.goto(new URL(`?seat${wish}`, site.resolvedUrls.local[0]).href);
  await page.waitForFunction(() => window.seat);
  await page.evaluate(() => window.seat.arrive());
  if (where && !wish) await page.evaluate((mode) => window.seat.enter(mode), Number(where));
}

/** The game is drawn in the second frame at the latest. */
async function look() {
  await page.evaluate(
    () =>
      new Promise((resolve) => {
        requestAnimationFrame(() => requestAnimationFrame(() => setTimeout(resolve)));
      }),
  );
  return page.screenshot();
}

/** Answers so many pictures, evenly over the time. */
async function play(moves, count) {
  const total = moves.reduce((sum, move) => sum + (typeof move === 'number' ? move : 0), 0);
  // Steps at which pictures are due: 60 steps and 8 pictures give 8, 15, 23, 30, 38, 45, 53 and
  // 60.
  const moments = Array.from({ length: count }, (_, i) => Math.round((total * (i + 1)) / count));
  const frames = [];
  let done = 0;
  const pass = async (until) => {
    await page.evaluate((more) => window.seat.steps(more), until - done);
    done = until;
  };
  for (const move of moves) {
    if (typeof move !== 'number') {
      await page.evaluate(([...what]) => window.seat.finger(...what), move);
      continue;
    }
    const end = done + move;
    // The last moment stays in the list: its picture is taken after all moves, so it also shows
    // what a final finger call did.
    while (moments.length > 1 && moments[0] <= end) {
      await pass(moments.shift());
      frames.push({ seconds: done / 60, picture: await look() });
    }
    await pass(end);
  }
  steps += done;
  return [...frames, { seconds: done / 60, picture: await look() }];
}

async function answer({ text, film, exact }) {
  faults = [];
  // "open 4:13; wait 1" gives 4:13 as where and " wait 1" as rest. Without "open", rest is
  // undefined and the game goes on from where it stood.
  const [, where, rest] = /^open\b\s*([\d:]*)\s*;?(.*)$/s.exec(text) ?? [];
  if (rest !== undefined) await open(where);
  const frames = await play(readMoves(rest ?? text, exact), film);
  const { level, pages, heard } = await page.evaluate(() => window.seat.senses());
  const file = path.join(os.tmpdir(), `${name}-${++films}.png`);
  await writeFilm(frames, file);
  return [
    file,
    `level ${level ?? 'none'}, pages ${pages.join(' ') || 'none'}, ${(steps / 3600).toFixed(1)} min played`,
    `heard ${heard.join(' · ') || 'nothing'}`,
    ...faults.map((fault) => `fault ${fault}`),
  ].join('\n');
}

/**
 * The caller takes an existing socket for a running game, so the file must be gone before the
 * process is.
 */
async function leave() {
  await browser.close();
  await site.close();
  fs.rmSync(socket, { force: true });
  process.exit();
}

/**
 * Wishes share one page, so each waits for the one before. The catch turns a failure into an
 * answer and keeps the chain usable for the next wish.
 */
let turn = Promise.resolve();
// Listening comes last: the caller waits for the socket to appear, and by then the page exists.
createSocket((request, response) => {
  const chunks = [];
  request.on('data', (chunk) => chunks.push(chunk));
  request.on('end', () => {
    const wish = JSON.parse(Buffer.concat(chunks));
    // Doesn't wait for wishes in the queue; leave runs once the answer is out.
    if (wish.text === 'quit') response.end('', leave);
    else
      turn = turn
        .then(() => answer(wish))
        .catch((fault) => `fault ${fault.message}`)
        .then((words) => response.end(`${words}\n`));
  });
}).listen(socket);
