import {
  Image as ExpoImage,
  ImageBackground as ExpoImageBackground,
  type ImageBackgroundProps as ExpoImageBackgroundProps,
  type ImageProps as ExpoImageProps,
} from 'expo-image';

/** What a screen reader says in place of the picture; nothing for one that only decorates. */
type Described = { alt: string };

export type ImageProps = ExpoImageProps & Described;

/** A picture, shipped inside the app or fetched and kept. */
export function Image({ alt, ...props }: ImageProps) {
  // In a browser the library drops `alt`, and screen readers spell out the address instead.
  return <ExpoImage accessibilityLabel={alt} {...props} />;
}

/** A picture with other things on it. */
export function ImageBackground({ alt, ...props }: ExpoImageBackgroundProps & Described) {
  return <ExpoImageBackground accessibilityLabel={alt} {...props} />;
}

export const loadImage = (address: string) => ExpoImage.loadAsync(address);
