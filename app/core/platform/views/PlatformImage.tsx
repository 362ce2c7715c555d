import {
  Image as ExpoImage,
  ImageBackground as ExpoImageBackground,
  type ImageBackgroundProps as ExpoImageBackgroundProps,
  type ImageProps as ExpoImageProps,
} from 'expo-image';

/** The text that a screen reader says for the picture; empty for a decoration. */
type Described = { alt: string };

export type ImageProps = ExpoImageProps & Described;

/** A picture that is part of the app, or one from the network, which is cached. */
export function PlatformImage({ alt, ...props }: ImageProps) {
  // In a browser the library ignores `alt`, and screen readers would spell out the address.
  return <ExpoImage accessibilityLabel={alt} draggable={false} {...props} />;
}

/** A picture with other views on top. */
export function ImageBackground({ alt, ...props }: ExpoImageBackgroundProps & Described) {
  return <ExpoImageBackground accessibilityLabel={alt} draggable={false} {...props} />;
}

export const loadImage = (address: string) => ExpoImage.loadAsync(address);
