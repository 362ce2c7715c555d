/**
 * Writes the UI kit's pictures into app/ui-kit/assets/images/: the drawings, and the many small
 * ones out of glyphs. Run: npx tsx scripts/writeKitPictures.ts
 */
import path from 'node:path';

import { icons as brands } from '@iconify-json/simple-icons';
import {
  mdiAlertCircle,
  mdiApple,
  mdiBagPersonal,
  mdiBell,
  mdiCancel,
  mdiCar,
  mdiCheck,
  mdiCheckboxBlankOutline,
  mdiCheckboxMarked,
  mdiCheckCircle,
  mdiClose,
  mdiCrosshairsGps,
  mdiDelete,
  mdiFacebook,
  mdiFormatListBulleted,
  mdiHeadset,
  mdiHistory,
  mdiInformation,
  mdiInformationOutline,
  mdiMagnify,
  mdiMap,
  mdiMapMarker,
  mdiMapSearch,
  mdiMinus,
  mdiMinusCircle,
  mdiPlus,
  mdiQrcode,
  mdiRoomService,
  mdiShopping,
  mdiSilverwareForkKnife,
  mdiStore,
  mdiTableChair,
  mdiVibrate,
  mdiWallet,
} from '@mdi/js';

import { drawnGlyphs } from '../app/ui-kit/icons/drawnGlyphs';
import { colors } from '../app/ui-kit/theme/theme';
import { kitDrawings } from './helpers/kitDrawings';
import { at, box, disc, draw, line, replacePictures, shape, type Picture } from './helpers/svg';

/**
 * The theme's colours are read when the script runs, so after a change there the pictures keep
 * their old colours until it runs again.
 */
const { white, black, primary: ink, secondary: red, green, darkerGray } = colors;

/**
 * Material paths are drawn in a box of 24, so four times that fills the 96.
 */
const glyph = (colour: string, d: string): Picture => ({
  size: [96, 96],
  body: at(0, 0, shape(colour, d), 4),
});

/**
 * The key is the picture's name. Colour and path stand in the order of glyph()'s parameters,
 * because each pair is spread into its call. Names may share a path: pin and red_pin differ only
 * in colour.
 */
const glyphs: Record<string, [colour: string, d: string]> = {
  tick_white: [white, mdiCheck],
  tick_black: [black, mdiCheck],
  ic_shop: [ink, mdiStore],
  ic_history: [ink, mdiHistory],
  qr_code: [ink, mdiQrcode],
  qr_code_small: [ink, mdiQrcode],
  shake_icon: [ink, mdiVibrate],
  ic_facebook: ['#1877F2', mdiFacebook],
  'facebook-logo': ['#1877F2', mdiFacebook],
  'apple-logo': [black, mdiApple],
  ic_check_box: [ink, mdiCheckboxMarked],
  ic_check_box_outline: [ink, mdiCheckboxBlankOutline],
  ic_delete: [ink, mdiDelete],
  ic_close: [ink, mdiClose],
  ic_my_location: [ink, mdiCrosshairsGps],
  ic_info: [ink, mdiInformation],
  ic_info_outline: [ink, mdiInformationOutline],
  search: [ink, mdiMagnify],
  plus: [ink, mdiPlus],
  minus: [ink, mdiMinus],
  map_icon: [ink, mdiMap],
  list_icon: [ink, mdiFormatListBulleted],
  error_icon_white: [white, mdiAlertCircle],
  error_icon_red: [colors.error, mdiAlertCircle],
  red_pin: [red, mdiMapMarker],
  pin: [ink, mdiMapMarker],
  empty_category: [darkerGray, mdiSilverwareForkKnife],
  'help-contact-us-768w': [ink, mdiHeadset],
  find_restaurant: [ink, mdiMapSearch],
  find_restaurant_es: [ink, mdiMapSearch],
  'dine-in': [ink, mdiTableChair],
  'take-away': [ink, mdiShopping],
  'drive-thru': [ink, mdiCar],
  table_service: [ink, mdiRoomService],
  table_service_how_to: [ink, mdiBell],
  bag_tax: [ink, mdiBagPersonal],
  mod_green_tick: [green, mdiCheckCircle],
  mod_grey_inactive: [darkerGray, mdiMinusCircle],
  disabled: [darkerGray, mdiCancel],
};

const wordmark = (colour: string) => draw(drawnGlyphs.vexa.paths, colour);
/**
 * The size is that of the wordmark's own drawing, so it needs no scaling.
 */
const logo = (colour: string): Picture => ({ size: [135, 42], body: wordmark(colour) });

/** The brand's name beside a bag, for what is collected at the restaurant. */
const collectLogo = (nameColour: string, bagColour: string): Picture => ({
  size: [185, 42],
  body: wordmark(nameColour) + at(143, 0, shape(bagColour, mdiShopping), 1.75),
});

/**
 * A stroke lies half on each side of its path. Drawn 1 inside the edge and 2 wide, it ends exactly
 * at the picture's border; at the border itself, its outer half would be cut off.
 */
const dashes = (width: number, height: number): Picture => ({
  size: [width, height],
  body:
    `<rect x="1" y="1" width="${width - 2}" height="${height - 2}" rx="8" fill="none" ` +
    `stroke="${black}" stroke-width="2" stroke-dasharray="6 5"/>`,
});

/** A partner's mark on the partner's own colour. */
function partner(name: string, ground: string, colour: string): Picture {
  const icon = brands.icons[name];
  // Stops the run before any picture is replaced, as all of them are built first.
  if (!icon) throw new Error(`No brand mark "${name}"`);
  const mark = icon.body.replaceAll('currentColor', colour);
  // The mark grows from 24 to 48, and 11 + 48 + 11 fills the 70.
  return { size: [70, 70], body: box(ground, 0, 0, 70, 70, 8) + at(11, 11, mark, 2) };
}

/**
 * A tile that repeats without a seam. Bricks of 60 by 28 stand 64 and 32 apart, which leaves
 * joints of 4. Odd rows are shifted by 32: their brick at x 96 is cut off at 128, and the one from
 * column -1, at x -32, supplies the 28 that are left at the other side.
 */
const bricks = [0, 1, 2, 3]
  .flatMap((row) =>
    [-1, 0, 1, 2].map((column) =>
      box('#7A3B2E', column * 64 + (row % 2) * 32, row * 32, 60, 28, 2),
    ),
  )
  .join('');

/**
 * Dots 32 apart, with odd rows shifted by 16. Centres run from 8 to 120 both ways, so none is cut
 * at the edge of the 128, and the spacing carries on into the next tile.
 */
const texture = [0, 1, 2, 3, 4, 5, 6, 7]
  .flatMap((row) =>
    [0, 1, 2, 3].map((column) =>
      disc(colors.lighterGray2, column * 32 + (row % 2) * 16 + 8, row * 16 + 8, 2),
    ),
  )
  .join('');

/**
 * Later entries win, so a kit drawing replaces a glyph of the same name, and those listed below
 * replace both. Positions centre what they hold: the wallet is 24 wide at 68 in 160, the code on
 * the button 36 wide at 7 in 50. Each ticket border has a half circle of radius 12 cut out of its
 * outer side.
 */
const pictures: Record<string, Picture> = {
  ...Object.fromEntries(Object.entries(glyphs).map(([name, look]) => [name, glyph(...look)])),
  ...kitDrawings,
  bucket_big: kitDrawings.bucket,
  vexa_logo: logo(white),
  vexa_logo_new_red: logo(red),
  vexa_logo_red: logo('#B60022'),
  'vexa-collect-red-black': collectLogo(red, black),
  vexa_collect: collectLogo(white, white),
  slogan_logo: {
    size: [135, 56],
    body: wordmark(red) + line(colors.warning, 5, 'M30 47Q67.5 58 105 47'),
  },
  new_uber_eats: partner('ubereats', '#06C167', white),
  new_deliveroo: partner('deliveroo', '#00CCBC', white),
  new_just_eat: partner('justeat', '#F36D00', white),
  add_to_apple_wallet: {
    size: [160, 48],
    body: box(black, 0, 0, 160, 48, 8) + at(68, 12, shape(white, mdiWallet)),
  },
  'qr-code-button': {
    size: [50, 50],
    body: box(white, 2, 2, 46, 46, 8) + at(7, 7, shape(ink, mdiQrcode), 1.5),
  },
  dashed_rect: dashes(320, 160),
  dashed_rect_small: dashes(160, 80),
  divider: { size: [320, 2], body: box(colors.gray, 0, 0, 320, 2) },
  'ticket-border-curve-left': {
    size: [12, 24],
    body: shape(white, 'M0 0H12V24H0A12 12 0 0 0 0 0Z'),
  },
  'ticket-border-curve-right': {
    size: [12, 24],
    body: shape(white, 'M12 0H0V24H12A12 12 0 0 1 12 0Z'),
  },
  'app-texture_1024': { size: [128, 128], body: box(colors.ivory, 0, 0, 128, 128) + texture },
  bricks: { size: [128, 128], body: box('#55271E', 0, 0, 128, 128) + bricks },
  live_order_checkin_bg: { size: [360, 120], body: box(colors.lightSuccess, 0, 0, 360, 120) },
};

// The folder is found from the script's own place, so it doesn't matter where the command is run.
replacePictures(path.join(__dirname, '../app/ui-kit/assets/images'), pictures);
