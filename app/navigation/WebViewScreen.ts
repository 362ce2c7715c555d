import { lazyScreen } from '#/navigation/lazyScreen';

/**
 * Shows web pages. The tabs' stack and the root stack both have it, so that a form stays open
 * beneath.
 */
export const WebViewScreen = lazyScreen(
  async () => (await import('#/screens/web/WebViewScreen')).WebViewScreen,
);
