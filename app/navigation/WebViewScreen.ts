import { lazyScreen } from '#/navigation/lazyScreen';

/** Web pages open over the tabs and, from a form, over that. */
export const WebViewScreen = lazyScreen(
  async () => (await import('#/screens/web/WebViewScreen')).WebViewScreen,
);
