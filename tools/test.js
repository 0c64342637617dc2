/**
 * Everything that can be checked: types, style, unit tests with the replays of all levels, and
 * browser tests. With paths it runs only the tests whose file names contain one of them.
 */
import { spawnSync } from 'node:child_process';
import { startVitest } from 'vitest/node';
import { findChromium } from './chromium.js';

const paths = process.argv.slice(2);
const isWhole = paths.length === 0;

if (isWhole) needChromium();
const isClean = !isWhole || passes('npm run --silent check');
const { passed, failed } = await runTests(paths);
const faults = failed + (isClean ? 0 : 1);

console.log(`\n${passed} passed, ${faults} failed`);
process.exit(passed > 0 && faults === 0 ? 0 : 1);

/** Nobody should wait for all other tests to hear that the last ones can't run. */
function needChromium() {
  try {
    process.env.CHROMIUM = findChromium();
  } catch (fault) {
    console.error(fault.message);
    process.exit(1);
  }
}

function passes(command) {
  return spawnSync(command, { shell: true, stdio: 'inherit' }).status === 0;
}

async function runTests(filters) {
  const vitest = await startVitest('test', filters, { run: true });
  const modules = vitest.state.getTestModules();
  const states = modules.flatMap((module) =>
    Array.from(module.children.allTests(), (test) => test.result().state),
  );
  const count = (state) => states.filter((other) => other === state).length;
  // A file that can't be loaded and an error outside of all tests fail the run without a test.
  const isFailed = vitest.state.getUnhandledErrors().length > 0 || modules.some((m) => !m.ok());
  return { passed: count('passed'), failed: count('failed') || Number(isFailed) };
}
