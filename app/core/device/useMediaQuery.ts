import { screenWidth } from '#/core/platform/views/pictures';

// Read once: a resized window keeps the layout that it was opened with.
const isSmallScreen = screenWidth() < 375;

/** Whether the screen is too narrow for the regular layout. */
export const useMediaQuery = () => ({ isSmallScreen });
