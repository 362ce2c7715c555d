import { useWindowDimensions } from 'react-native';

/** Whether the window is as low as on a phone held sideways, where fixed bars would leave no room. */
export function useIsLowWindow() {
  return useWindowDimensions().height < 450;
}
