import { Linking } from 'react-native';

export type Links = {
  /** Opens an address, the app's own ones in the app; fails when there is nothing to open it with. */
  openURL: (url: string) => Promise<void>;
  canOpenURL: (url: string) => Promise<boolean>;
  /** Calls back for each link that leads into the running app; the result ends that. */
  onUrl: (listener: (event: { url: string }) => void) => () => void;
  /** The link that started the app. */
  getInitialURL: () => Promise<string | null>;
};

/** Addresses that lead into the app and out of it. */
export const links: Links = {
  async openURL(url) {
    await Linking.openURL(url);
  },
  canOpenURL: (url) => Linking.canOpenURL(url),
  onUrl(listener) {
    const subscription = Linking.addEventListener('url', listener);
    return () => subscription.remove();
  },
  getInitialURL: () => Linking.getInitialURL(),
};
