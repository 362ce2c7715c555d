import { availableParallelism } from 'node:os';

import { defineConfig } from '@playwright/test';

import { phone } from './scripts/helpers/chromium';

export default defineConfig({
  testDir: 'e2e',
  globalSetup: './e2e/harness/openBrowser.ts',
  outputDir: '.cache/failures',
  fullyParallel: true,
  // Half of a test's time is waiting.
  workers: 2 * availableParallelism(),
  // Ends what hangs: on a busy machine, a test can take minutes.
  timeout: 300_000,
  use: {
    ...phone,
    // Set once the browser is open.
    connectOptions: { wsEndpoint: process.env.BROWSER_ENDPOINT ?? '' },
    screenshot: 'only-on-failure',
  },
});
