import { versionCompare } from '#/core/utils/versionCompare';

test.each([
  ['1.2', '1.10', true],
  ['2.0', '10.0', true],
  ['10.1.5', '10.2', true],
  ['1.2.3', '1.2', false],
  ['1.2', '1.2.0', false],
  ['1.0', '1.0', false],
  ['1.beta', '1.0', true],
])('%s is lower than %s: %s', (installed, required, isLower) => {
  expect(versionCompare(installed, required)).toBe(isLower);
  expect(versionCompare(installed, required, true)).toBe(false);
});
