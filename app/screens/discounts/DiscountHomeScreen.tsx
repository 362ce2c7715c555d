import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet } from 'react-native';

import { useConfig } from '#/core/config/ConfigProvider';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { useDiscounts } from '#/discounts/DiscountsProvider';
import type { DiscountType } from '#/discounts/discountTypes';
import { ListItem } from '#/ui-kit/components/cards/ListItem';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

export const testIds = {
  student: 'DiscountHome:Student',
  staff: 'DiscountHome:Staff',
  blueLight: 'DiscountHome:BlueLight',
  defence: 'DiscountHome:Defence',
} as const;

/** The discounts that a member can add to the account. */
export function DiscountHomeScreen() {
  const { navigate } = useNavigation();
  const { discountInstances } = useDiscounts();
  const isActive = (type: DiscountType) =>
    discountInstances.some(({ discountType }) => discountType === type);
  const config = useConfig();
  const rows = [
    {
      isShown: config.isStudentDiscountAvailable,
      text: isActive('STUDENT') ? 'discount.activeStudentMessage' : 'discountHome.applyStudent',
      onPress: () => navigate(ScreenNames.studentDiscount, { discountType: 'STUDENT' }),
      testID: testIds.student,
    },
    {
      isShown: config.isEmployeeDiscountAvailable,
      text: isActive('STAFF') ? 'discount.activeStaffMessage' : 'discountHome.applyStaff',
      onPress: () => navigate(ScreenNames.staffDiscount, { discountType: 'STAFF' }),
      testID: testIds.staff,
    },
    {
      isShown: config.isBlueLightDiscountAvailable,
      text: isActive('BLUELIGHT')
        ? 'discount.activeBlueLightMessage'
        : 'discountHome.applyBlueLight',
      onPress: () => navigate(ScreenNames.blueLightDiscount, { discountType: 'BLUELIGHT' }),
      testID: testIds.blueLight,
    },
    {
      isShown: config.isDefenceDiscountAvailable,
      text: isActive('DEFENCE') ? 'discount.activedefenceMessage' : 'discountHome.applyDefence',
      onPress: () => navigate(ScreenNames.defenceDiscount, { discountType: 'DEFENCE' }),
      testID: testIds.defence,
    },
  ].filter(({ isShown }) => isShown);

  return (
    <ScrollView>
      <Text type="title" accessibilityRole="header" style={styles.text}>
        {localizeString('discountHome.title')}
      </Text>
      {rows.map(({ text, onPress, testID }, index) => (
        <ListItem
          key={testID}
          text={localizeString(text)}
          topDivider={index === 0}
          onPress={onPress}
          pressableTestID={testID}
        />
      ))}
      <Text type="medium" style={styles.text}>
        {localizeString('discountHome.footer')}
      </Text>
    </ScrollView>
  );
}

const styles = StyleSheet.create({ text: { padding: spacing.medium } });
