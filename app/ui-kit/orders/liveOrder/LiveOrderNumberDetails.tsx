import { StyleSheet, View } from 'react-native';

import { PlatformImage } from '#/core/platform/views/PlatformImage';
import { Text } from '#/ui-kit/components/texts/Text';
import { kitImages } from '#/ui-kit/kitImages';
import { testIds } from '#/ui-kit/orders/liveOrder/testIds';
import { spacing } from '#/ui-kit/theme/theme';

type Props = {
  orderNumber: string;
  /** The table that the order is brought to. */
  tableNumber?: string | number | null;
  tableNumberLabel?: string;
  tableNumberLabelDescription?: string;
  checkedInOrderHeading?: string;
  checkedInOrderDescription?: string;
};

/** The order number, and the table number if there is one. */
export function LiveOrderNumberDetails({
  orderNumber,
  tableNumber,
  tableNumberLabel,
  tableNumberLabelDescription,
  checkedInOrderHeading,
  checkedInOrderDescription,
}: Props) {
  function drawExplanation() {
    if (!tableNumber) {
      return (
        <>
          <Text type="title" accessibilityRole="header" textAlign="center">
            {checkedInOrderHeading}
          </Text>
          <Text type="large" textAlign="center">
            {checkedInOrderDescription}
          </Text>
        </>
      );
    }
    if (!tableNumberLabel) return null;
    return (
      <View style={styles.centred} testID={testIds.LiveOrderNumberTableInformationTestId}>
        <View style={styles.row}>
          <Text type="title">{tableNumberLabel}</Text>
          <Text type="title">{tableNumber}</Text>
        </View>
        <Text type="large" textAlign="center">
          {tableNumberLabelDescription}
        </Text>
      </View>
    );
  }

  return (
    <View style={styles.centred} testID={testIds.LiveOrderNumberContainerTestId}>
      {drawExplanation()}
      <PlatformImage
        alt=""
        source={tableNumber ? kitImages.tableServiceColor : kitImages.takeAwayColor}
        contentFit="contain"
        style={styles.picture}
      />
      <Text type="firaBold30" color="oxbowBlack">
        {orderNumber}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  centred: { alignItems: 'center', gap: spacing.xSmall },
  row: { flexDirection: 'row', gap: spacing.xSmall },
  picture: { height: 90, aspectRatio: 1.4 },
});
