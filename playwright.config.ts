import { availableParallelism } from 'node:os';
import { basename } from 'node:path';
import { defineConfig } from '@playwright/test';
import { findChromium } from './scripts/chromium';

/** The web build that the journeys run in. Several builds can be tested at the same time. */
export const webFolder = process.env.WEB_ROOT ?? 'dist/web';

const MINUTE = 60_000;

export default defineConfig({
  testDir: 'e2e',
  outputDir: `test-results/${basename(webFolder)}`,
  fullyParallel: true,
  // Half of the cores where somebody works at the machine meanwhile.
  workers: process.env.CI ? availableParallelism() : '50%',
  // Limits that only a hanging journey reaches, also where all takes ten times as long as here.
  timeout: 5 * MINUTE,
  expect: { timeout: MINUTE, toPass: { timeout: MINUTE } },
  // A fault that stops them all would take hours to be told of each.
  maxFailures: process.env.CI ? 20 : 0,
  forbidOnly: !!process.env.CI,
  // Among all journeys on all machines one fails now and then. `npm test` names it, since something is to be mended.
  retries: process.env.CI ? 1 : 0,
  reporter: process.env.CI ? [['line'], ['json', { outputFile: 'reports/playwright.json' }]] : 'list',
  use: {
    actionTimeout: MINUTE,
    navigationTimeout: MINUTE,
    launchOptions: { executablePath: findChromium(), args: ['--disable-background-networking'] },
    // Without its film, which takes a fifth of a journey's time.
    trace: { mode: 'retain-on-failure', screenshots: false, snapshots: true, sources: false },
    screenshot: 'only-on-failure',
  },
});
