import { Asset } from 'expo-asset';
import { Dimensions, PixelRatio } from 'react-native';

/** A picture shipped inside the app: a number on phones, its address in a browser. */
export type Picture = number | { uri: string; width: number; height: number };

/** The address of a picture shipped inside the app. */
export function pictureUri(picture: Picture): string {
  return Asset.fromModule(picture).uri;
}

/** A layout size in the whole pixels of this screen. */
export function toDevicePixels(size: number): number {
  return PixelRatio.getPixelSizeForLayoutSize(size);
}

/** The screen's width in layout units at this moment. */
export function screenWidth(): number {
  return Dimensions.get('window').width;
}
