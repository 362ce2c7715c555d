import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Text } from '#/ui-kit/components/texts/Text';
import { borderRadius, colors, spacing } from '#/ui-kit/theme/theme';

type Props = { pinCode: string; showDigits: boolean };

export const testIDs = {
  pinSectionWrapper: 'VexaDeliveryLiveOrderPin:PinSectionWrapper',
  pinWrapper: 'VexaDeliveryLiveOrderPin:PinWrapper',
  pinDigitText: 'VexaDeliveryLiveOrderPin:PinDigitText',
} as const;

/** What the customer tells the rider at the door, hidden until the food is near. */
export function VexaDeliveryLiveOrderPin({ pinCode, showDigits }: Props) {
  return (
    <View style={styles.section} testID={testIDs.pinSectionWrapper}>
      <View style={styles.row}>
        <Icon name="errorOutline" size={18} />
        <Text type="mediumBold" style={styles.shrinking}>
          {localizeString('liveOrder.vexaDeliveryPinSectionTitle')}
        </Text>
      </View>
      <Text type="medium">
        {localizeString(
          showDigits
            ? 'liveOrder.vexaDeliveryPinSectionDescriptionForVisible'
            : 'liveOrder.vexaDeliveryPinSectionDescriptionForHidden',
        )}
      </Text>
      <View style={styles.row} testID={testIDs.pinWrapper}>
        {[...pinCode].map((digit, index) => (
          <View key={index} style={styles.tile}>
            <Text
              type="largeBold"
              allowFontScaling={false}
              testID={`${testIDs.pinDigitText}-${index}`}
            >
              {showDigits ? digit : '-'}
            </Text>
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: {
    gap: spacing.xSmall,
    margin: spacing.medium,
    padding: spacing.medium,
    borderWidth: 1,
    borderRadius: borderRadius.small,
    borderColor: colors.lightGray,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.xSmall },
  shrinking: { flexShrink: 1 },
  tile: {
    width: 27,
    height: 27,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: borderRadius.small,
    backgroundColor: colors.lighterGray,
  },
});
