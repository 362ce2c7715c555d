/**
 * Writes the sandbox's pictures into sandbox/assets/: drawings of food on a softly coloured ground,
 * where the chain's photographs would stand, and signs for what a restaurant has. Run:
 * npx tsx scripts/writePictures.ts
 */
import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

import { glyphs } from '../app/ui-kit/icons/glyphs';
import { drawing } from './helpers/drawing';
import { loadOutliner } from './helpers/outlineTexts';
import { draw } from './helpers/svg';

/**
 * Units of the viewBox, not pixels. The food pictures and the game banners share this 48 by 32
 * area, and the coordinates in the places table are chosen for it: a single drawing of size 28 at
 * (10, 2) leaves 10 units on either side and 2 above and below. Change the area and those
 * coordinates, as well as the banners' fixed offsets, have to change with it.
 */
const WIDTH = 48;
const HEIGHT = 32;

/**
 * The keys are the names that the pictures table uses in its second column; the values go
 * unchanged into the fill of the background.
 */
const grounds = {
  apricot: '#FCE3CC',
  butter: '#FBEFC4',
  mint: '#D9EFDD',
  sky: '#D5E8F5',
  rose: '#F9D9DC',
  lilac: '#E6DFF4',
  sand: '#EFE6DA',
};

/**
 * Ties the pictures table to the keys above, so a misspelt ground is a type error. The check needs
 * the TypeScript compiler: tsx strips types without checking them.
 */
type Ground = keyof typeof grounds;

/** Left edge, top edge and size of each drawing, by how many there are; the last lies in front. */
const places: Record<number, [number, number, number][]> = {
  1: [[10, 2, 28]],
  2: [
    [6.5, 1.5, 27],
    [27, 13, 16],
  ],
  3: [
    [29, 1.5, 18],
    [20, 3.5, 20],
    [3, 7, 24],
  ],
  4: [
    [29.5, 1.5, 17],
    [20.5, 3, 19],
    [3, 5, 23],
    [22, 18, 12.5],
  ],
};

/** Path below sandbox/assets/, ground, and the drawings from the back to the front. */
const pictures: [string, Ground, ...string[]][] = [
  ['items/burger', 'apricot', 'hamburger'],
  ['items/burger-double', 'apricot', 'hamburger', 'hamburger'],
  ['items/burger-bacon', 'rose', 'hamburger', 'bacon'],
  ['items/burger-chicken', 'butter', 'hamburger', 'poultry-leg'],
  ['items/burger-chilli', 'rose', 'hamburger', 'hot-pepper'],
  ['items/burger-halloumi', 'butter', 'hamburger', 'cheese-wedge'],
  ['items/burger-bean', 'mint', 'hamburger', 'beans'],
  ['items/burger-mushroom', 'sand', 'hamburger', 'brown-mushroom'],
  ['items/burger-lunch', 'sky', 'hamburger', 'sun'],
  ['items/burger-huge', 'lilac', 'hamburger', 'fire'],
  ['items/meal-burger', 'apricot', 'cup-with-straw', 'french-fries', 'hamburger'],
  ['items/meal-bacon', 'rose', 'cup-with-straw', 'french-fries', 'hamburger', 'bacon'],
  ['items/meal-chicken', 'butter', 'cup-with-straw', 'french-fries', 'hamburger', 'poultry-leg'],
  ['items/meal-chilli', 'rose', 'cup-with-straw', 'french-fries', 'hamburger', 'hot-pepper'],
  ['items/meal-halloumi', 'butter', 'cup-with-straw', 'french-fries', 'hamburger', 'cheese-wedge'],
  ['items/meal-bean', 'mint', 'cup-with-straw', 'french-fries', 'hamburger', 'beans'],
  ['items/meal-mushroom', 'sand', 'cup-with-straw', 'french-fries', 'hamburger', 'brown-mushroom'],
  ['items/wrap', 'butter', 'stuffed-flatbread'],
  ['items/wrap-herb', 'mint', 'stuffed-flatbread', 'lemon'],
  ['items/wrap-bean', 'rose', 'stuffed-flatbread', 'hot-pepper'],
  ['items/wrap-halloumi', 'apricot', 'stuffed-flatbread', 'cheese-wedge'],
  ['items/meal-wrap', 'butter', 'cup-with-straw', 'french-fries', 'stuffed-flatbread'],
  ['items/meal-wrap-herb', 'mint', 'cup-with-straw', 'french-fries', 'stuffed-flatbread', 'lemon'],
  ['items/fries', 'rose', 'french-fries'],
  ['items/fries-large', 'rose', 'french-fries', 'french-fries'],
  ['items/fries-sweet', 'apricot', 'french-fries', 'roasted-sweet-potato'],
  ['items/fries-loaded', 'butter', 'french-fries', 'cheese-wedge'],
  ['items/onion-rings', 'sand', 'onion'],
  ['items/corn', 'mint', 'ear-of-corn'],
  ['items/salad', 'sky', 'green-salad'],
  ['items/slaw', 'lilac', 'bowl-with-spoon', 'carrot'],
  ['items/tenders', 'butter', 'poultry-leg', 'poultry-leg'],
  ['items/dip-garlic', 'sand', 'bowl-with-spoon', 'garlic'],
  ['items/dip-smoky', 'apricot', 'bowl-with-spoon', 'fire'],
  ['items/dip-chilli', 'rose', 'bowl-with-spoon', 'hot-pepper'],
  ['items/dip-tomato', 'rose', 'bowl-with-spoon', 'tomato'],
  ['items/cola', 'sand', 'cup-with-straw'],
  ['items/cola-zero', 'sky', 'cup-with-straw', 'ice'],
  ['items/orange', 'apricot', 'cup-with-straw', 'tangerine'],
  ['items/lemonade', 'butter', 'cup-with-straw', 'lemon'],
  ['items/water', 'sky', 'cup-with-straw', 'droplet'],
  ['items/juice', 'mint', 'beverage-box', 'red-apple'],
  ['items/tea', 'sand', 'teacup-without-handle'],
  ['items/coffee', 'apricot', 'hot-beverage'],
  ['items/milk', 'sky', 'glass-of-milk'],
  ['items/shake-strawberry', 'rose', 'glass-of-milk', 'strawberry'],
  ['items/shake-banana', 'butter', 'glass-of-milk', 'banana'],
  ['items/soft-serve', 'lilac', 'soft-ice-cream'],
  ['items/sundae', 'rose', 'ice-cream', 'cherries'],
  ['items/cookie', 'sky', 'cookie'],
  ['items/doughnut', 'lilac', 'doughnut'],
  ['items/pie', 'mint', 'pie', 'red-apple'],
  ['items/waffle', 'butter', 'waffle', 'honey-pot'],
  ['items/fruit', 'mint', 'green-apple', 'strawberry'],
  ['items/kids-burger', 'sky', 'beverage-box', 'french-fries', 'hamburger'],
  ['items/kids-tenders', 'mint', 'beverage-box', 'french-fries', 'poultry-leg'],
  ['items/kids-wrap', 'lilac', 'beverage-box', 'french-fries', 'stuffed-flatbread'],
  ['items/sharing', 'apricot', 'french-fries', 'hamburger', 'stuffed-flatbread'],
  ['items/bag', 'mint', 'shopping-bags'],
  ['items/charity', 'rose', 'red-heart'],
  ['items/gift', 'lilac', 'wrapped-gift', 'french-fries'],
  ['categories/burgers', 'apricot', 'hamburger'],
  ['categories/burger-meals', 'rose', 'cup-with-straw', 'french-fries', 'hamburger'],
  ['categories/wraps', 'butter', 'stuffed-flatbread'],
  ['categories/wrap-meals', 'mint', 'cup-with-straw', 'french-fries', 'stuffed-flatbread'],
  ['categories/kids', 'sky', 'beverage-box', 'french-fries', 'balloon'],
  ['categories/sides', 'rose', 'french-fries'],
  ['categories/drinks', 'sky', 'glass-of-milk', 'hot-beverage', 'cup-with-straw'],
  ['categories/treats', 'lilac', 'soft-ice-cream', 'doughnut'],
];

/** What the banners of the games say, in two lines over their drawing. */
const banners: Record<string, [ground: string, drawing: string, ...lines: string[]]> = {
  'arcade-play': ['#17102B', 'joystick', 'Your game is ready', 'Play for a reward'],
  'arcade-earn': ['#2A1B4A', 'joystick', 'Want to play?', 'Scan your code at the counter'],
  'zul-play': ['#0B3B2E', 'joker', 'Find the ace', 'Play for a reward'],
  'zul-earn': ['#0B3B2E', 'joker', 'Find the ace', 'Scan your code for rewards'],
};

/**
 * Each key becomes a file name below facilities/, and need not match the name of its glyph:
 * 'mobile-ordering' takes the collect glyph and becomes facilities/mobile-ordering.svg.
 */
const facilities = {
  wifi: glyphs.wifi,
  'disability-access': glyphs.disabilityAccess,
  'baby-changing': glyphs.babyChanging,
  parking: glyphs.parking,
  'drive-thru': glyphs.driveThru,
  'food-court': glyphs.foodcourt,
  'mobile-ordering': glyphs.collect,
  delivery: glyphs.delivery,
  express: glyphs.express,
  halal: glyphs.halal,
  kiosk: glyphs.kiosk,
  restaurant: glyphs.restaurant,
  vegan: glyphs.vegan,
};

/**
 * Resolved from the script's own folder, so the result doesn't depend on the directory the command
 * is run in.
 */
const folder = join(__dirname, '../sandbox/assets');

// Clearing comes before any writing, so that a picture whose entry is removed or renamed leaves no
// old file behind. Only these four folders are cleared; a new kind has to be added here as well.
// With force, a folder that doesn't exist yet is no error.
for (const kind of ['items', 'categories', 'facilities', 'games'])
  rmSync(join(folder, kind), { recursive: true, force: true });
// Everything after the ground is collected as the list of drawings, whose length later selects the
// layout.
for (const [name, ground, ...drawings] of pictures) {
  write(name, picture(grounds[ground], drawings));
}
// Signs keep the viewBox of their own glyph instead of the 48 by 32 area, and get no background.
for (const [name, { viewBox, paths }] of Object.entries(facilities)) {
  write(`facilities/${name}`, toSvg(viewBox, draw(paths, '#000000')));
}
// Banners come last because their text has to wait for the outliner, while everything above runs
// synchronously. If loading fails, the other pictures are already written but the games folder
// stays removed.
void loadOutliner().then((outline) => {
  for (const [name, [ground, drawn, ...lines]] of Object.entries(banners)) {
    // The index sets both position and size: the first line has its baseline at 24 and size 3.4,
    // the second has 28 and 2.4. A third would land on 32, the bottom edge.
    const texts = lines.map(
      (line, index) =>
        `<text x="24" y="${24 + index * 4}" font-size="${3.4 - index}">${line}</text>`,
    );
    // At half scale a 32-unit drawing covers 16 to 32 across and 3 to 19 down, which centres it
    // and keeps it above the first baseline at 24. The rectangle must come first, since SVG paints
    // in document order.
    const body =
      `<rect width="${WIDTH}" height="${HEIGHT}" fill="${ground}"/>` +
      `<g transform="translate(16 3) scale(.5)">${drawing(drawn)}</g><g fill="#fff">${outline(texts.join(''))}</g>`;
    write(`games/${name}`, toSvg(`0 0 ${WIDTH} ${HEIGHT}`, body));
  }
});

/**
 * The name may contain a folder, as in 'items/burger', which is created on demand because the
 * clearing above removed it. A name used twice keeps only the last picture written.
 */
function write(name: string, text: string) {
  const file = join(folder, `${name}.svg`);
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, text);
}

/** Without a size: the image host gives each picture the one that it is asked for. */
function toSvg(viewBox: string, body: string): string {
  // The namespace is required for an SVG that is loaded as a file of its own rather than inlined
  // in HTML.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${viewBox}">${body}</svg>\n`;
}

/**
 * Layers the drawings over a ground with rounded corners, in the order given, so the last one
 * covers those before it.
 */
function picture(ground: string, drawings: string[]): string {
  const parts = drawings.map((name, index) => {
    // The number of drawings picks the layout and the index picks the place within it. Layouts
    // exist for one to four drawings; a fifth would find none and throw here. For
    // 'items/burger-bacon' the hamburger gets [6.5, 1.5, 27] and the bacon [27, 13, 16],
    // overlapping its lower right.
    const [x, y, size] = places[drawings.length][index];
    // Drawings are taken to be 32 units square, so size 27 gives a scale of 0.84375 and size 16
    // gives 0.5. Translating before scaling keeps x and y in units of the whole picture.
    return `<g transform="translate(${x} ${y}) scale(${size / 32})">${drawing(name)}</g>`;
  });
  return toSvg(
    `0 0 ${WIDTH} ${HEIGHT}`,
    `<rect width="${WIDTH}" height="${HEIGHT}" rx="2.5" fill="${ground}"/>${parts.join('')}`,
  );
}
