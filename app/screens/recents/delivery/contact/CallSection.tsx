import { StyleSheet, View } from 'react-native';

import { EnvUtils } from '#/core/config/EnvUtils';
import type { TextPath } from '#/core/config/settingPaths';
import { localizeString } from '#/core/texts/localizeString';
import type { DeliveryOrderSupportInfo } from '#/orders/orderRecords';
import { dial, toDialable } from '#/screens/recents/delivery/contact/phoneNumbers';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

type Partner = NonNullable<DeliveryOrderSupportInfo['deliveryPartner']>;

type Props = { partner: Partner; testID?: string };

const supportOf: Partial<Record<Partner, { label: string; number: TextPath }>> = {
  Deliveroo: {
    label: 'liveOrder.vexaDeliveryCallDeliverooText',
    number: 'numbers.vexaDeliveryDeliverooSupportPhoneNumber',
  },
  Uber: {
    label: 'liveOrder.vexaDeliveryCallUberText',
    number: 'numbers.vexaDeliveryUberSupportPhoneNumber',
  },
};

/** The way to call the delivery partner; nothing if no number is set for it. */
export function CallSection({ partner, testID }: Props) {
  const support = supportOf[partner];
  const number = support && EnvUtils.getEnvParam(support.number);
  if (!number) return null;
  return (
    <View style={styles.section} testID={testID}>
      <Pressable
        accessibilityRole="link"
        onPress={() => dial(toDialable(number))}
        style={styles.call}
      >
        <Icon name="phone" size={20} />
        <Text type="mediumBold" underline>
          {`${localizeString(support.label)} ${number}`}
        </Text>
      </Pressable>
      <Text type="small">{localizeString('recents.customerSupportModalConfirmDetails')}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 4 },
  call: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xSmall,
    paddingTop: 4,
    paddingBottom: 4,
  },
});
