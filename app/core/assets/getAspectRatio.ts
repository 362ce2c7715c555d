import { Asset } from 'expo-asset';

import { ImageUtilsError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import type { Picture } from '#/core/platform/views/pictures';
import { loadImage } from '#/core/platform/views/PlatformImage';

/** A picture's width divided by its height. A remote picture is loaded for this. */
export async function getAspectRatio(picture: Picture | string): Promise<number> {
  try {
    const isAddress = typeof picture === 'string';
    const size = isAddress ? await loadImage(picture) : Asset.fromModule(picture);
    const ratio = Number(size.width) / Number(size.height);
    if (!Number.isFinite(ratio) || ratio <= 0) throw new Error('The picture has no size');
    return ratio;
  } catch (error) {
    logError(error, ImageUtilsError.GetAspectRatioError);
    throw error instanceof Error ? error : new Error('Failed to get aspect ratio');
  }
}
