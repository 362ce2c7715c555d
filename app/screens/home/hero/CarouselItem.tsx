import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { PlatformImage } from '#/core/platform/views/PlatformImage';
import { localizeString } from '#/core/texts/localizeString';
import { SliderBadge } from '#/screens/home/cards/SliderBadge';
import type { HeroCard } from '#/screens/home/hero/heroCards';
import { OfferText } from '#/screens/home/hero/OfferText';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { borderRadius } from '#/ui-kit/theme/theme';

type Props = {
  item: HeroCard;
  /** Whether this card is in sight; the others wait beside it. */
  isShown: boolean;
  onItemPressed: (item: HeroCard) => void;
};

export const HeroCarouselImagesTestId = 'HeroCarousel:Images';

/** One card of the hero carousel. */
export function CarouselItem({ item, isShown, onItemPressed }: Props) {
  const { image, imageAspectRatio, isOffer, title, badge } = item;
  const label = item.label ?? localizeString('newHomeScreen.menuDiscover');

  return (
    <Pressable
      accessibilityRole="button"
      // Screen readers read an offer's own texts.
      accessibilityLabel={isOffer && title ? undefined : label}
      aria-hidden={!isShown}
      tabIndex={isShown ? 0 : -1}
      onPress={() => onItemPressed(item)}
      testID={HeroCarouselImagesTestId}
    >
      <HeroFrame aspectRatio={imageAspectRatio}>
        <PlatformImage alt="" source={image} contentFit="cover" style={StyleSheet.absoluteFill} />
        {isOffer && badge ? (
          <SliderBadge textColor="white" color={badge.bgcolor}>
            {badge.text}
          </SliderBadge>
        ) : null}
      </HeroFrame>
      {isOffer ? <OfferText {...item} /> : null}
    </Pressable>
  );
}

/** The place of a card's picture. */
export function HeroFrame({
  aspectRatio,
  children,
}: {
  aspectRatio: number;
  children?: ReactNode;
}) {
  return (
    <View style={styles.sides}>
      <View style={[styles.picture, { aspectRatio }]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Safari adds the margins of a view with an aspect ratio to its width.
  sides: { paddingHorizontal: 25 },
  picture: { overflow: 'hidden', borderRadius: borderRadius.xsA },
});
