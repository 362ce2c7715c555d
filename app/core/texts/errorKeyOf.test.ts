import { errorKeyOf } from '#/core/texts/errorKeyOf';

const known = 'otp.errorSendOTP';

test.each([
  ['a code', new Error(known), known],
  ['a code in a record', new Error(JSON.stringify({ translationKey: known })), known],
  ["an answer's code", { error: true, message: known }, known],
  ['a bare code', known, known],
  ['a code without a text', new Error('otp.unheardOf'), '500.error'],
  ["a service's own words", new Error('Whoops! Internal\\nserver error'), '500.error'],
  ['nothing', undefined, '500.error'],
])('%s', (_, failure, key) => {
  expect(errorKeyOf(failure)).toBe(key);
});
