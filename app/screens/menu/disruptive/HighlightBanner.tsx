import { StyleSheet, View } from 'react-native';

import { Text } from '#/ui-kit/components/texts/Text';
import { colors } from '#/ui-kit/theme/theme';

/** Lies across the top of a disruptive item that isn't sold now. */
export function HighlightBanner({ children, testID }: { children: string; testID: string }) {
  return (
    <View style={styles.banner} testID={testID}>
      <Text type="smallSemi" color="white" textTransform="uppercase" textAlign="center">
        {children}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { width: '100%', paddingVertical: 4, backgroundColor: colors.brown },
});
