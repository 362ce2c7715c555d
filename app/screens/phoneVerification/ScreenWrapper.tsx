import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { FormWrapper } from '#/ui-kit/forms/FormWrapper';
import { spacing } from '#/ui-kit/theme/theme';

type Props = {
  /** The first stands at the top, the last at the bottom. */
  children: ReactNode;
};

/** The frame of a step: a form above, its button below. */
export function ScreenWrapper({ children }: Props) {
  return (
    <FormWrapper containerStyle={styles.screen} scrollViewStyle={styles.column}>
      {children}
    </FormWrapper>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  column: {
    flexGrow: 1,
    justifyContent: 'space-between',
    gap: spacing.medium,
    padding: spacing.medium,
  },
});
