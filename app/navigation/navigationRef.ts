import { createNavigationContainerRef } from '@react-navigation/native';

/** The navigation container, for code outside of components. Ready once `Root` is mounted. */
export const navigationRef = createNavigationContainerRef();
