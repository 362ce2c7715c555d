import type { ReactNode } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { ScreenArea } from '#/ui-kit/components/layout/ScreenArea';
import { KeyboardAvoidingViewComponent } from '#/ui-kit/forms/KeyboardAvoidingViewComponent';
import { colors, spacing } from '#/ui-kit/theme/theme';

type Props = {
  /** The first stands at the top, the last at the bottom. */
  children: ReactNode;
};

/** The frame of a step: a form above, its button below. */
export function ScreenWrapper({ children }: Props) {
  return (
    <ScreenArea style={styles.screen}>
      <Pressable
        accessible={false}
        tabIndex={-1}
        onPress={() => Keyboard.dismiss()}
        style={styles.screen}
      >
        <KeyboardAvoidingViewComponent style={styles.screen}>
          <View style={styles.column}>{children}</View>
        </KeyboardAvoidingViewComponent>
      </Pressable>
    </ScreenArea>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white, cursor: 'auto' },
  column: { flex: 1, justifyContent: 'space-between', padding: spacing.medium },
});
