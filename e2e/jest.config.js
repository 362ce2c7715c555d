const { availableParallelism } = require('node:os');

module.exports = {
  rootDir: '..',
  testMatch: ['<rootDir>/e2e/**/*.test.ts'],
  moduleNameMapper: { '^#/(.*)$': '<rootDir>/app/$1' },
  globalSetup: '<rootDir>/e2e/harness/openBrowser.ts',
  globalTeardown: '<rootDir>/e2e/harness/closeBrowser.ts',
  // A part of a test's time is waiting.
  maxWorkers: Math.ceil(availableParallelism() * 1.5),
  testTimeout: 90_000,
};
