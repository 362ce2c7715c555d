import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import type { FacilityInfo } from '#/restaurants/facilities';
import { getRestaurantAddressLine } from '#/restaurants/restaurantAddress';
import { Text } from '#/ui-kit/components/texts/Text';
import { ChangeButton } from '#/ui-kit/restaurants/ChangeButton';
import { IconLine } from '#/ui-kit/restaurants/IconLine';
import { testIds } from '#/ui-kit/restaurants/restaurantTestIds';
import { colors, spacing } from '#/ui-kit/theme/theme';

export type RestaurantBasketCardProps = {
  name?: string;
  street?: string;
  postalcode?: string;
  /** For both buttons. */
  changeLabel?: string;
  onChange?: () => void;
  disableChange?: boolean;
  /** Hides the restaurant's name, address and button. */
  disableRestaurantInfo?: boolean;
  disableRestaurantAddress?: boolean;
  showHeaderBorder?: boolean;
  calloutFacilities?: FacilityInfo[];
  /** Hides everything about the delivery. */
  disableAddress?: boolean;
  deliveryAddress?: string | null;
  /** Without it only the button of a delivery address shows. */
  enableDeliveryToAddress?: boolean;
  deliveryToLabel?: string;
  /** Adds a button to the delivery address. */
  onDeliveryAddressChange?: () => void;
  /** The delivery time as a formatted text. */
  deliveryTime?: string | null;
  deliveryInLabel?: string;
  extraDesc?: string | null;
};

/** The restaurant of an order, and its delivery address. */
export function RestaurantBasketCard({
  name,
  street,
  postalcode,
  changeLabel = 'Change',
  onChange,
  disableChange = false,
  disableRestaurantInfo = false,
  disableRestaurantAddress = false,
  showHeaderBorder = false,
  calloutFacilities,
  disableAddress = false,
  deliveryAddress,
  enableDeliveryToAddress = true,
  deliveryToLabel = 'Delivery to',
  onDeliveryAddressChange,
  deliveryTime,
  deliveryInLabel,
  extraDesc,
}: RestaurantBasketCardProps) {
  const address = disableRestaurantAddress ? '' : getRestaurantAddressLine({ street, postalcode });
  return (
    <View>
      {disableRestaurantInfo ? null : (
        <View style={[styles.ends, styles.restaurant, showHeaderBorder && styles.ruled]}>
          <View style={styles.filling}>
            <Text type="title" accessibilityRole="header">
              {name}
            </Text>
            {address ? (
              <Text type="small" color="darkestGray">
                {address}
              </Text>
            ) : null}
          </View>
          {disableChange ? null : (
            <ChangeButton
              label={changeLabel}
              accessibilityLabel={localizeString('CategorisedMenu.changeRestaurant')}
              onPress={onChange}
              testID={testIds.restaurantChangeButton}
            />
          )}
        </View>
      )}
      <View style={styles.lines}>
        {calloutFacilities?.map(({ icon, description }) => (
          <IconLine key={description} icon={icon} testID={testIds.restaurantFacilityCallout}>
            <Text type="medium">{description}</Text>
          </IconLine>
        ))}
        {!disableAddress && deliveryAddress ? (
          <View style={styles.ends}>
            <View style={styles.filling}>
              {enableDeliveryToAddress ? (
                <IconLine icon="artworkOne">
                  <Text type="medium">
                    <Text type="medium" testID={testIds.restaurantCardDeliveryToAddress}>
                      {`${deliveryToLabel}  `}
                    </Text>
                    {deliveryAddress}
                  </Text>
                </IconLine>
              ) : null}
            </View>
            {onDeliveryAddressChange ? (
              <ChangeButton
                label={changeLabel}
                accessibilityLabel={localizeString('CategorisedMenu.changeAddress')}
                onPress={onDeliveryAddressChange}
              />
            ) : null}
          </View>
        ) : null}
        {!disableAddress && deliveryTime ? (
          <IconLine icon="newTime">
            <Text type="medium">
              {deliveryInLabel ? `${deliveryInLabel} ${deliveryTime}` : deliveryTime}
            </Text>
            {extraDesc ? (
              <Text type="small" color="darkestGray">
                {extraDesc}
              </Text>
            ) : null}
          </IconLine>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  ends: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.xSmall },
  filling: { flex: 1 },
  restaurant: { marginBottom: spacing.xSmall },
  ruled: {
    paddingBottom: spacing.xSmall,
    borderBottomWidth: 1,
    borderBottomColor: colors.lighterGray2,
  },
  lines: { gap: spacing.xSmall },
});
