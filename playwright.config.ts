import { basename } from 'node:path';
import { defineConfig } from '@playwright/test';
import { findChromium } from './scripts/chromium';

/** The web build that the journeys run in. Several builds can be tested at the same time. */
export const webFolder = process.env.WEB_ROOT ?? 'dist/web';

export default defineConfig({
  testDir: 'e2e',
  outputDir: `test-results/${basename(webFolder)}`,
  fullyParallel: true,
  workers: 4,
  // The journeys share the machine with all other checks.
  expect: { timeout: 10_000 },
  forbidOnly: !!process.env.CI,
  reporter: process.env.CI ? [['line'], ['json', { outputFile: 'reports/playwright.json' }]] : 'list',
  use: {
    launchOptions: { executablePath: findChromium(), args: ['--disable-background-networking'] },
    trace: 'retain-on-failure',
    screenshot: 'only-on-failure',
  },
});
