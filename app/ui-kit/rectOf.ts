import type { HostInstance, View } from 'react-native';

/** Where a view is on the screen. Every view knows, though the library's type for them doesn't say so. */
export const rectOf = (view: View) => (view as unknown as HostInstance).getBoundingClientRect();
