import { drawnGlyphs } from '../../app/ui-kit/icons/drawnGlyphs';
import { body, fur, happyFace, head } from '../../app/ui-kit/icons/quillon';
import { colors } from '../../app/ui-kit/theme/theme';
import { at, box, disc, draw, line, oval, shape, type Picture } from './svg';

const { white, primary: ink, secondary: red, warning: yellow, green } = colors;
const darkRed = '#B60022';
const bun = '#E39A2D';
const paw = '#F3D08F';
const fold = '#D9A95C';

/** The first letter of the brand's name, 30 wide. */
const letter = (colour: string) => line(colour, 9.5, 'M5 5L15 37 25 5');

// Food. Each piece stands on its place: 0, 0 is the middle of its lower edge.

const burger =
  shape(bun, 'M-46-42C-46-70-26-82 0-82S46-70 46-42Z') +
  [
    [-22, -62],
    [-4, -70],
    [14, -62],
    [28, -54],
    [-32, -51],
    [-2, -55],
  ]
    .map(([x, y]) => oval(colors.lightWarning, x, y, 3.4, 2.2))
    .join('') +
  shape(
    green,
    'M-49-44H49V-38Q41-28 33-38 25-28 17-38 8-28 0-38-8-28-17-38-25-28-33-38-41-28-49-38Z',
  ) +
  box(fur.dark, -45, -33, 90, 15, 7) +
  shape(yellow, 'M-34-34H22L-6-18Z') +
  shape(bun, 'M-45-17H45V-12A12 12 0 0 1 33 0H-33A12 12 0 0 1-45-12Z');

const chips = line(yellow, 9, 'M-20-40L-24-76M-9-40L-11-90M3-40V-82M14-40L17-92M22-40L28-74');

const fries =
  chips +
  shape(red, 'M-32-54Q0-38 32-54L24-4A5 5 0 0 1 19 0H-19A5 5 0 0 1-24-4Z') +
  at(-9, -33, letter(white), 0.6);

const cup =
  line(darkRed, 5, 'M4-78L9-104 20-108') +
  shape(red, 'M-25-72H25L19-5A6 6 0 0 1 13 0H-13A6 6 0 0 1-19-5Z') +
  shape(white, 'M-23.2-52H23.2L20.8-26H-20.8Z') +
  at(-7.5, -49, letter(red), 0.5) +
  box(ink, -29, -80, 58, 10, 4);

const bag =
  at(-16, -78, chips, 0.9, -6) +
  at(20, -78, chips, 0.9, 8) +
  shape(
    red,
    'M-46-98L-34.5-104-23-98-11.5-104 0-98 11.5-104 23-98 34.5-104 46-98V-6A6 6 0 0 1 40 0H-40A6 6 0 0 1-46-6Z',
  ) +
  shape(darkRed, 'M46-98V-6A6 6 0 0 1 40 0H28L34-14V-103.8L34.5-104Z') +
  at(-36, -58, draw(drawnGlyphs.vexa.paths, white), 0.47);

// Quillon

const worriedFace =
  disc(white, -12, 2, 7.5) +
  disc(white, 12, 2, 7.5) +
  disc(ink, -11, 4, 3.6) +
  disc(ink, 11, 4, 3.6) +
  line(fur.dark, 2.6, 'M-19-8L-9-11M19-8L9-11') +
  oval(darkRed, 0, 23, 5, 4.5);

const happyHead = draw([...head, ...happyFace]);
const worriedHead = draw(head) + worriedFace;

/** Chest and apron, as high as the ground's disc of 130 around 0, 0 lets them show. */
const bust =
  shape(ink, 'M-74 106.9C-72 58-52 32 0 32S72 58 74 106.9A130 130 0 0 1-74 106.9Z') +
  shape(red, 'M-34 92H34L38 124.3A130 130 0 0 1-38 124.3Z') +
  line(red, 8, 'M-32 93L-38 49M32 93L38 49');

/** A paw that points up with its outer fingers; the thumb is at the right. */
const rockHand =
  line(paw, 11, 'M-13-6L-16-40M12-6L15-36') +
  shape(paw, 'M-20-12C-20-18 20-18 20-12V6C20 22 10 28 0 28S-20 22-20 6Z') +
  line(fold, 9, 'M-4.5-12V-4M5-12V-4') +
  line(fold, 9, 'M17 8C10 10 2 9-6 4');

const sparks = [
  line(red, 6, 'M-136-64L-150-74M-118-104L-126-120M136-64L150-74M118-104L126-120'),
  disc(yellow, -98, -118, 6),
  disc(green, 98, -122, 6),
  disc(colors.blue, -152, -30, 5),
  disc(yellow, 154, -28, 5),
].join('');

const rockHands =
  disc(colors.lightSuccess, 0, 0, 130) +
  line(fur.light, 26, 'M-98 84C-116 64-118 34-115 6M98 84C116 64 118 34 115 6') +
  line(ink, 40, 'M-62 96L-94 82M62 96L94 82') +
  bust +
  at(0, 0, happyHead, 1.62) +
  at(-114, -16, `<g transform="scale(-1 1)">${rockHand}</g>`, 1.1, -8) +
  at(114, -16, rockHand, 1.1, 8) +
  sparks;

const errorBoy =
  disc(colors.lightError, 0, 0, 116) +
  line(ink, 34, 'M-54 88L-82 78M54 88L82 78') +
  at(0, 0, bust, 116 / 130) +
  at(0, -10, worriedHead, 1.42) +
  line(fur.light, 22, 'M-86 74L-60 36M86 74L60 36') +
  disc(paw, -58, 26, 14) +
  disc(paw, 58, 26, 14) +
  at(150, 96, fries, 0.78, -84) +
  line(yellow, 7, 'M22 116L46 110M48 119L70 120M-16 119L8 113M-132 108L-106 116M-98 119L-74 113');

const map =
  shape(colors.lightSuccess, 'M0 30L100 0V130L0 160Z') +
  shape('#B9E5C4', 'M100 0L200 30V160L100 130Z') +
  shape(colors.lightSuccess, 'M200 30L300 0V130L200 160Z') +
  shape('#9CCBF5', 'M232 20.4L300 0V44C276 52 256 44 232 20.4Z') +
  shape(
    white,
    'M0 98L100 68 200 98 300 68V80L200 110 100 80 0 110ZM44 16.8L56 13.2V143.2L44 146.8ZM144 13.2L156 16.8V146.8L144 143.2ZM244 16.8L256 13.2V143.2L244 146.8Z',
  );

const shop =
  box(white, -28, -36, 56, 36, 2) +
  box(ink, -20, -26, 16, 26, 2) +
  box(colors.lightBlue, 2, -26, 18, 14, 2) +
  shape(red, 'M-32-52H32V-38A8 8 0 0 1 16-38 8 8 0 0 1 0-38 8 8 0 0 1-16-38 8 8 0 0 1-32-38Z') +
  shape(white, 'M-16-52H0V-38A8 8 0 0 1-16-38ZM16-52H32V-38A8 8 0 0 1 16-38Z');

const house =
  box(fur.skin, -20, -30, 40, 30, 2) +
  box(fur.dark, -6, -18, 12, 18, 2) +
  line(red, 8, 'M-25-28L0-50 25-28');

const pin =
  shape(red, 'M0 0C-14-24-50-52-50-88A50 50 0 0 1 50-88C50-52 14-24 0 0Z') +
  disc(white, 0, -88, 39);

const chooseLocation =
  at(30, 66, map) +
  oval('#7FB98F', 180, 178, 20, 7) +
  at(80, 146, shop) +
  at(282, 140, house) +
  at(180, 178, pin + at(0, -86, happyHead, 0.68));

/** Quillon on a hill with something to eat, 375 wide; 0, 0 is the middle of its lower edge. */
export const welcome =
  oval(white, 0, 40, 320, 195) +
  at(0, -231, draw([...body, ...head, ...happyFace]), 1.1) +
  at(-94, -68, burger, 0.95) +
  at(78, -72, cup, 0.85) +
  at(128, -60, fries, 0.85);

const table =
  box(ink, 20, 158, 240, 14, 7) + box(ink, 130, 166, 20, 30) + box(ink, 96, 190, 88, 10, 5);

const tableService =
  oval(colors.lightWarning, 140, 106, 128, 92) +
  table +
  box(colors.darkGray, 46, 150, 188, 8, 4) +
  at(84, 150, fries, 0.95) +
  at(148, 150, burger, 0.92) +
  at(212, 150, cup, 0.95);

const takeAway =
  oval(colors.lightWarning, 140, 106, 128, 92) +
  oval('#EBCF95', 146, 190, 96, 8) +
  at(116, 190, bag, 1.15) +
  at(208, 190, cup, 1.05);

// The game for rewards, on the dark.

const pink = '#FF5C7A';

const rays = Array.from({ length: 12 }, (_, index) => {
  const [from, to] = [index * 30, index * 30 + 15].map((degrees) => (degrees * Math.PI) / 180);
  const point = (angle: number) =>
    `${Math.round(223 + 520 * Math.cos(angle))} ${Math.round(150 + 520 * Math.sin(angle))}`;
  return shape('#2E2F34', `M223 150L${point(from)} ${point(to)}Z`);
}).join('');

const rewardHero = box(ink, 0, 0, 446, 500) + rays;

const star = 'M0-12L3.5-4 12-3.5 5.5 2.5 7.5 11 0 6.5-7.5 11-5.5 2.5-12-3.5-3.5-4Z';

const arcadeBucket =
  at(-24, 136, chips, 1.3, -8) +
  at(28, 136, chips, 1.3, 8) +
  line(colors.lightGray, 10, 'M0 92V40') +
  disc(red, 0, 34, 22) +
  disc(pink, -7, 27, 6) +
  shape(colors.infoDarkBlue, 'M-74 84H74L58 196A12 12 0 0 1 46 206H-46A12 12 0 0 1-58 196Z') +
  line(pink, 5, 'M-58 108H58M-47 188H47') +
  at(0, 148, shape(yellow, star), 2.2) +
  at(-40, 148, shape(white, star), 1.1) +
  at(40, 148, shape(white, star), 1.1) +
  box(pink, -80, 76, 160, 14, 7) +
  at(-96, 48, shape(yellow, star)) +
  at(98, 38, shape(pink, star), 1.2);

const neonArrows = line(pink, 6, 'M22 8L8 22 22 36') + line(yellow, 6, 'M42 8L28 22 42 36');

const phone =
  box(white, 12, 3, 26, 44, 5) +
  box(ink, 15, 8, 20, 32, 2) +
  at(25, 34, burger, 0.18) +
  disc(ink, 25, 43.5, 1.6);

/** The drawings that screens show, by file. */
export const kitDrawings: Record<string, Picture> = {
  'rock-hands': { size: [360, 300], body: at(180, 164, rockHands) },
  error_boy: { size: [312, 248], body: at(156, 124, errorBoy) },
  choose_location: { size: [360, 240], body: chooseLocation },
  'table-service-color': { size: [280, 200], body: tableService },
  'take-away-color': { size: [280, 200], body: takeAway },
  quillon: { size: [104, 104], body: at(52, 60, happyHead) },
  bucket: { size: [68, 100], body: at(34, 98, fries) },
  'reward-hero-background': { size: [446, 500], body: rewardHero },
  'arcade-bucket': { size: [240, 240], body: at(120, 20, arcadeBucket) },
  'neon-arrows': { size: [50, 44], body: neonArrows },
  'mobile-ordering': { size: [50, 50], body: phone },
};
