/*
 * Runs the sharpness check alone, with ten minutes per test.
 */
import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    include: ['tools/pack/sharpness.check.js'],
    testTimeout: 600_000,
    disableConsoleIntercept: true,
  },
});
