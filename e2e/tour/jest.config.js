const { join } = require('node:path');
const units = require('../../jest.config');

const rootDir = join(__dirname, '../..');

/** @param {'ios' | 'android'} system */
const phone = system => ({
  rootDir,
  preset: `jest-expo/${system}`,
  displayName: system,
  testMatch: ['<rootDir>/e2e/tour/**/*.tour.{ts,tsx}'],
  // What is registered is the same on both.
  testPathIgnorePatterns: system === 'ios' ? [] : ['complete.tour'],
  testEnvironment: '<rootDir>/e2e/tour/environment.js',
  setupFiles: [
    ...units.setupFiles,
    '<rootDir>/e2e/tour/phone/renderer.ts',
    '<rootDir>/e2e/tour/phone/network.ts',
    'react-native-gesture-handler/jestSetup',
    '<rootDir>/e2e/tour/phone/libraries.ts',
  ],
  fakeTimers: { enableGlobally: true, doNotFake: ['nextTick', 'queueMicrotask'] },
  // Looking them up in the sandbox is slow.
  sandboxInjectedGlobals: ['Object', 'Array', 'Math', 'Symbol', 'Map', 'Set', 'WeakMap', 'String'],
  clearMocks: true,
  transformIgnorePatterns: units.transformIgnorePatterns.map(pattern =>
    pattern.replace('(?!(', '(?!(@sbaiahmed1|@shopify|gifted-charts-core|'),
  ),
  // No detour to the browser's counterparts.
  moduleNameMapper: Object.fromEntries(
    Object.entries(units.moduleNameMapper).filter(([name]) => !name.includes('device')),
  ),
});

/** @type {import('jest').Config} */
module.exports = {
  rootDir,
  projects: [phone('ios'), phone('android')],
  // Nothing in the tour waits by the machine's clock: this only ends a run that hangs.
  testTimeout: 900_000,
  // What the application logs is shown by --silent=false.
  silent: true,
};
