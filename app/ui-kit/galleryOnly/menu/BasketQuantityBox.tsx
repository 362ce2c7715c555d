import { StyleSheet, View } from 'react-native';

import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Text } from '#/ui-kit/components/texts/Text';
import { fonts } from '#/ui-kit/theme/theme';

type Props = {
  quantity: number;
  width?: number;
  height?: number;
  hideQuantityWhenZero?: boolean;
};

/** A basket icon with the number of products in it. */
export function BasketQuantityBox({
  quantity,
  width = 70,
  height = 63,
  hideQuantityWhenZero = true,
}: Props) {
  const hasItems = quantity > 0;
  return (
    <View style={[styles.box, { width }]}>
      <Icon
        name={hasItems ? 'basketFull' : 'basketEmpty'}
        colorName={hasItems ? 'primary' : 'secondary'}
        width={width}
        height={height}
      />
      <Text
        type="titleLarge"
        fontFamily={fonts.roboto}
        fontWeight={700}
        fontSize={32}
        color={hasItems ? 'white' : 'primary'}
        style={styles.count}
      >
        {hasItems || !hideQuantityWhenZero ? quantity : ''}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center' },
  count: { position: 'absolute', top: 20 },
});
