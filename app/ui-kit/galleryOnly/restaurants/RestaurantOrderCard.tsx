import { StyleSheet } from 'react-native';

import { ExpandingCard } from '#/ui-kit/components/cards/ExpandingCard';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { View, type ViewProps } from '#/ui-kit/components/layout/View';
import { Text } from '#/ui-kit/components/texts/Text';
import {
  RestaurantOrderSummary,
  type RestaurantOrderSummaryProps,
} from '#/ui-kit/galleryOnly/restaurants/RestaurantOrderSummary';
import {
  RestaurantDetail,
  type RestaurantDetailProps,
} from '#/ui-kit/restaurants/RestaurantDetail';
import { spacing } from '#/ui-kit/theme/theme';

type RestaurantOrderCardProps = RestaurantOrderSummaryProps &
  RestaurantOrderHeaderProps &
  Omit<RestaurantDetailProps, 'aggregators' | 'showOpeningHoursLabel'> & {
    name?: string;
    changeLabel?: string;
    onChange?: () => void;
  };

/** An order's restaurant, with a button to change it and a card that opens with its details. */
export function RestaurantOrderCard({
  name,
  changeLabel = 'Change',
  onChange,
  ...info
}: RestaurantOrderCardProps) {
  return (
    <View>
      <RestaurantChangeContainer style={styles.restaurant}>
        <Text type="title" accessibilityRole="header" style={styles.name}>
          {name}
        </Text>
        <Pressable accessibilityRole="button" onPress={onChange}>
          <Text type="medium" color="error" underline>
            {changeLabel}
          </Text>
        </Pressable>
      </RestaurantChangeContainer>
      <ExpandingCard
        header={<RestaurantOrderHeader restaurantInfoLabel={info.restaurantInfoLabel} />}
        collapsed={<RestaurantOrderSummary {...info} />}
        showCollapsedContentWhenExpanded
        iconSize={30}
      >
        <RestaurantDetail {...info} showOpeningHoursLabel={false} aggregators={undefined} />
      </ExpandingCard>
    </View>
  );
}

/** A row above a line, for a restaurant's name and the button to change it. */
export function RestaurantChangeContainer(props: ViewProps) {
  return (
    <View
      width="100%"
      flexDirection="row"
      alignItems="center"
      borderBottom="1px solid lightGray"
      {...props}
    />
  );
}

type RestaurantOrderHeaderProps = { restaurantInfoLabel?: string };

/** The title of a card about a restaurant. */
export function RestaurantOrderHeader({
  restaurantInfoLabel = 'RESTAURANT INFO',
}: RestaurantOrderHeaderProps) {
  return <Text type="smallTitle">{restaurantInfoLabel}</Text>;
}

const styles = StyleSheet.create({
  restaurant: { padding: spacing.xSmall, marginBottom: spacing.xSmall },
  name: { flex: 1 },
});
