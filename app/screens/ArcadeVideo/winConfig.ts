import type { TransformsStyle } from 'react-native';

type WinArtwork = {
  /** The picture over the ticket; its path below `baseAssetsUrl`. */
  headerImage: string;
  /** Sets the product's picture into the ticket's window. */
  transform: Exclude<TransformsStyle['transform'], string | undefined>;
};

const header = (number: number) => `promotion/images/win_${number}.png`;
const tilted = { rotate: '12deg' };

/** The artwork of each promotion that can be won, by its id. */
export const WinConfig: Partial<Record<string, WinArtwork>> = {
  21267: { headerImage: header(9), transform: [tilted, { scale: 0.55 }, { translateY: 10 }] },
  21269: { headerImage: header(6), transform: [tilted, { scale: 0.55 }, { translateY: 10 }] },
  21271: { headerImage: header(2), transform: [tilted, { scale: 0.73 }, { translateX: -5 }] },
  21492: { headerImage: header(8), transform: [tilted, { scale: 0.55 }, { translateX: -20 }] },
  21494: { headerImage: header(1), transform: [tilted, { scale: 0.6 }, { translateX: -5 }] },
  21495: { headerImage: header(3), transform: [tilted, { scale: 0.55 }, { translateX: -5 }] },
  21496: { headerImage: header(1), transform: [tilted, { scale: 0.5 }, { translateX: -15 }] },
  21497: { headerImage: header(7), transform: [tilted, { scale: 0.5 }, { translateX: -15 }] },
  21498: {
    headerImage: header(5),
    transform: [tilted, { scale: 0.45 }, { translateX: -15 }, { translateY: 10 }],
  },
  21499: { headerImage: header(8), transform: [{ scale: 0.73 }] },
  21500: { headerImage: header(5), transform: [{ scale: 0.7 }, { translateX: 45 }] },
  21503: {
    headerImage: header(4),
    transform: [tilted, { scale: 0.45 }, { translateX: -40 }, { translateY: 15 }],
  },
  21504: { headerImage: header(10), transform: [tilted, { scale: 0.7 }, { translateY: 10 }] },
};
