import { lazyScreen } from '#/navigation/lazyScreen';

/** Shows web pages, over the tabs or over a form. */
export const LazyWebViewScreen = lazyScreen(
  async () => (await import('#/screens/web/WebViewScreen')).WebViewScreen,
);
