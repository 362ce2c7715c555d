import { StyleSheet, View } from 'react-native';

import { Button } from '#/ui-kit/components/buttons/Button';
import { PressShield } from '#/ui-kit/components/layout/PressShield';
import { Text } from '#/ui-kit/components/texts/Text';
import { IconLine } from '#/ui-kit/restaurants/IconLine';
import { testIds } from '#/ui-kit/restaurants/restaurantTestIds';
import { spacing } from '#/ui-kit/theme/theme';

export type RestaurantSummaryProps = {
  name?: string;
  recentlyVisited?: boolean;
  recentlyViewedLabel?: string;
  showUnavailableOrderMsg?: boolean;
  unavailableOrderMsg?: string | null;
  /** Without a text there is no button. */
  orderButtonText?: string;
  onOrderButtonPressed?: () => void;
  collectAvailable?: boolean;
};

/** The main facts about a restaurant, and the button that chooses it. */
export function RestaurantSummary({
  name,
  recentlyVisited = false,
  recentlyViewedLabel = 'Recently viewed',
  showUnavailableOrderMsg = false,
  unavailableOrderMsg,
  orderButtonText,
  onOrderButtonPressed,
  collectAvailable = false,
}: RestaurantSummaryProps) {
  return (
    <View style={styles.column}>
      {recentlyVisited ? (
        <IconLine icon="recents">
          <Text type="small">{recentlyViewedLabel}</Text>
        </IconLine>
      ) : null}
      {showUnavailableOrderMsg && unavailableOrderMsg ? (
        <IconLine icon="information" iconSize={15} iconColor="inactiveGray">
          <Text type="small" color="inactiveGray">
            {unavailableOrderMsg}
          </Text>
        </IconLine>
      ) : null}
      {orderButtonText ? (
        <PressShield>
          <Button
            type="secondary"
            text={orderButtonText}
            accessibilityLabel={[orderButtonText, name].filter(Boolean).join(', ')}
            disabled={!collectAvailable}
            onPress={onOrderButtonPressed}
            testID={`${testIds.restaurantCardSelectCTA}:${name}`}
          />
        </PressShield>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: spacing.xSmall, marginTop: spacing.xSmall },
});
