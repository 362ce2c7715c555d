import { screenWidth } from '#/core/platform/views/pictures';
import { getColumnWidth } from '#/ui-kit/theme/scale';

const featured = getColumnWidth(screenWidth()) - 60;

/** How wide the pictures of tiles are made. */
export const tileSize = { featured, normal: featured / 2 };
