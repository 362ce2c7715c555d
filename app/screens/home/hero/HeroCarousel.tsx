import { StyleSheet, View } from 'react-native';

import { lazyScreen } from '#/navigation/lazyScreen';
import { HeroFrame } from '#/screens/home/hero/CarouselItem';
import type { HeroCard } from '#/screens/home/hero/heroCards';
import { OfferText } from '#/screens/home/hero/OfferText';

type Props = {
  items: HeroCard[];
  testId?: string;
  onItemPressed: (item: HeroCard) => void;
};

// Loaded later, as its animation library would hold up the start.
const AutoplayCarousel = lazyScreen(
  async () => (await import('#/screens/home/hero/AutoplayCarousel')).AutoplayCarousel,
  null,
);

/** The pictures that marketing puts first, one at a time. */
export function HeroCarousel({ items, testId, onItemPressed }: Props) {
  if (items.length === 0) return null;
  return (
    <View style={styles.carousel} testID={testId}>
      <RoomForAll items={items} />
      <View style={StyleSheet.absoluteFill}>
        <AutoplayCarousel items={items} onItemPressed={onItemPressed} />
      </View>
    </View>
  );
}

/** As high as the highest card, so that nothing below moves with the cards or when they arrive. */
function RoomForAll({ items }: { items: HeroCard[] }) {
  const aspectRatio = Math.min(...items.map((item) => item.imageAspectRatio));
  const offers = items.filter(({ isOffer }) => isOffer);
  const titles = offers.map(({ title = '' }) => title);
  const longest = titles.reduce((one, other) => (other.length > one.length ? other : one), '');
  return (
    <View aria-hidden style={styles.unseen}>
      <HeroFrame aspectRatio={aspectRatio} />
      {offers.length > 0 ? (
        <OfferText title={longest} subText={offers.find(({ subText }) => subText)?.subText} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  carousel: { marginBottom: 50 },
  unseen: { opacity: 0, pointerEvents: 'none' },
});
