import { StyleSheet, View, type DimensionValue } from 'react-native';

import { Button, type ButtonProps } from '#/ui-kit/components/buttons/Button';

type Props = ButtonProps & { width?: DimensionValue };

/** A button that stays above the bottom of its screen. */
export function FloatingButton({ width = '90%', ...button }: Props) {
  return (
    // The strip beside the button lets presses through to what it floats over.
    <View style={styles.strip} pointerEvents="box-none">
      <View style={{ width }}>
        <Button {...button} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    position: 'absolute',
    bottom: 10,
    left: 0,
    right: 0,
    zIndex: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
