/**
 * Writes the pictures that ship inside the app into app/assets/images/, from drawings of food and
 * things, a few words and plain grounds. Run: npx tsx scripts/writeAppPictures.ts
 */
import { join } from 'node:path';

import { icons as marks } from '@iconify-json/simple-icons';

import { drawnGlyphs } from '../app/ui-kit/icons/drawnGlyphs';
import { drawing } from './helpers/drawing';
import { kitDrawings, welcome } from './helpers/kitDrawings';
import { loadOutliner } from './helpers/outlineTexts';
import { neon } from './helpers/pinball';
import {
  at,
  box,
  disc,
  draw,
  line,
  oval,
  replacePictures,
  shape,
  type Picture,
} from './helpers/svg';

/**
 * Width first, then height. The same two numbers are the picture's size and the extent of the
 * coordinates in its body, so the functions below work out positions straight from them.
 */
type Size = Picture['size'];

const RED = '#E4002B';
const DARK = '#202124';
const CREAM = '#FBEFE2';

const SQUARE: Size = [240, 240];
const WIDE: Size = [360, 240];
const STRIP: Size = [360, 120];
const NEON: Size = [184, 73];
const SCREEN: Size = [375, 560];
const TALL_SCREEN: Size = [375, 812];

/** Grey versions of the colours, for what can't be chosen now. */
const withoutColour = (body: string) =>
  body.replace(/#([0-9a-f]{2})([0-9a-f]{2})([0-9a-f]{2})\b/gi, (_, ...parts: string[]) => {
    // The replacer gets the three groups and after them the match's offset and the whole text. All
    // of these are parsed, but only the first three are taken.
    const [red, green, blue] = parts.map((part) => parseInt(part, 16));
    // The weights add up to 1, so the result stays between 0 and 255. #E4002B is 228, 0 and 43:
    // 68.4 + 0 + 4.73 rounds to 73, which is 49 in hex and gives #494949.
    const grey = Math.round(0.3 * red + 0.59 * green + 0.11 * blue).toString(16);
    // Values below 16 have one hex digit; without the padding, three of them would make a colour
    // of three digits, which means another shade.
    return `#${grey.padStart(2, '0').repeat(3)}`;
  });

/**
 * Takes a drawing to fill a box of 32 units, so a size of 64 doubles it; x and y are its upper
 * left corner.
 */
const placed = (name: string, x: number, y: number, size: number) =>
  at(x, y, drawing(name), size / 32);

/** The drawings side by side, each a little over the one before, as large as the picture allows. */
function row(size: Size, ...names: string[]): Picture {
  const [width, height] = size;
  const step = 0.7;
  // The row's width counted in drawings: the first takes a whole one, each further one adds 0.7,
  // as 0.3 of it overlaps its neighbour.
  const span = 1 + step * (names.length - 1);
  // Whichever runs out first decides: 86% of the height or 92% of the width. Two drawings on WIDE
  // could be 206 high, but 331.2 / 1.7 leaves only 195 for each. They start at x 14 and 151, and
  // at y 23.
  const side = Math.round(Math.min(height * 0.86, (width * 0.92) / span));
  const left = (width - side * span) / 2;
  // SVG paints in document order, so the last name given lies in front.
  const parts = names.map((name, index) =>
    placed(name, Math.round(left + index * step * side), Math.round((height - side) / 2), side),
  );
  return { size, body: parts.join('') };
}

/** The drawings strewn over a whole screen, faintly; each is written once and used again. */
function strewn(size: Size, ...names: string[]): Picture {
  const [width, height] = size;
  const places: string[] = [];
  // The counter hides the imported line() inside this loop.
  for (let line = 0; line * 110 < height; line++) {
    // Odd rows begin 60 further left, so the limit reaches 60 beyond the width to keep their right
    // end filled. A width of 375 gives columns 0 to 3, from x 14 in even rows and from -46 in odd
    // ones.
    for (let column = 0; column * 120 < width + 60; column++) {
      const x = column * 120 - (line % 2) * 60 + 14;
      // Each row starts one name later than the row above, so with two names or more the same
      // drawing never stands next to itself in a row or column of the grid.
      const name = names[(line + column) % names.length];
      places.push(`<use xlink:href="#${name}" x="${x}" y="${line * 110 + 20}"/>`);
    }
  }
  // The names serve as element ids, which the use elements point to. The originals sit at 0, 0 so
  // that a use element's x and y alone place the copy.
  const originals = names.map((name) => `<g id="${name}">${placed(name, 0, 0, 64)}</g>`);
  // What stands in defs isn't painted itself. The group around the copies declares the xlink
  // prefix that their links need; without it the markup would not be valid XML.
  const body =
    `<defs>${originals.join('')}</defs>` +
    `<g opacity=".16" xmlns:xlink="http://www.w3.org/1999/xlink">${places.join('')}</g>`;
  return { size, body };
}

/**
 * Sets the lines as a block around one height, a share of the picture's own: 0.5 is the middle,
 * 0.24 the upper part. The text goes into the markup as it stands, so it must not hold characters
 * that mean something there, such as & or <.
 */
function words(size: Size, text: string, colour: string, fontSize: number, top = 0.5): Picture {
  const [width, height] = size;
  const lines = text.split('\n').map((line, index, all) => {
    // Lines are 1.15 font sizes apart and spread evenly around the chosen height. For
    // 'SHARED\nREWARD' at 26 on a height of 73 they fall at 36.5 minus and plus 14.95, so at 22
    // and 51.
    const y = Math.round(height * top + (index - (all.length - 1) / 2) * fontSize * 1.15);
    // SVG places text by its baseline, so it moves down by about half the height of a capital to
    // bring the letters' middle to y. At 26 that is 9.
    const baseline = y + Math.round(fontSize * 0.35);
    return `<text x="${width / 2}" y="${baseline}" font-size="${fontSize}">${line}</text>`;
  });
  return { size, body: `<g fill="${colour}">${lines.join('')}</g>` };
}

/**
 * Stacks the layers with the first at the bottom. Only the first one's size counts; the others are
 * neither scaled nor moved to fit. The brand pictures use this: words centred in a width of 168
 * over a mark's picture of 140 have their middle at 84 instead of 70, clear of the mark on the
 * left.
 */
const over = (...layers: [Picture, ...Picture[]]): Picture => ({
  size: layers[0].size,
  body: layers.map(({ body }) => body).join(''),
});

function ground([width, height]: Size, colour: string, radius = 0): Picture {
  return { size: [width, height], body: box(colour, 0, 0, width, height, radius) };
}

/**
 * The ground takes its size from the picture, so it covers exactly what lies behind it.
 */
const on = (colour: string, picture: Picture) => over(ground(picture.size, colour), picture);

/**
 * Greys and fades everything in the body, a ground included. To keep a ground's colour, put it
 * behind afterwards, as productPlaceholder does; the disabled roundels have theirs greyed too.
 */
const inactive = ({ size, body }: Picture): Picture => ({
  size,
  body: `<g opacity=".55">${withoutColour(body)}</g>`,
});

/**
 * Keeps the colours, unlike inactive(), and suits signs that are lit or unlit.
 */
const dimmed = ({ size, body }: Picture): Picture => ({
  size,
  body: `<g opacity=".3">${body}</g>`,
});

/** A brand's mark, drawn in a box of 24. */
function mark(size: Size, name: string, colour: string, x: number, y: number, side: number) {
  // Icons of this set leave their colour open as currentColor. With a string as its pattern,
  // replace() changes the first one only, so this fits marks of a single path.
  const body = marks.icons[name].body.replace('currentColor', colour);
  return { size, body: at(x, y, body, side / 24) };
}

/**
 * A radius of 120 on a square of 240 turns the ground into a full circle.
 */
const roundel = (name: string) => over(ground(SQUARE, CREAM, 120), row(SQUARE, name));

/** Points its tip at the middle of its lower edge, which the map's centre lies under. */
const mapPin: Picture = {
  size: [48, 54],
  body:
    `<path d="M24 54C24 54 5 33 5 20a19 19 0 0 1 38 0C43 33 24 54 24 54Z" fill="${RED}"/>` +
    '<circle cx="24" cy="20" r="8" fill="#fff"/>',
};

/** A ticket with a hole in its middle half, where the prize shows through. */
const winTicket: Picture = {
  size: SQUARE,
  body:
    `<path fill-rule="evenodd" fill="${RED}" d="M20 10h200a10 10 0 0 0 10 10v200a10 10 0 0 0-10 10` +
    'H20a10 10 0 0 0-10-10V20A10 10 0 0 0 20 10ZM60 60v120h120V60Z"/>',
};
/**
 * The lower edge zigzags between y 200 and 220, from x 230 in nine steps of 22 and a last one of
 * 20 to x 12, where V20 goes straight up again.
 */
const loseTicket: Picture = {
  size: SQUARE,
  body:
    `<path fill="${DARK}" d="M20 10h200a10 10 0 0 0 10 10v180l-22 20-22-20-22 20-22-20-22 20-22-20` +
    '-22 20-22-20-22 20-20-20V20A10 10 0 0 0 20 10Z"/>',
};

/** The front of the pinball machine, in layers; the plunger moves down between them. */
const machine: Size = [360, 640];
const lamp = (x: number, y: number) => disc(neon.yellow, x, y, 4);
/**
 * The dark slot from x 140 to 220 is as wide as the plunger's picture, and the lamps stand in two
 * columns beside it. The slot and the pink line run past the lower edge at 640, so that neither
 * their ends nor the slot's lower corners show.
 */
const plungerBackground: Picture = {
  size: machine,
  body:
    box(neon.night, 0, 0, 360, 640) +
    shape(neon.wood, 'M38 640V217A142 131 0 0 1 322 217V640Z') +
    line(neon.pink, 4.5, 'M38 650V217A142 131 0 0 1 322 217V650') +
    box(neon.night, 140, 200, 80, 460, 12) +
    [0, 1, 2, 3, 4, 5].map((row) => lamp(124, 270 + row * 64) + lamp(236, 270 + row * 64)).join(''),
};
/** So long that its upper end never comes out of the machine. */
const plunger: Picture = {
  size: [80, 720],
  body:
    box(neon.darkSteel, 33, 0, 14, 660) +
    box(neon.steel, 35, 0, 5, 660) +
    Array.from({ length: 42 }, (_, coil) =>
      line(neon.steel, 4, `M22 ${coil * 15 + 4}L58 ${coil * 15 + 12}`),
    ).join('') +
    box(neon.darkSteel, 20, 632, 40, 12, 4) +
    disc('#B60022', 40, 680, 37) +
    disc(RED, 40, 677, 34) +
    oval('#FF8A9B', 29, 662, 11, 7),
};
/**
 * Reaches from x 112 to 248 and down to 218, so it is wider than the slot and covers its top,
 * which begins at 200.
 */
const springMask: Picture = {
  size: machine,
  body:
    shape('#3B2766', 'M112 0H248V206A12 12 0 0 1 236 218H124A12 12 0 0 1 112 206Z') +
    line(neon.blue, 4, 'M124 218H236'),
};
/**
 * Fills only what is outside the arch, so layers below show through the inside. The arch has to
 * match the one in plungerBackground: 38 to 322 is twice the radius of 142, which makes half an
 * ellipse with its top at 217 - 131 = 86.
 */
const arches: Picture = {
  size: machine,
  body:
    shape(neon.night, 'M0 0H360V640H322V217A142 131 0 0 0 38 217V640H0Z') +
    line(neon.pink, 4.5, 'M38 650V217A142 131 0 0 1 322 217V650') +
    line(neon.blue, 3, 'M62 236V224A118 108 0 0 1 298 224V236') +
    at(126, 134, draw(drawnGlyphs.vexa.paths, '#fff'), 0.8),
};
const arrowDown = (x: number) =>
  line(neon.yellow, 7, `M${x} 300V392M${x - 18} 374L${x} 394 ${x + 18} 374`);
/**
 * The arrows stand 98 to either side of the middle at 180, clear of the slot, and the words sit
 * above them at about y 195.
 */
const instructions = over(words(machine, 'Pull down and let go', '#fff', 15, 0.305), {
  size: machine,
  body: arrowDown(82) + arrowDown(278),
});

const arrows: Picture = {
  size: [55, 50],
  body:
    '<path d="m6 8 16 17L6 42M28 8l16 17-16 17" fill="none" stroke="#FF5C7A" stroke-width="6" ' +
    'stroke-linecap="round" stroke-linejoin="round"/>',
};
/**
 * Three quarters of a circle around 16, 16, clockwise from the top to the left; the gap is what
 * makes a turn visible.
 */
const loader: Picture = {
  size: [32, 32],
  body: `<path d="M16 4a12 12 0 1 1-12 12" fill="none" stroke="${RED}" stroke-width="4" stroke-linecap="round"/>`,
};

/** The brand's name in white, so wide and with its middle that far down. */
const wordmark = (size: Size, width: number, middle: number): Picture => ({
  size,
  body: at(
    (size[0] - width) / 2,
    middle - (width * 21) / 135,
    draw(drawnGlyphs.vexa.paths, '#fff'),
    width / 135,
  ),
});

/**
 * Drawn once and used both lit and dimmed, so the two pictures line up when one takes the other's
 * place.
 */
const neonReward = words(NEON, 'REWARDS', '#FF5C7A', 32);
const neonShared = words(NEON, 'SHARED\nREWARD', '#FFD34E', 26);
const vexaDelivery = over(
  ground([94, 56], RED, 10),
  wordmark([94, 56], 56, 22),
  words([94, 56], 'DELIVERY', '#fff', 13, 0.72),
);

/**
 * Keys are the pictures' names below the target folder, without an ending. An entry may share
 * another's Picture, as vexaDelivery2x does, since the functions above build new objects and don't
 * change the ones they are given.
 */
const pictures: Record<string, Picture> = {
  deliveryBag3x: row(WIDE, 'motor-scooter', 'shopping-bags'),
  deliveryDisabledBag3x: inactive(row(WIDE, 'motor-scooter', 'shopping-bags')),
  pickUp3x: row(WIDE, 'convenience-store', 'shopping-bags'),
  pickUpDisabled3x: inactive(row(WIDE, 'convenience-store', 'shopping-bags')),
  ourPlaceOrYours3x: row(STRIP, 'convenience-store', 'hamburger', 'house-with-garden'),
  takeAwayDeliveryBag3x: row(SQUARE, 'shopping-bags', 'hamburger'),
  chickenFix3x: row(WIDE, 'poultry-leg', 'french-fries'),
  notLongLeft: row(STRIP, 'hourglass-not-done', 'hamburger', 'french-fries'),
  bag: row(SQUARE, 'shopping-bags'),
  chooseLocation: kitDrawings.choose_location,
  mapPin,
  deliveroo: over(
    mark([140, 30], 'deliveroo', '#00CCBC', 2, 2, 26),
    words([168, 30], 'deliveroo', '#00CCBC', 20),
  ),
  deliveredByUber: over(
    mark([130, 30], 'uber', '#000', 86, -5, 40),
    words([84, 30], 'Delivery by', '#000', 13),
  ),
  vexaDelivery,
  vexaDelivery2x: vexaDelivery,
  splashScreen: on(
    RED,
    over(
      { size: TALL_SCREEN, body: at(187.5, 812, welcome) },
      // Where the phone's own launch screen, which comes first, has it on most phones.
      wordmark(TALL_SCREEN, 171, 433),
    ),
  ),
  appUpdate: row(SQUARE, 'mobile-phone-with-arrow'),
  emailSent: row(SQUARE, 'incoming-envelope'),
  errorBoy: kitDrawings.error_boy,
  productPlaceholder: on('#EFE6DA', inactive(row(WIDE, 'fork-and-knife-with-plate'))),
  appCheck: row(SQUARE, 'check-mark-button'),
  foundation: row(SQUARE, 'heart-hands'),
  viewMore: on(CREAM, row(WIDE, 'plus')),
  viewmoreItems: on(CREAM, row(SQUARE, 'ticket', 'hamburger')),
  viewmoreMenu: on(CREAM, row(SQUARE, 'cup-with-straw', 'french-fries', 'hamburger')),
  viewmoreArcadeItems: on(DARK, row(SQUARE, 'joystick', 'wrapped-gift')),
  tutorialRewardSharing1: row(SQUARE, 'wrapped-gift'),
  tutorialRewardSharing2: row(WIDE, 'mobile-phone', 'love-letter'),
  tutorialRewardSharing3: row(WIDE, 'partying-face', 'hamburger'),

  'arcade/plungerBackground': plungerBackground,
  'arcade/plunger': plunger,
  'arcade/springMask': springMask,
  'arcade/arches': arches,
  'arcade/instructions': instructions,
  'arcade/winTicket': winTicket,
  'arcade/loseTicket': loseTicket,
  'arcade/lose1Top': words(SQUARE, 'That was\ntwisted.', '#fff', 30, 0.24),
  'arcade/lose1Bottom': words(
    SQUARE,
    "No win this time,\nbut don't give up.\nThere's 1000 rewards\nup for grabs every day",
    '#fff',
    15,
    0.58,
  ),
  'arcade/lose2Top': words(SQUARE, 'Ouch. That\nhad to hurt', '#fff', 30, 0.24),
  'arcade/lose2Bottom': words(
    SQUARE,
    "No win this time,\nbut keep trying.\nThere's 1000 rewards\nup for grabs every day",
    '#fff',
    15,
    0.58,
  ),
  loyaltyLoader: loader,
  neonArrowsOn: arrows,
  neonArrowsOff: dimmed(arrows),
  arcadeBucketFaded: dimmed(row([287, 243], 'bucket')),
  rewardSignInScreen: on(
    DARK,
    strewn(SCREEN, 'wrapped-gift', 'hamburger', 'glowing-star', 'french-fries'),
  ),
  rewards: words([140, 40], 'REWARDS', '#fff', 26),
  neonRewardImageOn: neonReward,
  neonRewardImageOff: dimmed(neonReward),
  neonSharedRewardImageOn: neonShared,
  neonSharedRewardImageOff: dimmed(neonShared),
  arcadeRewards: words([126, 40], 'ARCADE\nREWARDS', RED, 18),
  zulLogo: row([80, 80], 'joker'),

  // White words and a black button stand on it.
  'startup/backgrounds/Recents': on(
    RED,
    strewn(SCREEN, 'hamburger', 'cup-with-straw', 'french-fries'),
  ),
  'startup/backgrounds/RewardsAndOffers': on(
    DARK,
    strewn(SCREEN, 'wrapped-gift', 'ticket', 'glowing-star'),
  ),
  'startup/homePromo/10074': on(CREAM, row(WIDE, 'cup-with-straw', 'french-fries', 'hamburger')),
  'startup/loyalty/level1': row(SQUARE, '3rd-place-medal'),
  'startup/loyalty/level2': row(SQUARE, '2nd-place-medal'),
  'startup/loyalty/level3': row(SQUARE, '1st-place-medal'),
  'startup/loyalty/moreStampsRewards': row(SQUARE, 'glowing-star'),
  'startup/loyalty/category': row(SQUARE, 'hamburger'),
  'startup/loyalty/receipt': row(SQUARE, 'receipt'),
  'startup/rewards/level1': on(CREAM, row(WIDE, 'french-fries')),
  'startup/rewards/level2': on(CREAM, row(WIDE, 'hamburger')),
  'startup/rewards/level3': on(CREAM, row(WIDE, 'french-fries', 'hamburger')),
  'startup/rewards/level1Roundel': roundel('french-fries'),
  'startup/rewards/level2Roundel': roundel('hamburger'),
  'startup/rewards/level3Roundel': roundel('poultry-leg'),
  'startup/rewards/level1RoundelDisabled': inactive(roundel('french-fries')),
  'startup/rewards/level2RoundelDisabled': inactive(roundel('hamburger')),
  'startup/rewards/level3RoundelDisabled': inactive(roundel('poultry-leg')),
};

// Outlining comes last, on finished bodies, so it reaches words in whatever layer or group they
// ended up.
void loadOutliner().then((outline) => {
  const outlined = Object.entries(pictures).map(([name, { size, body }]) => [
    name,
    { size, body: outline(body) },
  ]);
  // Runs once all bodies are through; if outlining one throws, the pictures from the last run are
  // still in place.
  replacePictures(join(__dirname, '../app/assets/images'), Object.fromEntries(outlined));
});
