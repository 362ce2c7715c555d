import { use, useEffect, useEffectEvent, useRef } from 'react';
import { AccessibilityInfo, StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { DeliveryEstimation } from '#/ordering/delivery/DeliveryEstimation';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import { RiderInstructions } from '#/screens/checkout/delivery/RiderInstructions';
import type { DeliveryFormControl } from '#/screens/checkout/delivery/useDeliveryForm';
import { ErrorItem } from '#/ui-kit/components/cards/ErrorItem';
import { Text } from '#/ui-kit/components/texts/Text';
import { FormScrollContext } from '#/ui-kit/forms/formScroll';
import { spacing } from '#/ui-kit/theme/theme';

type Props = {
  control: DeliveryFormControl;
  /** Why the order can't be delivered now. */
  obstacle: string | undefined;
  /** How often the customer has pressed the pay button in spite of that. */
  refusals: number;
};

/** Where the order goes and when it comes, or what stands in the way of that. */
export function CheckoutDeliveryDetails({ control, obstacle, refusals }: Props) {
  const deliveryPartner = useFindRestaurantStore(
    ({ selectedStore }) => selectedStore?.deliveryPartner,
  );
  const section = useRef<View>(null);
  const scrollTo = use(FormScrollContext);

  const tellObstacle = useEffectEvent(() => {
    if (section.current) scrollTo(section.current);
    if (obstacle) AccessibilityInfo.announceForAccessibility(obstacle);
  });
  useEffect(() => {
    if (refusals > 0) tellObstacle();
  }, [refusals]);

  return (
    <View ref={section} style={styles.section}>
      <Text type="title" accessibilityRole="header">
        {localizeString('checkoutVexaDelivery.deliveryDetailsTitle')}
      </Text>
      {refusals > 0 && obstacle ? (
        // The new key at each press makes browsers read the alert aloud again.
        <View key={refusals} role="alert">
          <ErrorItem message={obstacle} />
        </View>
      ) : null}
      <DeliveryEstimation
        noDriverAvailable={localizeString('deliveryAddress.driverUnavailableCheckoutScreen')}
        deliveryPartner={deliveryPartner}
        showDeliveryPartnerLogo
        checkoutSection={<RiderInstructions control={control} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: spacing.medium } });
