import { Linking } from 'react-native';

export type Links = {
  /** Opens an address; the app's own addresses open in the app. Rejects if nothing can open it. */
  openURL: (url: string) => Promise<void>;
  canOpenURL: (url: string) => Promise<boolean>;
  /** Calls back for each link that reaches the running app; returns a function that stops this. */
  onUrl: (listener: (event: { url: string }) => void) => () => void;
  /** The link that started the app. */
  getInitialURL: () => Promise<string | null>;
};

/** Opens addresses in other apps, and receives links that lead into this one. */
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
