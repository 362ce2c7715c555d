import { render, screen } from '@testing-library/react-native';

import { WebView } from '#/core/platform/WebView';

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
