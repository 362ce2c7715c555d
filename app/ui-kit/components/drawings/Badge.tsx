import { StyleSheet, View } from 'react-native';

import { Text } from '#/ui-kit/components/texts/Text';
import { colors, spacing } from '#/ui-kit/theme/theme';

type Props = {
  text: string;
  highlight?: boolean;
  testID?: string;
};

/** A short state on a coloured background, such as that of a cancelled order. */
export function Badge({ text, highlight = false, testID }: Props) {
  return (
    <View style={[styles.badge, highlight && styles.highlighted]} testID={testID}>
      <Text type="subtitle" color="white" lineHeight={20} textAlign="center">
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    alignSelf: 'flex-start',
    marginTop: 10,
    marginBottom: 10,
    paddingLeft: spacing.xSmall,
    paddingRight: spacing.xSmall,
    borderWidth: 2,
    borderRadius: 2,
    borderColor: colors.oxbowBlack,
    backgroundColor: colors.oxbowBlack,
  },
  highlighted: { borderColor: colors.secondary, backgroundColor: colors.secondary },
});
