import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ButtonBar } from '#/ui-kit/components/buttons/ButtonBar';
import { spacing } from '#/ui-kit/theme/theme';

/** Holds the button of a sheet over its content, and clear of the phone's own bar. */
export function SheetButton({ children }: { children: ReactNode }) {
  // A `SafeAreaView` would measure itself while the sheet is still below the screen's edge.
  const { bottom } = useSafeAreaInsets();
  return (
    <ButtonBar style={styles.bar}>
      <View style={{ paddingBottom: bottom }}>{children}</View>
    </ButtonBar>
  );
}

const styles = StyleSheet.create({ bar: { paddingHorizontal: spacing.large } });
