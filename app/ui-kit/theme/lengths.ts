import type { DimensionValue } from 'react-native';

export const spaceScale = [0, 4, 8, 16, 32, 64, 128, 256, 512] as const;
export const fontSizeScale = [12, 14, 16, 20, 24, 32, 48, 64, 72] as const;

/** A number, or a text such as "8px", "50%" or "auto". */
export type Length = number | string;

const pixelText = /^\s*(-?\d*\.?\d+)(px)?\s*$/;

/** Turns "16px" into 16, as phones only understand numbers; "50%" and "auto" stay. */
export function toNativeLength(length: Length): DimensionValue {
  if (typeof length === 'number') return length;
  const pixels = pixelText.exec(length);
  return pixels ? Number(pixels[1]) : (length as DimensionValue);
}

/** Turns a length of the theme ("16px") into a number. */
export function pixels(length: string): number {
  return parseFloat(length);
}

/** Reads "0" to "8" as steps of a scale, and any other value as a length. */
export function fromScale(scale: readonly number[], value: Length): DimensionValue {
  const step = typeof value === 'string' && /^[0-8]$/.test(value) ? Number(value) : value;
  return typeof step === 'number' ? (scale[step] ?? step) : toNativeLength(step);
}
