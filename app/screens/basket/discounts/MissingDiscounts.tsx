import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { useDiscounts } from '#/discounts/DiscountsProvider';
import { BaseLink } from '#/ui-kit/components/buttons/BaseLink';
import { Text } from '#/ui-kit/components/texts/Text';
import { colors, spacing } from '#/ui-kit/theme/theme';

/** Says that the total lacks discounts, as they couldn't be loaded, and offers to try again. */
export function MissingDiscounts() {
  const { isFetching, refetch } = useDiscounts();
  if (isFetching) return <Text>{localizeString('global.loading')}</Text>;
  return (
    <View role="alert" style={styles.notice}>
      <Text>{localizeString('discountBasket.loadFailed')}</Text>
      <BaseLink
        linkText={localizeString('discountBasket.loadAgain')}
        textColor={colors.error}
        onPress={() => void refetch('GB')}
      />
    </View>
  );
}

const styles = StyleSheet.create({ notice: { gap: spacing.xSmall } });
