import { createNavigationContainerRef } from '@react-navigation/native';

/**
 * The navigation container, for code outside of components. It isn't ready until `Root` is mounted.
 */
export const navigationRef = createNavigationContainerRef();
