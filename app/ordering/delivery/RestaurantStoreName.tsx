import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { Text } from '#/ui-kit/components/texts/Text';
import { ChangeButton } from '#/ui-kit/restaurants/ChangeButton';
import { spacing } from '#/ui-kit/theme/theme';

type Props = {
  name: string;
  /** Gives the name a button. */
  onRestaurantChange?: () => void;
};

export const testIds = { changeButton: 'RestaurantStoreName:RestaurantChangeButton' } as const;

/** The name of the restaurant that delivers, and the way to another one. */
export function RestaurantStoreName({ name, onRestaurantChange }: Props) {
  return (
    <View style={styles.line}>
      <Text type="title" accessibilityRole="header" style={styles.name}>
        {name}
      </Text>
      {onRestaurantChange ? (
        <ChangeButton
          label={localizeString('deliveryAddress.changeButton')}
          accessibilityLabel={localizeString('CategorisedMenu.changeRestaurant')}
          onPress={onRestaurantChange}
          testID={testIds.changeButton}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.xSmall },
  name: { flex: 1 },
});
