import { createStaticNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { ConfigContext } from '#/core/config/ConfigProvider';
import { store } from '#/core/globalStore/store';
import { OxbowHoldEmGameError, TokenGenerationError } from '#/core/logging/errorCodes';
import { UserProvider } from '#/core/member/UserProvider';
import { userSlice } from '#/core/member/userSlice';
import { monitoring } from '#/core/platform/sdks/monitoring';
import { restGet } from '#/core/rest/restRequest';
import { ScreenNames } from '#/core/ScreenNames';
import { resetTabs } from '#/navigation/tabs/resetTabs';
import { OxbowHoldEmGame, testIds } from '#/screens/loyalty/game/OxbowHoldEmGame';

import { openServices } from '../../../../jest/openServices';
import { signIn } from '../../../../jest/signIn';
import { syncedConfig } from '../../../../jest/syncedConfig';

jest.mock('#/navigation/tabs/resetTabs');

const TOKEN = '/dev/api/v1/games/token';

const sandbox = openServices();
const addError = jest.spyOn(monitoring, 'addError');

beforeAll(() => restGet('/ping'));
beforeEach(() => jest.clearAllMocks());
afterEach(() => void act(() => void store.dispatch(userSlice.logout())));

function openGame(orderId?: string) {
  const settings = {
    oxbowHoldEmGameUrl: `${sandbox.origin}/dev/pages/hold-em?theme=dark`,
    apiEndpoints: { generateToken: sandbox.origin + TOKEN },
  };
  const Navigation = createStaticNavigation(
    createNativeStackNavigator({
      screens: {
        [ScreenNames.oxbowHoldEmGame]: { screen: OxbowHoldEmGame, initialParams: { orderId } },
      },
    }),
  );
  render(
    <Provider store={store}>
      <ConfigContext value={syncedConfig(settings)}>
        <UserProvider>
          <Navigation />
        </UserProvider>
      </ConfigContext>
    </Provider>,
  );
}

const findPage = () => screen.findByTestId(testIds.webView);
const loggedCodes = () => addError.mock.calls.map(([, , , context]) => context);

test("the page opens with the member's token, and not anew when the record is refreshed", async () => {
  const user = await signIn(sandbox);
  openGame('W100234');
  const { source } = (await findPage()).props;
  expect(source.uri).toBe(`${sandbox.origin}/dev/pages/hold-em?theme=dark&orderId=W100234`);
  expect((await fetch(source.uri, { headers: source.headers })).status).toBe(200);

  await act(async () => void store.dispatch(userSlice.setUser({ ...user, firstName: 'Alex' })));
  expect((await findPage()).props.source).toEqual(source);
  expect(sandbox.control.requests(TOKEN)).toHaveLength(1);
});

test('without a token there is no page, and the reason is logged', async () => {
  sandbox.control.addFault({ path: TOKEN, answer: { status: 401, body: { message: 'no' } } });
  await signIn(sandbox);
  openGame();
  const context = { native: { custom_error_code: TokenGenerationError.FailedError } };
  await waitFor(() => expect(loggedCodes()).toContainEqual(expect.objectContaining(context)));
  expect(screen.queryByTestId(testIds.webView)).toBeNull();
  expect(screen.getByTestId(testIds.spinner)).toBeOnTheScreen();
});

test.each([
  ['{"type":"CLOSE_GAME"}', 1, 0],
  ['{"type":"ROUND_OVER"}', 0, 0],
  ['hello', 0, 1],
  ['null', 0, 1],
])('the page says %s', async (data, closings, failures) => {
  await signIn(sandbox);
  openGame();
  fireEvent(await findPage(), 'message', { nativeEvent: { data } });
  expect(resetTabs).toHaveBeenCalledTimes(closings);
  const context = { native: { custom_error_code: OxbowHoldEmGameError.WebviewError } };
  const logged = loggedCodes().filter((each) => JSON.stringify(each).includes('WebviewError'));
  expect(logged).toEqual(Array(failures).fill(expect.objectContaining(context)));
});
