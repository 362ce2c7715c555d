import { drawnGlyphs } from '../../app/ui-kit/icons/drawnGlyphs';
import { drawing } from './drawing';
import { at, box, disc, draw, line, shape } from './svg';

export const neon = {
  night: '#17102B',
  wood: '#2A1B4A',
  pink: '#FF5C7A',
  yellow: '#FFD34E',
  blue: '#5CC8FF',
  steel: '#C9CEDA',
  darkSteel: '#7E8598',
};

export type PinballState = {
  /** From 0, all lamps off, to 1. */
  light: number;
  ball?: [x: number, y: number];
  /** Which gift is won, and how far it has opened. */
  won?: { gift: number; part: number };
};

/** The middles of the three gifts. */
export const gifts: [x: number, y: number][] = [
  [78, 172],
  [165, 138],
  [252, 172],
];

const bumpers: [x: number, y: number, colour: string][] = [
  [104, 268, neon.pink],
  [226, 268, neon.blue],
  [165, 350, neon.yellow],
];

/** Along the walls, from the lane around to the left. */
const lamps: [x: number, y: number][] = [
  ...[520, 460, 400, 340, 280, 220].map((y): [number, number] => [284, y]),
  ...[520, 460, 400, 340, 280, 220].map((y): [number, number] => [46, y]).reverse(),
];

const lit = (isLit: boolean, body: string) => `<g opacity="${isLit ? 1 : 0.22}">${body}</g>`;

const glow = (colour: string, x: number, y: number, radius: number) =>
  `<g opacity=".25">${disc(colour, x, y, radius)}</g>`;

export const steelBall = (x: number, y: number, radius: number) =>
  disc(neon.darkSteel, x, y, radius) +
  disc(neon.steel, x - radius * 0.1, y - radius * 0.12, radius * 0.82) +
  disc('#fff', x - radius * 0.35, y - radius * 0.4, radius * 0.26);

function rays(x: number, y: number, part: number) {
  const spokes = Array.from({ length: 12 }, (_, index) => {
    const colour = [neon.yellow, neon.pink, neon.blue][index % 3];
    return at(0, 0, line(colour, 5, `M0-${48 + 10 * part}V-${50 + 60 * part}`), 1, index * 30);
  });
  return at(x, y, spokes.join(''));
}

/** A pinball table on a ground 360 wide and 640 high, whose outer tenths narrow screens cut off. */
export const drawPinball = (state: PinballState) =>
  box(neon.night, 0, 0, 360, 640) + at(18, 64, drawTable(state), 0.9);

function drawTable({ light, ball, won }: PinballState): string {
  const isLit = (index: number, count: number) => light * count > index;
  const parts = [
    shape(neon.wood, 'M22 640V170A158 146 0 0 1 338 170V640Z'),
    lit(
      light > 0.1,
      line(neon.pink, 5, 'M22 650V170A158 146 0 0 1 338 170V650') +
        line(neon.blue, 4, 'M298 650V200M62 470V530L112 566M268 470V530L218 566'),
    ),
    lit(light > 0.5, at(126, 62, draw(drawnGlyphs.vexa.paths, neon.pink), 0.8)),
    ...lamps.map(([x, y], index) =>
      lit(isLit(index, lamps.length), disc(neon.yellow, x, y, 4) + glow(neon.yellow, x, y, 9)),
    ),
    ...bumpers.map(([x, y, colour], index) => {
      const isHit = ball && Math.hypot(ball[0] - x, ball[1] - y) < 44;
      return lit(
        isLit(index + 1, bumpers.length + 1),
        (isHit ? glow(colour, x, y, 42) : '') +
          disc(colour, x, y, 25) +
          disc('#fff', x, y, 18) +
          disc(colour, x, y, isHit ? 16 : 11),
      );
    }),
    line('#fff', 13, 'M112 572L148 592M218 572L182 592'),
    ...gifts.map(([x, y], index) =>
      lit(
        won?.part ? won.gift === index : isLit(index, gifts.length),
        at(x - 24, y - 24, drawing('wrapped-gift'), 1.5),
      ),
    ),
    ball ? steelBall(ball[0], ball[1], 11) : '',
  ];
  if (won?.part) {
    const [x, y] = gifts[won.gift];
    const side = 48 + 40 * won.part;
    parts.push(
      rays(x, y, won.part),
      at(x - side / 2, y - side / 2, drawing('wrapped-gift'), side / 32),
    );
  }
  return parts.join('');
}
