import type { HostInstance, View } from 'react-native';

/**
 * A view's position and size on the screen. All views have this function, but React Native's types
 * lack it.
 */
export const rectOf = (view: View) => (view as unknown as HostInstance).getBoundingClientRect();
