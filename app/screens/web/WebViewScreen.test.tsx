import { createStaticNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { ScreenNames } from '#/core/ScreenNames';
import { AlertProvider } from '#/providers/AlertProvider';
import { testIDs, WebViewScreen } from '#/screens/web/WebViewScreen';

const Navigation = createStaticNavigation(
  createNativeStackNavigator({
    screens: {
      [ScreenNames.webView]: {
        screen: WebViewScreen,
        initialParams: { title: 'FAQs', uri: 'https://vexa.example/faqs' },
      },
    },
  }),
);

test('a page that couldn’t be loaded gives way to the app’s own words, and loads anew', () => {
  render(<Navigation />, { wrapper: AlertProvider });
  const page = screen.getByTestId(testIDs.WebView);
  act(() => {
    page.props.onError({ nativeEvent: { code: -1009, description: 'Offline' } });
    page.props.onLoadEnd();
  });
  expect(screen.queryByTestId(testIDs.WebView)).toBeNull();
  fireEvent.press(screen.getByText('Try again'));
  expect(screen.getByTestId(testIDs.WebView)).toBeOnTheScreen();
});
