import Constants from 'expo-constants';
import { Linking } from 'react-native';

import type { Links } from '#/core/platform/otherApps/links';

const appScheme = `${Constants.expoConfig?.scheme}:`;
const outsideSchemes = ['http:', 'https:', 'mailto:', 'tel:'];

const schemeOf = (url: string) => (URL.canParse(url) ? new URL(url).protocol : '');

const listeners = new Set<(event: { url: string }) => void>();

let launchLink: string | undefined;

/**
 * The "link" of the page's query, as in "/?link=doduzar://menu", or else the page's address.
 * Removes it from the address, as a reload would follow it again and could empty the basket.
 */
function takeLaunchLink(): string {
  const { href, searchParams } = new URL(window.location.href);
  window.history.replaceState(window.history.state, '', '/');
  return searchParams.get('link') ?? href;
}

/** The app's own addresses go straight to the listeners, as browsers can't open them. */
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
