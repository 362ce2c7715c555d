/// <reference lib="dom.iterable" />
import { Asset } from 'expo-asset';

import { images } from '#/core/assets/images';
import { kitImages } from '#/ui-kit/kitImages';
import { fonts } from '#/ui-kit/theme/theme';

type Font = [family: string, weight: string, file: number];

const carried: Font[] = [
  [fonts.roboto, '400', require('../assets/fonts/Roboto-Regular.woff2')],
  [fonts.roboto, '500', require('../assets/fonts/Roboto-Medium.woff2')],
  [fonts.roboto, '700', require('../assets/fonts/Roboto-Bold.woff2')],
  [fonts.firaExtra, '400', require('../assets/fonts/FiraSansExtraCondensed-Regular.woff2')],
  [fonts.firaExtra, '700', require('../assets/fonts/FiraSansExtraCondensed-Bold.woff2')],
  [fonts.fira, '700', require('../assets/fonts/FiraSansCondensed-Bold.woff2')],
];

/** The browser loads a font when a text first needs it, and uses another until then. */
function addFace([family, weight, file]: Font): FontFace {
  const source = `url("${Asset.fromModule(file).uri}")`;
  const face = new FontFace(family, source, { weight, display: 'swap' });
  document.fonts.add(face);
  return face;
}

let faces = carried.map(addFace);

/** Loads the fonts of the first screen, and a newcomer's first picture, while the splash shows. */
export async function loadFirstFonts() {
  new Image().src = Asset.fromModule(images.chooseLocation).uri;
  const families = [fonts.roboto, fonts.firaExtra];
  await Promise.all(families.map((family) => document.fonts.load(`700 1em "${family}"`)));
}

/**
 * Loads the remaining fonts and the picture of the no-network alert, so that they are there when
 * the connection is lost.
 */
export async function loadFonts() {
  new Image().src = Asset.fromModule(kitImages.error_boy).uri;
  // One whose file got lost never asks for it again, so a new one takes its place.
  faces = faces.map((face, index) => (face.status === 'error' ? addFace(carried[index]) : face));
  await Promise.all(faces.map((face) => face.load()));
}
