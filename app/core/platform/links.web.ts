import Constants from 'expo-constants';
import { Linking } from 'react-native';

import type { Links } from './links';

const appScheme = `${Constants.expoConfig?.scheme}:`;
const outsideSchemes = ['http:', 'https:', 'mailto:', 'tel:'];

const schemeOf = (url: string) => (URL.canParse(url) ? new URL(url).protocol : '');

const listeners = new Set<(event: { url: string }) => void>();

/** The page's "link", as in "/?link=doduzar://menu"; without one the page's own address. */
function takeLaunchLink(): string {
  const page = new URL(window.location.href);
  const link = page.searchParams.get('link');
  if (link === null) return page.href;

  // A reload must not follow it again: that would throw away what is in the basket by then.
  page.searchParams.delete('link');
  window.history.replaceState(window.history.state, '', page);
  return link;
}

const launchLink = takeLaunchLink();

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
  getInitialURL: async () => launchLink,
};
