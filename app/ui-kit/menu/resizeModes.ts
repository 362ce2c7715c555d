import type { ImageProps } from '#/core/platform/views/PlatformImage';

/** How a picture fills its box. */
export type ResizeMode = 'cover' | 'contain' | 'stretch' | 'center';

/** The resize modes in the terms of the `Image` library. */
export const contentFits: Record<ResizeMode, ImageProps['contentFit']> = {
  cover: 'cover',
  contain: 'contain',
  stretch: 'fill',
  center: 'scale-down',
};
