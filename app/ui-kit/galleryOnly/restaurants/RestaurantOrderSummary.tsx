import { StyleSheet, View } from 'react-native';

import { getRestaurantAddressLine } from '#/restaurants/restaurantAddress';
import { useClockIconName } from '#/ui-kit/components/drawings/useClockIconName';
import { Text } from '#/ui-kit/components/texts/Text';
import type { IconName } from '#/ui-kit/icons/iconNames';
import { IconLine } from '#/ui-kit/restaurants/IconLine';
import { spacing } from '#/ui-kit/theme/theme';

export type RestaurantOrderSummaryProps = {
  street?: string;
  postalcode?: string;
  /** By default the icon with the current hour. */
  clockIcon?: IconName;
  openingHoursSummary?: string;
  openingHoursSummaryLabel?: string;
};

/** A restaurant's address, and until when it is open today. */
export function RestaurantOrderSummary({
  street,
  postalcode,
  clockIcon,
  openingHoursSummary,
  openingHoursSummaryLabel = 'Open today',
}: RestaurantOrderSummaryProps) {
  const currentClockIcon = useClockIconName();
  return (
    <View style={styles.column}>
      <IconLine icon="location">
        <Text type="small">{getRestaurantAddressLine({ street, postalcode })}</Text>
      </IconLine>
      <IconLine icon={clockIcon ?? currentClockIcon}>
        <Text type="small">
          <Text type="smallTitle" lineHeight="20px">{`${openingHoursSummaryLabel} `}</Text>
          {openingHoursSummary}
        </Text>
      </IconLine>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 4, marginTop: spacing.xSmall },
});
