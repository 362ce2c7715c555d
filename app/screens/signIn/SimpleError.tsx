import { StyleSheet } from 'react-native';

import { useAnnouncement } from '#/core/device/useAnnouncement';
import { ErrorLine } from '#/ui-kit/forms/ErrorLine';
import { spacing } from '#/ui-kit/theme/theme';

type Props = { message: string };

/** Why a sign-in was refused. */
export function SimpleError({ message }: Props) {
  useAnnouncement(message);
  return <ErrorLine style={styles.line}>{message}</ErrorLine>;
}

const styles = StyleSheet.create({ line: { marginBottom: spacing.medium } });
