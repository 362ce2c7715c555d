import { StyleSheet, View } from 'react-native';

import { useAnnouncement } from '#/core/device/useAnnouncement';
import { Text } from '#/ui-kit/components/texts/Text';

type Props = {
  errorText?: string;
  /** Keeps an empty line without an error, so that the fields below don't move. */
  renderEmptyErrorText?: boolean;
  /** The field refers to this id as its description. */
  nativeID?: string;
};

/** The error line under a form field. */
export function FormFieldError({ errorText, renderEmptyErrorText = false, nativeID }: Props) {
  useAnnouncement(errorText);
  if (!errorText && !renderEmptyErrorText) return null;
  return (
    <View style={styles.line}>
      <Text type="small" color="error" aria-live="polite" nativeID={nativeID}>
        {errorText || ' '}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ line: { paddingTop: 6 } });
