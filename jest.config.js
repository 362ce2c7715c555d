const { availableParallelism } = require('node:os');

const { transform, transformIgnorePatterns } = require('jest-expo/jest-preset');

/** Packages that come as modern modules only, which jest has to translate. */
const modernPackages = ['@noble', 'qr/', 'react-redux', 'uuid'];

const [babelJest, babelOptions] = transform['\\.[jt]sx?$'];
const withReactCompiler = { ...babelOptions.caller, supportsReactCompiler: true };

module.exports = {
  preset: 'jest-expo',
  testMatch: ['<rootDir>/{app,sandbox,scripts}/**/*.test.{ts,tsx}'],
  moduleNameMapper: { '^#/(.*)$': '<rootDir>/app/$1' },
  // Our own code as the app is built with it, so that what is remembered too long fails here.
  transform: {
    '^(?!.*/node_modules/).*\\.tsx?$': [babelJest, { ...babelOptions, caller: withReactCompiler }],
  },
  setupFiles: ['<rootDir>/jest/setup.ts'],
  // All processors: jest would leave one to itself, which only waits.
  maxWorkers: availableParallelism(),
  // The first test of a fresh checkout waits until the whole app is translated.
  testTimeout: 120_000,
  transformIgnorePatterns: transformIgnorePatterns.map((pattern) =>
    pattern.replace('(?!(', `(?!(${modernPackages.join('|')}|`),
  ),
};
