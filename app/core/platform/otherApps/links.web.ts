import Constants from 'expo-constants';
import { Linking } from 'react-native';

import type { Links } from '#/core/platform/otherApps/links';

const appScheme = `${Constants.expoConfig?.scheme}:`;
const outsideSchemes = ['http:', 'https:', 'mailto:', 'tel:'];

const schemeOf = (url: string) => (URL.canParse(url) ? new URL(url).protocol : '');

const listeners = new Set<(event: { url: string }) => void>();

let launchLink: string | undefined;

/**
 * The page's "link", as in "/?link=doduzar://menu"; without one the page's own address. Taken out of
 * the address, since a reload that followed it again would throw away what is in the basket by then.
 */
function takeLaunchLink(): string {
  const { href, searchParams } = new URL(window.location.href);
  window.history.replaceState(window.history.state, '', '/');
  return searchParams.get('link') ?? href;
}

/** A browser knows nothing of the app's own addresses, so they are handed over here. */
export const links: Links = {
  async openURL(url) {
    const scheme = schemeOf(url);
    if (scheme === appScheme) {
      for (const listener of listeners) listener({ url });
    } else if (outsideSchemes.includes(scheme)) {
      await Linking.openURL(url);
    } else {
      throw new Error(`Nothing opens "${scheme}" addresses`);
    }
  },
  async canOpenURL(url) {
    return [appScheme, ...outsideSchemes].includes(schemeOf(url));
  },
  onUrl(listener) {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
  getInitialURL: async () => (launchLink ??= takeLaunchLink()),
};
