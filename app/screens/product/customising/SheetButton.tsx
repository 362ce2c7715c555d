import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

type Props = { children: ReactNode; style?: StyleProp<ViewStyle> };

/** Holds the button of a sheet over its content, and clear of the phone's own bar. */
export function SheetButton({ children, style }: Props) {
  return (
    <SafeAreaView edges={['bottom']} pointerEvents="box-none" style={[styles.strip, style]}>
      {children}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  strip: { position: 'absolute', left: 24, right: 24, bottom: 10 },
});
