import { showLocation } from 'react-native-map-link';

export type Place = { latitude: number; longitude: number };

/** Shows a place in a maps app that the customer chooses; returns the app's name, if any. */
export async function openInMaps(place: Place): Promise<string | undefined> {
  const appsWhiteList = ['google-maps', 'apple-maps'];
  return (await showLocation({ ...place, appsWhiteList })) ?? undefined;
}
