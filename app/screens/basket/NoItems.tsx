import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { Button } from '#/ui-kit/components/buttons/Button';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

type Props = { onBackPress: () => void };

/** Stands where the lines of the basket would. */
export function NoItems({ onBackPress }: Props) {
  return (
    <View style={styles.content}>
      <Text type="subtitle">{localizeString('basket.noItemsInBasket')}</Text>
      <Button
        type="secondary"
        text={localizeString('basket.backToMenu')}
        onPress={onBackPress}
        testID="Basket:NoItemsBackButton"
      />
    </View>
  );
}

const styles = StyleSheet.create({ content: { gap: spacing.medium } });
