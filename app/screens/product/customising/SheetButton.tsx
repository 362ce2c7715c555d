import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { ButtonBar } from '#/ui-kit/components/buttons/ButtonBar';

/** Holds the button of a sheet over its content, and clear of the phone's own bar. */
export function SheetButton({ children }: { children: ReactNode }) {
  return (
    <ButtonBar style={styles.bar}>
      <SafeAreaView edges={['bottom']}>{children}</SafeAreaView>
    </ButtonBar>
  );
}

const styles = StyleSheet.create({ bar: { paddingHorizontal: 24 } });
