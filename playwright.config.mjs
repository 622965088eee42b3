import { defineConfig } from '@playwright/test';
import { browserOnPath } from './scripts/setup.mjs';

// Nothing waits for these times to pass: they only end a journey that is stuck, however busy the machine is.
const patience = 30_000;

// A whole Chromium draws its address bar's lists for every journey, at the cost of the application's own start.
const addressBar = ['WebUIOmniboxPopup', 'WebUIOmniboxAimPopup', 'InitialWebUI', 'PreloadTopChromeWebUI'];
// The option replaces Playwright's own, of which these matter here.
const disturbing = [
  'AvoidUnnecessaryBeforeUnloadCheckSync',
  'DestroyProfileOnBrowserClose',
  'HttpsUpgrades',
  'MediaRouter',
  'OptimizationHints',
  'PaintHolding',
];

export default defineConfig({
  testDir: 'e2e',
  testMatch: '*.spec.ts',
  fullyParallel: true,
  workers: '90%',
  forbidOnly: Boolean(process.env.CI),
  reporter: [['list'], ['json', { outputFile: 'test-results/journeys.json' }]],
  timeout: 8 * patience,
  expect: { timeout: patience },
  use: {
    launchOptions: {
      executablePath: browserOnPath(),
      args: [`--disable-features=${[...addressBar, ...disturbing]}`],
    },
    hasTouch: true,
    // Sheets are in their place at once: to one that still rises, a touch is a drag, and it may close.
    contextOptions: { reducedMotion: 'reduce' },
    actionTimeout: patience,
    screenshot: 'only-on-failure',
  },
});
