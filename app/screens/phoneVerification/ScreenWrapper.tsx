import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ScreenArea } from '#/ui-kit/components/layout/ScreenArea';
import { KeyboardAvoidingViewComponent } from '#/ui-kit/forms/KeyboardAvoidingViewComponent';
import { KeyboardCloser } from '#/ui-kit/forms/KeyboardCloser';
import { colors, spacing } from '#/ui-kit/theme/theme';

type Props = {
  /** The first stands at the top, the last at the bottom. */
  children: ReactNode;
};

/** The frame of a step: a form above, its button below. */
export function ScreenWrapper({ children }: Props) {
  return (
    <ScreenArea style={styles.screen}>
      <KeyboardCloser style={styles.screen}>
        <KeyboardAvoidingViewComponent style={styles.screen}>
          <View style={styles.column}>{children}</View>
        </KeyboardAvoidingViewComponent>
      </KeyboardCloser>
    </ScreenArea>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  column: { flex: 1, justifyContent: 'space-between', padding: spacing.medium },
});
