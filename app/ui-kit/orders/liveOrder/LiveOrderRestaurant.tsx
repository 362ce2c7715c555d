import { StyleSheet, View } from 'react-native';

import { Button } from '#/ui-kit/components/buttons/Button';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Text } from '#/ui-kit/components/texts/Text';
import { testIds } from '#/ui-kit/orders/liveOrder/testIds';
import { spacing } from '#/ui-kit/theme/theme';

type Props = {
  name: string;
  address?: string | null;
  directionsLabel?: string;
  onDirectionsPress?: () => void;
  distanceLabel?: string;
  /** An empty text keeps the row; null or undefined hides it. */
  distance?: string | null;
};

/** The restaurant of a live order, its distance, and a link with directions. */
export function LiveOrderRestaurant({
  name,
  address,
  directionsLabel,
  onDirectionsPress,
  distanceLabel,
  distance,
}: Props) {
  return (
    <View style={styles.restaurant}>
      <View style={styles.row}>
        <Text type="subtitle" color="oxbowBlack" style={styles.name}>
          {name}
        </Text>
        {directionsLabel && onDirectionsPress ? (
          <Button
            type="secondary"
            size="xSmall"
            text={directionsLabel}
            textStyle={styles.directions}
            onPress={onDirectionsPress}
            testID={testIds.LiveOrderRestaurantDirectionsTestId}
          >
            <Icon name="directions" size={13} colorName="white" />
          </Button>
        ) : null}
      </View>
      {address ? <Text type="medium">{address}</Text> : null}
      {distance == null ? null : (
        <View style={[styles.row, styles.distance]}>
          <Icon name="location" testID={testIds.LiveOrderRestaurantDistanceImage} />
          <Text
            type="mediumBold"
            color="oxbowBlack"
            testID={testIds.LiveOrderRestaurantDistanceLabel}
          >
            {distanceLabel}
          </Text>
          <Text type="medium" color="oxbowBlack" testID={testIds.LiveOrderRestaurantDistanceValue}>
            {distance}
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  restaurant: { gap: spacing.xSmall },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.xSmall },
  name: { flex: 1 },
  directions: { marginRight: 10 },
  // The same gap as in the lines below.
  distance: { gap: 4 },
});
