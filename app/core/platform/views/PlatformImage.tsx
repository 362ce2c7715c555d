import {
  Image as ExpoImage,
  ImageBackground as ExpoImageBackground,
  type ImageBackgroundProps as ExpoImageBackgroundProps,
  type ImageProps as ExpoImageProps,
} from 'expo-image';
import { useState } from 'react';

import { useAskAgain } from '#/core/device/useAskAgain';

/** The text that a screen reader says for the picture; empty for a decoration. */
type Described = { alt: string };

export type ImageProps = ExpoImageProps & Described;

/**
 * A picture that is part of the app, or one from the network, which is cached. `onError` tells the first
 * of several failures.
 */
export function PlatformImage({ alt, onLoad, onError, ...props }: ImageProps) {
  const [hasFailed, setHasFailed] = useState(false);
  // A new view asks for the picture again.
  const [view, setView] = useState(0);
  useAskAgain(hasFailed, async () => setView((count) => count + 1));
  return (
    <ExpoImage
      key={view}
      // In a browser the library ignores `alt`, and screen readers would spell out the address.
      accessibilityLabel={alt}
      draggable={false}
      {...props}
      onLoad={(event) => {
        setHasFailed(false);
        onLoad?.(event);
      }}
      onError={(event) => {
        setHasFailed(true);
        if (!hasFailed) onError?.(event);
      }}
    />
  );
}

/** A picture with other views on top. */
export function ImageBackground({ alt, ...props }: ExpoImageBackgroundProps & Described) {
  return <ExpoImageBackground accessibilityLabel={alt} draggable={false} {...props} />;
}

export const loadImage = (address: string) => ExpoImage.loadAsync(address);
