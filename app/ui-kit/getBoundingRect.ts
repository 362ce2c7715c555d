import type { HostInstance, View } from 'react-native';

/** A view's position and size on the screen. React Native's types lack this function. */
export const getBoundingRect = (view: View) =>
  (view as unknown as HostInstance).getBoundingClientRect();
