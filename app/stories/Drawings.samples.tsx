import { StyleSheet, View } from 'react-native';

import { PlatformImage, type ImageProps } from '#/core/platform/views/PlatformImage';
import type { Samples } from '#/stories/samples';
import { AggregatorLogo } from '#/ui-kit/components/drawings/AggregatorLogo';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Text } from '#/ui-kit/components/texts/Text';
import { kitImages } from '#/ui-kit/kitImages';
import { colors, spacing } from '#/ui-kit/theme/theme';

const { category, help, ...images } = kitImages;
const allPictures = {
  ...images,
  'category.empty': category.empty,
  'help.contactUs': help.contactUs,
};

function Picture({
  source,
  width,
  ratio,
}: {
  source: ImageProps['source'];
  width: number;
  ratio: number;
}) {
  return (
    <PlatformImage
      alt=""
      source={source}
      contentFit="contain"
      style={{ width, aspectRatio: ratio }}
    />
  );
}

export const samples: Samples = {
  title: 'Drawings',
  pieces: {
    'Brand and mascot': () => (
      <View style={styles.row}>
        <Icon name="vexa" colorName="secondary" width={135} height={42} />
        <View style={styles.dark}>
          <Icon name="vexaWithWhite" width={75} height={23} />
        </View>
        <Icon name="quillonLogo" width={35} height={65} />
        <Icon name="quillonLogo" size={24} />
        <Icon name="quillon" size={48} />
        <Icon name="quillonsClub" size={24} />
      </View>
    ),
    'Word labels': () => (
      <View style={styles.row}>
        <Icon name="discountActive" width={45} height={20} />
        <Icon name="new" width={33} height={20} />
        <Icon name="sharedBadge" width={33} height={20} />
        <Icon name="limitedOffer" width={79} height={20} />
      </View>
    ),
    'Basket, ticket and thin signs': () => (
      <View style={styles.row}>
        <View>
          <Icon name="basketEmpty" colorName="secondary" width={70} height={63} />
        </View>
        <View>
          <Icon name="basketFull" width={70} height={63} />
          <Text color="white" fontWeight="bold" style={styles.count}>
            12
          </Text>
        </View>
        <View>
          <Icon name="ticket" width={156} height={36} />
          <Text type="subtitle" color="white" style={styles.ticketText}>
            Play now
          </Text>
        </View>
        <Icon name="qtyMinusThin" />
        <Icon name="qtyPlusThin" />
        <Icon name="google" />
        <Icon name="backArrow" colorName="white" width={220} height={80} />
      </View>
    ),
    'Success, error and location': () => (
      <View style={styles.column}>
        <Picture source={kitImages.rockHands} width={312} ratio={1.2} />
        <Picture source={kitImages.error_boy} width={294} ratio={312 / 248} />
        <Picture source={kitImages.chooseLocation} width={312} ratio={1.5} />
      </View>
    ),
    'How the order is handed over': () => (
      <View style={styles.row}>
        <Picture source={kitImages.tableServiceColor} width={126} ratio={1.4} />
        <Picture source={kitImages.takeAwayColor} width={126} ratio={1.4} />
      </View>
    ),
    'Delivery partners': () => (
      <View style={styles.row}>
        <AggregatorLogo name="Uber" size={70} />
        <AggregatorLogo name="Deliveroo" size={70} />
        <AggregatorLogo name="Justeat" size={70} />
      </View>
    ),
    'All kit pictures': () => (
      <View style={styles.row}>
        {Object.entries(allPictures).map(([name, source]) => (
          <View key={name} style={styles.cell}>
            <Picture source={source} width={56} ratio={1} />
            <Text type="small" fontSize={9} lineHeight={11} textAlign="center">
              {name}
            </Text>
          </View>
        ))}
      </View>
    ),
  },
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.small },
  column: { gap: spacing.small, alignItems: 'center' },
  dark: { padding: spacing.small, backgroundColor: colors.primary },
  count: { position: 'absolute', top: 20, alignSelf: 'center', fontSize: 32, lineHeight: 38 },
  ticketText: { position: 'absolute', top: 6, alignSelf: 'center' },
  // Some pictures are white.
  cell: { width: 62, padding: 3, backgroundColor: colors.gray },
});
