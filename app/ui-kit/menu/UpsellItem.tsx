import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { MenuError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Divider } from '#/ui-kit/components/layout/Divider';
import { Text } from '#/ui-kit/components/texts/Text';
import { Image } from '#/ui-kit/menu/Image';
import { testIds as buttonTestIds, UpsellAddButton } from '#/ui-kit/menu/UpsellAddButton';
import { UpsellQuantity } from '#/ui-kit/menu/UpsellQuantity';
import { getColumnWidth } from '#/ui-kit/theme/scale';
import { borderRadius, colors, spacing } from '#/ui-kit/theme/theme';

type Upsell = {
  posItemId: string;
  name: string;
  description?: string;
  /** The picture's full address. */
  imagePath?: string;
  /** The formatted price. */
  price?: string;
  nutrition?: { kJ?: number; kcal?: number } | null;
};

type Props = {
  item: Upsell;
  /** How many of each upsell were added, by `posItemId`. */
  state: Record<string, number | undefined>;
  /** The highest number that the customer can add. */
  max?: number;
  onAddPressed: () => void;
  onPlusPressed: () => void;
  onRemovePressed: () => void;
  addLabel: string;
  isCaloriesAvailable?: boolean;
  kilojouleLabel?: string;
  kilocalorieLabel?: string;
  caloriesUnavailableLabel?: string;
  /** Shows the button to add below the upsell. */
  showLargeAddButton?: boolean;
  /** Shows a small button to add, for cards in a row. */
  showSmallAddButton?: boolean;
  enableAddonBorderAndTick?: boolean;
};

export const testIds = {
  ...buttonTestIds,
  image: 'UpsellItem:Image',
  tick: 'UpsellItem:Tick',
} as const;

/** An upsell or cross-sell: a product offered along with another one or with the basket. */
export function UpsellItem({
  item,
  state,
  max,
  onAddPressed,
  onPlusPressed,
  onRemovePressed,
  addLabel,
  isCaloriesAvailable = false,
  kilojouleLabel = '',
  kilocalorieLabel = '',
  caloriesUnavailableLabel = '',
  showLargeAddButton = false,
  showSmallAddButton = false,
  enableAddonBorderAndTick = false,
}: Props) {
  const { width, fontScale } = useWindowDimensions();
  const { name, description, imagePath, price, nutrition } = item;
  const count = state[item.posItemId] ?? 0;
  const isMarked = enableAddonBorderAndTick && count > 0;
  const calories =
    nutrition?.kJ && nutrition.kcal
      ? `${nutrition.kJ} ${kilojouleLabel}/${nutrition.kcal} ${kilocalorieLabel}`
      : caloriesUnavailableLabel;

  function reportMissingPicture() {
    const error = new Error('addon image load fail');
    logError(error, MenuError.AddonImageLoadFail, { imageURL: imagePath });
  }

  return (
    <View style={showSmallAddButton && styles.card}>
      <View style={styles.row}>
        <View style={[styles.picture, isMarked && styles.markedPicture]}>
          <Image
            uri={imagePath}
            width={pictureSize}
            height={pictureSize}
            resizeMode="cover"
            onError={reportMissingPicture}
            testID={testIds.image}
          />
          {isMarked ? (
            <View style={styles.tick}>
              <Icon name="checkedRadioButton" size={22} colorName="green" testID={testIds.tick} />
            </View>
          ) : null}
        </View>
        <View
          style={{
            width: getColumnWidth(width) - 140 - (showSmallAddButton ? 120 : 70),
            // Wide enough for the longest words, as a row of cards scrolls sideways.
            minWidth: showSmallAddButton ? longestWord * Math.max(1, fontScale) : undefined,
          }}
        >
          <Text type="subtitle">{name}</Text>
          <Text type="small" lineHeight={17} style={styles.description}>
            {description}
          </Text>
          {isCaloriesAvailable ? (
            <Text type="small" color="darkestGray">
              {calories}
            </Text>
          ) : null}
          <Text type="subtitle" textTransform="none">
            {price}
          </Text>
          <UpsellQuantity
            name={name}
            upsellQuantity={count}
            max={max}
            onAddPressed={onAddPressed}
            onPlusPressed={onPlusPressed}
            onRemovePressed={onRemovePressed}
            addLabel={addLabel}
            showAddButton={!showLargeAddButton}
          />
        </View>
      </View>
      {showLargeAddButton ? (
        // Stays when the button goes: the next row would move under the finger.
        <View style={styles.addPlace}>
          {count > 0 ? null : (
            <UpsellAddButton name={name} addLabel={addLabel} onAddPressed={onAddPressed} />
          )}
        </View>
      ) : null}
      {showSmallAddButton ? null : <Divider />}
    </View>
  );
}

const pictureSize = 112;
const longestWord = 88;

const styles = StyleSheet.create({
  card: {
    borderWidth: 1,
    borderRadius: borderRadius.xs,
    borderColor: colors.lighterGray2,
    backgroundColor: colors.white,
  },
  row: { flexDirection: 'row', gap: spacing.medium, padding: spacing.xSmall },
  picture: {
    width: pictureSize + 2,
    height: pictureSize + 2,
    borderWidth: 1,
    borderRadius: borderRadius.xs,
    borderColor: colors.lighterGray2,
  },
  markedPicture: { borderColor: colors.oxbowBlack },
  tick: { position: 'absolute', top: -5, left: 5 },
  description: { minHeight: 35 },
  addPlace: { height: 40, marginHorizontal: spacing.xSmall, marginBottom: spacing.xSmall },
});
