const { transformIgnorePatterns } = require('jest-expo/jest-preset');

// Packages that hand React Native their untranslated source.
const untranslated = 'immer|react-redux|';

/** @type {import('jest').Config} */
module.exports = {
  preset: 'jest-expo',
  testMatch: ['<rootDir>/{src,platform}/**/*.test.{ts,tsx}'],
  // The first run on a machine translates every module that a test draws.
  testTimeout: 60_000,
  testEnvironment: '<rootDir>/jest.environment.js',
  setupFiles: ['<rootDir>/jest.setup.ts'],
  setupFilesAfterEnv: ['<rootDir>/jest.steady.ts'],
  transformIgnorePatterns: transformIgnorePatterns.map(pattern =>
    pattern.replace('(?!(', `(?!(${untranslated}`),
  ),
  moduleNameMapper: {
    '^@/device/direction$': '<rootDir>/src/device/direction',
    // Tests run on the browser's counterparts of the phone services.
    '^@/device/(.*)$': ['<rootDir>/src/device/$1.web', '<rootDir>/src/device/$1'],
    '^@/(.*)$': '<rootDir>/src/$1',
    // Pictures exist in one density only, which the test runner doesn't know how to find.
    '^@assets/.*(?<!\\.json)$': '<rootDir>/assets/app/favicon.png',
    '^@assets/(.*\\.json)$': '<rootDir>/assets/$1',
  },
};
