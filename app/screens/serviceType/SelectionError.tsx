import { StyleSheet } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { ErrorLine } from '#/ui-kit/forms/ErrorLine';
import { spacing } from '#/ui-kit/theme/theme';

type Props = { isError: boolean };

export const testIds = { selectionErrorView: 'SelectionError:View' } as const;

/** Asks for the choice that is missing. */
export function SelectionError({ isError }: Props) {
  if (!isError) return null;
  return (
    <ErrorLine style={styles.line} testID={testIds.selectionErrorView}>
      {localizeString('serviceTypeSelect.selectError')}
    </ErrorLine>
  );
}

const styles = StyleSheet.create({ line: { marginBottom: spacing.xSmall } });
