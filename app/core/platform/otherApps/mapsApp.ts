import { showLocation } from 'react-native-map-link';

export type Place = { latitude: number; longitude: number };

/** Shows a place in the maps app of the customer's choice; gives its name, or nothing without a choice. */
export async function openInMaps(place: Place): Promise<string | undefined> {
  const appsWhiteList = ['google-maps', 'apple-maps'];
  return (await showLocation({ ...place, appsWhiteList })) ?? undefined;
}
