import { act, renderHook } from '@testing-library/react-native';
import { StrictMode } from 'react';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';

import { FeedbackSurveyLinks } from '#/core/feedback/FeedbackSurveyLinks';
import { useUsabilla } from '#/core/feedback/useUsabilla';
import { store } from '#/core/globalStore/store';
import { userSlice } from '#/core/member/userSlice';
import { requestStoreReview } from '#/core/platform/otherApps/storeReview';
import { onBackPress } from '#/core/platform/screen/backButton';
import { feedbackSdk } from '#/core/platform/sdks/feedbackSdk';
import { sdkCalls } from '#/core/platform/sdks/sdkCalls';

jest.mock('#/core/platform/app/buildEnv', () => {
  const { buildEnv } = jest.requireActual('#/core/platform/app/buildEnv');
  return {
    buildEnv: (key: string) => (key.startsWith('USABILLA') ? 'app-key' : buildEnv(key)),
  };
});
jest.mock('#/core/platform/screen/backButton', () => ({ onBackPress: jest.fn(() => () => {}) }));
jest.mock('#/core/platform/otherApps/storeReview', () => ({
  requestStoreReview: jest.fn(async () => {}),
}));

const listen = jest.spyOn(feedbackSdk, 'listen');

function Wrapper({ children }: PropsWithChildren) {
  return (
    <StrictMode>
      <Provider store={store}>{children}</Provider>
    </StrictMode>
  );
}

/** Starts the SDK and returns the listeners that it reports to. */
function startFeedback() {
  renderHook(useUsabilla, { wrapper: Wrapper });
  return listen.mock.calls[0][0];
}

const told = (operation: string) =>
  sdkCalls.filter((call) => call.operation === operation).map(({ details }) => details[0]);

test('starts the SDK once, however often the app is drawn', () => {
  startFeedback();
  startFeedback();
  expect(told('start')).toHaveLength(1);
});

test('the back button closes an open form; after that it works for the app again', () => {
  const { formLoaded, formClosed } = startFeedback();
  const press = () => jest.mocked(onBackPress).mock.lastCall?.[0]();
  expect(press()).toBe(false);

  jest.mocked(onBackPress).mockClear();
  act(formLoaded);
  // The listener is registered anew, so it comes before any that the screens have registered.
  expect(press()).toBe(true);

  act(() => formClosed({}));
  expect(press()).toBe(false);
});

test.each([
  ['a campaign rated 4', { isRedirectToAppStoreEnabled: true, result: { rating: 4 } }, 1],
  ['a campaign rated 3', { isRedirectToAppStoreEnabled: true, result: { rating: 3 } }, 0],
  ['a campaign that may not ask', { isRedirectToAppStoreEnabled: false, result: { rating: 5 } }, 0],
  ['a form rated 5', { isRedirectToAppStoreEnabled: true, results: [{ rating: 5 }] }, 1],
  ['a form closed unanswered', { isRedirectToAppStoreEnabled: true }, 0],
])('the store’s review is asked for after good ratings: %s', (name, feedback, requests) => {
  const { formClosed, campaignClosed } = startFeedback();
  jest.mocked(requestStoreReview).mockClear();
  act(() => (name.startsWith('a form') ? formClosed : campaignClosed)(feedback));
  expect(requestStoreReview).toHaveBeenCalledTimes(requests);
});

test.each([
  ['x://getfeedback/f1?a=1&b=c%20d&skipped&a=2#end', 'f1', { a: '2', b: 'c d' }],
  ['x://GETFEEDBACK/f1/extra?__proto__=1', 'f1', {}],
  ['x://getfeedback', undefined, undefined],
  ['x://getfeedback/', undefined, undefined],
  ['x://getfeedback/f1?a=%zz', undefined, undefined],
  ['x://mygetfeedback/f1', undefined, undefined],
])('the link %s shows the form %s', (link, formId, formData) => {
  sdkCalls.length = 0;
  FeedbackSurveyLinks.handleGetFeedbackSurveyLink(link);
  expect(told('loadForm')).toEqual(formId ? [formId] : []);
  expect(told('setCustomVariables')).toEqual(formData ? [formData] : []);
});

test('a form includes the member and their order until they sign out', () => {
  startFeedback();
  sdkCalls.length = 0;
  act(() => void store.dispatch(userSlice.setUser({ externaluserid: 'M1' })));
  FeedbackSurveyLinks.setOrderId('W1');
  FeedbackSurveyLinks.displayGetFeedbackForm('f1');
  act(() => void store.dispatch(userSlice.logout()));
  FeedbackSurveyLinks.displayGetFeedbackForm('f1');
  expect(told('setCustomVariables')).toEqual([{ userId: 'M1', orderId: 'W1' }, {}]);
});
