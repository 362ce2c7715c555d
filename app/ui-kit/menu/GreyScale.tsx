import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Draws a picture without its colours, save on iOS, which keeps them. */
export function GreyScale({ children }: { children: ReactNode }) {
  return <View style={styles.grey}>{children}</View>;
}

const styles = StyleSheet.create({ grey: { filter: 'grayscale(1)' } });
