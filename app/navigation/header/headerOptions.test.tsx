import { NavigationContainer, useNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import { createEventTracking } from '#/core/analytics/createEventTracking';
import { EventTrackingContext } from '#/core/analytics/EventTrackingProvider';
import { ScreenNames } from '#/core/ScreenNames';
import { showWebView } from '#/navigation/actions/showWebView';
import { defaultHeaderOptions } from '#/navigation/header/headerOptions';
import { testIds } from '#/navigation/header/NavBackButton';
import type { RouteParams } from '#/navigation/routeParams';
import { testIDs, WebViewScreen } from '#/screens/web/WebViewScreen';
import { Button } from '#/ui-kit/components/buttons/Button';

const Stack = createNativeStackNavigator<RouteParams>();

function More() {
  const navigation = useNavigation();
  return (
    <Button text="Terms" onPress={() => showWebView(navigation, 'more.terms', 'links.faqs')} />
  );
}

test('two quick taps on the back button go back once, and a later tap goes back again', () => {
  const routes = ['first', 'second', 'third'].map((title) => ({
    name: ScreenNames.webView as const,
    params: { title, uri: '' },
  }));
  render(
    <NavigationContainer initialState={{ routes }}>
      <Stack.Navigator screenOptions={defaultHeaderOptions}>
        <Stack.Screen name={ScreenNames.webView} component={WebViewScreen} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const tap = () => fireEvent.press(screen.getByTestId(testIds.navBackButton));
  const time = jest.spyOn(Date, 'now');
  tap();
  tap();
  expect(screen.getByLabelText('second')).toBeOnTheScreen();

  time.mockReturnValue(Date.now() + 500);
  tap();
  expect(screen.getByLabelText('first')).toBeOnTheScreen();
  time.mockRestore();
});

test('a web page stays in its place, and the header leads back from it', () => {
  const trackEvent = jest.fn(async () => {});
  render(
    <EventTrackingContext value={createEventTracking([{ name: 'test', trackEvent }])}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={defaultHeaderOptions}>
          <Stack.Screen name={ScreenNames.more} component={More} />
          <Stack.Screen name={ScreenNames.webView} component={WebViewScreen} />
        </Stack.Navigator>
      </NavigationContainer>
    </EventTrackingContext>,
  );
  expect(screen.queryByTestId(testIds.navBackButton)).toBeNull();

  fireEvent.press(screen.getByText('Terms'));
  const page = screen.getByTestId(testIDs.WebView);
  expect(page.props.source.uri).toMatch(/faqs$/);
  act(() => page.props.onLoadEnd());
  const frame = page.parent?.parent;
  expect(StyleSheet.flatten(frame?.props.style)).toMatchObject({ marginTop: 0 });

  fireEvent.press(screen.getByTestId(testIds.navBackButton));
  expect(screen.queryByTestId(testIDs.WebView)).toBeNull();
  expect(trackEvent).toHaveBeenCalledWith('nav_back', expect.anything());
});
