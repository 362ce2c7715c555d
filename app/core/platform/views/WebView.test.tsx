import { render, screen } from '@testing-library/react-native';

import { links } from '#/core/platform/otherApps/links';
import { WebView } from '#/core/platform/views/WebView';

afterEach(() => jest.restoreAllMocks());

test.each([
  ['https://vexa.example/menu', 'stays'],
  ['about:blank', 'stays'],
  ['TEL:+441792000000', 'goes to the phone'],
  ['mailto:help@vexa.example', 'goes to the phone'],
  ['doduzar://basket', 'is refused'],
  ['intent://basket#Intent;scheme=doduzar;end', 'is refused'],
  ['javascript:alert(1)', 'is refused'],
])('%s in a page %s', (url, outcome) => {
  const openURL = jest.spyOn(links, 'openURL').mockResolvedValue();
  render(<WebView uri="https://vexa.example/faqs" testID="page" />);
  const { originWhitelist, onShouldStartLoadWithRequest } = screen.getByTestId('page').props;
  expect(originWhitelist).toEqual(['*']);
  expect(onShouldStartLoadWithRequest({ url })).toBe(outcome === 'stays');
  expect(openURL.mock.calls).toEqual(outcome === 'goes to the phone' ? [[url]] : []);
});

test.each([
  ['https://vexa.example/terms', true],
  ['https://vexa.example/other', true],
  ['https://evil.example/vexa.example', false],
])('on %s the script runs: %s', (address, runs) => {
  render(
    <WebView uri="https://vexa.example/faqs" script="page.ran = true // last" testID="page" />,
  );
  const page = { ran: false };
  const { injectedJavaScript, onMessage } = screen.getByTestId('page').props;
  expect(onMessage).toBeDefined(); // Without it iOS leaves the script out.
  new Function('location', 'page', injectedJavaScript)(new URL(address), page);
  expect(page.ran).toBe(runs);
});
