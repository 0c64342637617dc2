import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    projects: [
      {
        test: {
          name: 'unit',
          include: ['src/**/*.test.ts', 'tools/**/*.test.js'],
          testTimeout: 60_000, // one test plays a level several times
          sequence: { groupOrder: 0 },
        },
      },
      {
        test: {
          name: 'browser',
          include: ['browser-tests/**/*.test.js'],
          globalSetup: 'browser-tests/site.js',
          testTimeout: 60_000,
          hookTimeout: 60_000,
          expect: { poll: { timeout: 30_000 } },
          maxWorkers: 2, // each draws in software, which takes several cores
          sequence: { groupOrder: 1 }, // and must not slow the unit tests down
        },
      },
    ],
  },
});
