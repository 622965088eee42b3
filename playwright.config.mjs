import { defineConfig } from '@playwright/test';
import { browserOnPath } from './scripts/setup.mjs';

// Nothing waits for these times to pass: they only end a journey that is stuck, however busy the machine is.
const patience = 30_000;

export default defineConfig({
  testDir: 'e2e',
  testMatch: '*.spec.ts',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  reporter: [['list'], ['json', { outputFile: 'test-results/journeys.json' }]],
  timeout: 8 * patience,
  expect: { timeout: patience },
  use: {
    launchOptions: { executablePath: browserOnPath() },
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    actionTimeout: patience,
    screenshot: 'only-on-failure',
  },
});
