import { Image } from 'expo-image';

import { images } from '#/core/utils/images';

/** The arcade's bucket, faded into the dark around it. */
export function ArcadeBucketFaded() {
  return (
    <Image
      alt=""
      source={images.arcadeBucketFaded}
      contentFit="cover"
      style={{ width: 287, height: 243 }}
    />
  );
}
