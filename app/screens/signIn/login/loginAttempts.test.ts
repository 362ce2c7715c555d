import {
  getAttemptLimits,
  getAttemptMessage,
  isLocked,
} from '#/screens/signIn/login/loginAttempts';

test.each([
  [2, 0, false, /1 attempt/],
  [3, 599, true, /in 10 minutes/],
  [5, 600, false, /in 10 minutes/],
  [6, 1799, true, /in 30 minutes/],
  [8, 1800, false, /in 30 minutes/],
  [9, Infinity, true, /^Account locked/],
])('%i failures, the last %i seconds ago', (count, elapsed, locked, message) => {
  const limits = getAttemptLimits();
  expect(isLocked(count, elapsed, limits)).toBe(locked);
  expect(getAttemptMessage(count, limits)).toMatch(message);
});
