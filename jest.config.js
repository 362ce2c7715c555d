module.exports = {
  preset: 'jest-expo',
  testMatch: ['<rootDir>/{app,sandbox,scripts}/**/*.test.{ts,tsx}'],
  moduleNameMapper: { '^#/(.*)$': '<rootDir>/app/$1' },
  setupFiles: ['<rootDir>/jest/setup.ts'],
};
