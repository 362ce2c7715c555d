import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { Button } from '#/ui-kit/components/buttons/Button';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

type Props = { onChangeRestaurant: () => void; onDelivery: () => void };

/** Says that the restaurant only delivers, and leads to another one or to a delivery. */
export function NothingToCollect({ onChangeRestaurant, onDelivery }: Props) {
  return (
    <View style={styles.section}>
      <Text>{localizeString('serviceTypeSelect.nothingToCollect')}</Text>
      <Button text={localizeString('changeRestaurant.changeButton')} onPress={onChangeRestaurant} />
      <Button
        type="secondary"
        text={localizeString('homeScreen.orderForDelivery')}
        onPress={onDelivery}
      />
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: spacing.medium, paddingTop: spacing.large } });
