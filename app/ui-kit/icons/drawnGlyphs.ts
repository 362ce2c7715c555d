import { colors } from '../theme/theme';
import type { Glyph } from './glyph';

const disc = 'M12 2a10 10 0 1 0 0 20 10 10 0 1 0 0-20Z';

function wordLabel(width: number, fill: string): Glyph {
  return {
    viewBox: `0 0 ${width} 20`,
    paths: [
      {
        d: `M4 0H${width - 4}a4 4 0 0 1 4 4V16a4 4 0 0 1-4 4H4a4 4 0 0 1-4-4V4a4 4 0 0 1 4-4Z`,
        fill,
      },
    ],
  };
}

const brandLogo =
  'M0 0H8L16 28 24 0H32L20 42H12ZM38 0H62V7H46V17H60V24H46V35H62V42H38ZM66 0H75L83 14 91 0H100L88 21 100 42H91L83 28 75 42H66L78 21ZM112 0H121L135 42H127L124 33H109L106 42H98ZM116.5 10L111 26H122Z';
const mascot = 'M17 0a14 14 0 0 1 8 25l10 40H0L10 25A14 14 0 0 1 17 0Z';
const clubMark: Glyph = {
  viewBox: '0 0 24 24',
  paths: ['M12 1l3 7 8 .6-6 5.2 2 7.7-7-4.2-7 4.2 2-7.7-6-5.2L9 8Z'],
};
const ticketOutline =
  'M3 0H213A3 3 0 0 1 216 3V18.62A7.8 7.895 0 0 0 216 34.41V50.04A3 3 0 0 1 213 53.04H3A3 3 0 0 1 0 50.04V34.41A6.9 7.895 0 0 0 0 18.62V3A3 3 0 0 1 3 0Z';
const basketBody = 'M3 20H67L61 60H9ZM20 20L30 3M50 20L40 3';

/** The glyphs that no open set has. */
export const drawnGlyphs = {
  vexa: { viewBox: '0 0 135 42', paths: [brandLogo] },
  vexaWithWhite: { viewBox: '0 0 135 42', paths: [{ d: brandLogo, fill: colors.white }] },
  quillonLogo: { viewBox: '0 0 35 65', paths: [mascot] },
  quillon: { viewBox: '0 0 35 65', paths: [mascot] },
  quillonsClub: clubMark,
  quillonsClubTwo: clubMark,
  discountActive: wordLabel(45, colors.success),
  new: wordLabel(33, colors.secondary),
  sharedBadge: wordLabel(33, colors.infoDarkBlue),
  limitedOffer: wordLabel(79, colors.secondary),
  basketEmpty: { viewBox: '0 0 70 63', paths: [{ d: basketBody, strokeWidth: 3 }] },
  basketFull: { viewBox: '0 0 70 63', paths: [basketBody, { d: basketBody, strokeWidth: 3 }] },
  ticket: { viewBox: '0 0 216 53.04', paths: [{ d: ticketOutline, fill: colors.secondary }] },
  backArrow: {
    viewBox: '0 0 270 110',
    paths: ['M60 4H258a8 8 0 0 1 8 8V98a8 8 0 0 1-8 8H60L4 55Z'],
  },
  roundel: { viewBox: '2 2 20 20', paths: [disc] },
  roundelNoShadow: { viewBox: '2 2 20 20', paths: [disc] },
  qtyMinusThin: { viewBox: '0 0 24 24', paths: [{ d: `${disc}M7.5 12h9`, strokeWidth: 1 }] },
  qtyPlusThin: {
    viewBox: '0 0 24 24',
    paths: [{ d: `${disc}M7.5 12h9M12 7.5v9`, strokeWidth: 1 }],
  },
  google: {
    viewBox: '0 0 48 48',
    paths: [
      {
        d: 'M24 9.5c3.54 0 6.71 1.22 9.21 3.6l6.85-6.85C35.9 2.38 30.47 0 24 0 14.62 0 6.51 5.38 2.56 13.22l7.98 6.19C12.43 13.72 17.74 9.5 24 9.5Z',
        fill: '#EA4335',
      },
      {
        d: 'M46.98 24.55c0-1.57-.15-3.09-.38-4.55H24v9.02h12.94c-.58 2.96-2.26 5.48-4.78 7.18l7.73 6c4.51-4.18 7.09-10.36 7.09-17.65Z',
        fill: '#4285F4',
      },
      {
        d: 'M10.53 28.59c-.48-1.45-.76-2.99-.76-4.59s.27-3.14.760-4.59l-7.98-6.19C.92 16.46 0 20.12 0 24c0 3.88.920 7.54 2.56 10.78l7.97-6.19Z',
        fill: '#FBBC05',
      },
      {
        d: 'M24 48c6.48 0 11.93-2.13 15.89-5.81l-7.73-6c-2.15 1.45-4.92 2.3-8.16 2.3-6.26 0-11.57-4.22-13.47-9.91l-7.98 6.19C6.51 42.62 14.62 48 24 48Z',
        fill: '#34A853',
      },
    ],
  },
} satisfies Record<string, Glyph>;
