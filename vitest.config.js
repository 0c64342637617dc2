import { defineConfig } from 'vitest/config';

/** Only what hangs takes so many milliseconds, however slow or busy the machine is. */
const FOREVER = 300_000;

export default defineConfig({
  test: {
    projects: [
      {
        test: {
          name: 'unit',
          include: ['src/**/*.test.ts', 'tools/**/*.test.js'],
          testTimeout: FOREVER,
          hookTimeout: FOREVER,
          sequence: { groupOrder: 0 },
        },
      },
      {
        test: {
          name: 'browser',
          include: ['browser-tests/**/*.test.js'],
          globalSetup: 'browser-tests/site.js',
          testTimeout: FOREVER,
          hookTimeout: FOREVER,
          expect: { poll: { timeout: 30_000 } },
          maxWorkers: 2, // each draws in software, which takes several cores
          sequence: { groupOrder: 1 }, // and must not slow the unit tests down
        },
      },
    ],
  },
});
