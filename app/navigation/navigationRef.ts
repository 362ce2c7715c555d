import { createNavigationContainerRef } from '@react-navigation/native';

/** The navigation container, for code that stands outside it. Not ready while none is shown. */
export const navigationRef = createNavigationContainerRef();
