import { Asset } from 'expo-asset';
import { Dimensions, PixelRatio } from 'react-native';

/** A picture that is part of the app: a number on phones, its address and size in a browser. */
export type Picture = number | { uri: string; width: number; height: number };

/** The address of a picture shipped inside the app. */
export function pictureUri(picture: Picture): string {
  return Asset.fromModule(picture).uri;
}

/** Converts a layout size to whole pixels of this screen. */
export function toDevicePixels(size: number): number {
  return PixelRatio.getPixelSizeForLayoutSize(size);
}

/** The screen's current width in layout units. */
export function screenWidth(): number {
  return Dimensions.get('window').width;
}
