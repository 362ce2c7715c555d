import { Dimensions, Platform } from 'react-native';

const designWidth = 414;
const designHeight = 896;

// Read once, so a rotated phone or a resized window changes nothing.
const { width, height } = Dimensions.get('window');

/** The width of the app: in a wide browser window it is a column as wide as a phone. */
export function getColumnWidth(windowWidth: number): number {
  return Platform.OS === 'web' ? Math.min(windowWidth, designWidth) : windowWidth;
}

const columnWidth = getColumnWidth(width);

export function scale(value: number): number {
  return (columnWidth / designWidth) * value;
}

export function verticalScale(value: number): number {
  return (height / designHeight) * value;
}

export function moderateScale(value: number, factor = 0.5): number {
  return value + (scale(value) - value) * factor;
}
