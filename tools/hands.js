/**
 * Plays levels with unsteady hands, first ideas and nonsense, and tells how that ends. For authors;
 * docs/new-level.md tells how to read it.
 */
import { fork } from 'node:child_process';
import fs from 'node:fs';
import os from 'node:os';
import path from 'node:path';
import { parseArgs } from 'node:util';
import { build } from 'vite';

const HELP = `npm run hands -- [--workers 4] LEVEL ...
LEVEL is a level (4:13), several (4:1-12), a mode (4), a prefab's name or a family's.`;

/** More levels than these are told in detail only where they miss something. */
const FEW = 5;

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: { workers: { type: 'string', default: '4' } },
});

os.setPriority(os.constants.priority.PRIORITY_LOW); // for the workers, too
const folder = path.resolve(`node_modules/.cache/hands/${process.pid}`);
process.on('exit', () => fs.rmSync(folder, { recursive: true, force: true }));
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => process.exit(1));

const game = await buildGame();
const { levelsFor, misses, reported } = await import(game);
const levels = [...new Set(positionals.flatMap(levelsOf))];
if (levels.length === 0) fail(HELP);

const found = new Map();
let printed = 0;
const workers = Math.min(Number(values.workers) || 4, levels.length);
const waiting = [...levels];
await Promise.all(Array.from({ length: workers }, work));

const missing = levels.filter((level) => isMissing(found.get(level)));
console.log(
  missing.length > 0
    ? `\n${missing.length} of ${levels.length} levels miss an aim: ${missing.join(' ')}`
    : `\nAll aims reached in ${levels.length} levels.`,
);

function levelsOf(word) {
  const meant = levelsFor(word);
  return meant.length > 0 ? meant : fail(`There is no level "${word}".\n\n${HELP}`);
}

function fail(message) {
  console.error(message);
  process.exit(1);
}

/** The game as one file for Node, so that each worker starts at once. */
async function buildGame() {
  await build({
    configFile: false,
    publicDir: false,
    logLevel: 'warn',
    define: { 'import.meta.env.DEV': 'true' }, // with the levels that only authors see
    build: { ssr: 'src/testing/hands/index.ts', outDir: folder },
  });
  return path.join(folder, 'index.js');
}

function isMissing(findings) {
  return findings.fault || misses(findings).length > 0;
}

function show(findings) {
  console.log(
    findings.fault
      ? `${findings.level} ✗ ${findings.fault}`
      : reported(findings, levels.length > FEW),
  );
}

/** One process that plays a level after the other. */
function work() {
  const worker = fork(new URL('hands/worker.js', import.meta.url), [game]);
  const next = () => (waiting.length > 0 ? worker.send(waiting.shift()) : worker.disconnect());
  next();
  worker.on('message', (findings) => {
    found.set(findings.level, findings);
    for (; found.has(levels[printed]); printed++) show(found.get(levels[printed]));
    next();
  });
  return new Promise((resolve) => {
    worker.on('exit', (code) => (code === 0 ? resolve() : fail('A worker has failed.')));
  });
}
