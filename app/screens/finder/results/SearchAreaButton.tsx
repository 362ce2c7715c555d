import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { Button } from '#/ui-kit/components/buttons/Button';

type Props = { isLoading: boolean; onPress: () => void };

/** Searches anew where the map has been moved to. */
export function SearchAreaButton({ isLoading, onPress }: Props) {
  return (
    <View style={styles.row} pointerEvents="box-none">
      <Button
        type="map"
        size="small"
        text={localizeString(
          isLoading ? 'findARestaurant.loading' : 'findARestaurant.searchAreaButton',
        )}
        disabled={isLoading}
        onPress={onPress}
        containerStyle={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { position: 'absolute', zIndex: 1, top: 20, left: 0, right: 0, alignItems: 'center' },
  button: { minWidth: 140, boxShadow: '0px 2px 4px rgba(32,33,36,0.24)' },
});
