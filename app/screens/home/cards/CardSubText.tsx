import { StyleSheet, View } from 'react-native';

import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Text } from '#/ui-kit/components/texts/Text';
import type { AnyColorName } from '#/ui-kit/theme/theme';

type Props = {
  text: string;
  textColor?: AnyColorName;
  icon?: string;
  iconColor?: AnyColorName;
};

/** The last line of a card, with an icon where marketing chose one. */
export function CardSubText({ text, textColor = 'primary', icon, iconColor = 'primary' }: Props) {
  return (
    <View style={styles.row}>
      {icon ? <Icon name={icon} size={15} colorName={iconColor} /> : null}
      <Text type="small" color={textColor} style={styles.text}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4, marginTop: 2 },
  text: { flexShrink: 1 },
});
