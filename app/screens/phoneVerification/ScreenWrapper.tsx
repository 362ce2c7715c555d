import type { ReactNode } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { KeyboardAvoidingViewComponent } from '#/ui-kit/forms/KeyboardAvoidingViewComponent';
import { colors } from '#/ui-kit/theme/theme';

type Props = {
  /** The first stands at the top, the last at the bottom. */
  children: ReactNode;
};

/** The frame of a step: a form above, its button below. */
export function ScreenWrapper({ children }: Props) {
  return (
    <SafeAreaView edges={['left', 'right', 'bottom']} style={styles.screen}>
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
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white, cursor: 'auto' },
  column: { flex: 1, justifyContent: 'space-between', padding: 16 },
});
