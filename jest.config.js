const { transformIgnorePatterns } = require('jest-expo/jest-preset');

/** Packages that come as modern modules only, which jest has to translate. */
const modernPackages = ['@noble', 'react-redux', 'uuid'];

module.exports = {
  preset: 'jest-expo',
  testMatch: ['<rootDir>/{app,sandbox,scripts}/**/*.test.{ts,tsx}'],
  moduleNameMapper: { '^#/(.*)$': '<rootDir>/app/$1' },
  setupFiles: ['<rootDir>/jest/setup.ts'],
  // The first test of a fresh checkout waits until the whole app is translated.
  testTimeout: 120_000,
  transformIgnorePatterns: transformIgnorePatterns.map((pattern) =>
    pattern.replace('(?!(', `(?!(${modernPackages.join('|')}|`),
  ),
};
