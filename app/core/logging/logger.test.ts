import { CombinedGraphQLErrors } from '@apollo/client/errors';

import { MenuError } from '#/core/logging/errorCodes';
import { logError, logInfo } from '#/core/logging/logger';
import { buildEnv } from '#/core/platform/app/buildEnv';
import { monitoring } from '#/core/platform/sdks/monitoring';
import { sdkCalls } from '#/core/platform/sdks/sdkCalls';

jest.mock('#/core/platform/app/buildEnv', () => ({ buildEnv: jest.fn(() => 'dev') }));

beforeEach(() => {
  sdkCalls.length = 0;
});

const failure = new Error('no menu');
const graphQLFailure = new CombinedGraphQLErrors({
  errors: [{ message: 'first' }, { message: 'second' }],
});

test.each([
  ['a text', 'offline', 'offline', ''],
  ['an error', failure, 'no menu', failure.stack],
  ['a refused GraphQL call', graphQLFailure, 'first\nsecond', ''],
  ['a record with an empty list', { errors: [] }, 'No error message found', ''],
  ['a record that is no error', { message: 'x' }, 'No error message found', ''],
])('%s is reported by its message', (_, error, message, stack) => {
  logError(error);
  expect(sdkCalls).toMatchObject([{ details: [message, 'custom', stack, {}] }]);
});

test('an error without a message is still reported', () => {
  logError(new Error(''));
  expect(sdkCalls[0].details[0]).toMatch(/^Error message is null\. Message: , name: Error, .* $/);
});

test('details are sent only with a code', () => {
  logError(failure, MenuError.MenuCacheError, { refId: '7' });
  logError(failure, undefined, { refId: '7' });
  expect(sdkCalls.map(({ details }) => details[3])).toEqual([
    { native: { custom_error_code: 'MenuCacheError' }, app_details: { refId: '7' } },
    {},
  ]);
});

test('nothing is sent without an error, and no diagnostics from production', () => {
  logError(null);
  logError('');
  logInfo('one');
  jest.mocked(buildEnv).mockReturnValue('prod');
  logInfo('two');
  expect(sdkCalls.map(({ details }) => details)).toEqual([['one']]);
});

test('a broken SDK does not disturb the caller', () => {
  const addError = jest.spyOn(monitoring, 'addError');
  addError.mockImplementationOnce(() => {
    throw new Error('not started');
  });
  addError.mockRejectedValueOnce(new Error('offline'));
  expect(() => logError(failure)).not.toThrow();
  expect(() => logError(failure)).not.toThrow();
});
