import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Shows a picture in grey; on iOS it stays coloured. */
export function GreyScale({ children }: { children: ReactNode }) {
  return <View style={styles.grey}>{children}</View>;
}

const styles = StyleSheet.create({ grey: { filter: 'grayscale(1)' } });
