import { StyleSheet } from 'react-native';

import { useAnnouncement } from '#/core/device/useAnnouncement';
import { ErrorLine } from '#/ui-kit/forms/ErrorLine';
import { spacing } from '#/ui-kit/theme/theme';

type Props = { errorText?: string };

/** Why a form was refused as a whole. */
export function FormError({ errorText }: Props) {
  useAnnouncement(errorText);
  if (!errorText) return null;
  return (
    <ErrorLine icon="newErrorOutline" type="small" style={styles.line}>
      {errorText}
    </ErrorLine>
  );
}

const styles = StyleSheet.create({ line: { marginVertical: spacing.xSmall } });
