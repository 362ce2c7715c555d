import { StyleSheet, Text, View, type TextProps } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { Spinner } from '#/ui-kit/components/drawings/Spinner';
import { spacing, type ColorName } from '#/ui-kit/theme/theme';

export const testIDs = {
  spinner: 'Spinner:LoadingSpinner',
  text: 'Text:LoadingText',
} as const;

type Props = { loadingText?: string; spinnerColor?: ColorName; textProps?: TextProps };

/** The label of a loading button. */
export function LoadingButtonText({
  loadingText = localizeString('global.loading'),
  spinnerColor = 'ivory',
  textProps,
}: Props) {
  return (
    <View style={styles.row}>
      <Spinner colorName={spinnerColor} size={24} testID={testIDs.spinner} />
      <Text testID={testIDs.text} {...textProps}>
        {loadingText}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xSmall,
  },
});
