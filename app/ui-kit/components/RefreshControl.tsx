import { RefreshControl as NativeRefreshControl, type RefreshControlProps } from 'react-native';

import { colors } from '#/ui-kit/theme/theme';

/** A list's `refreshControl`: pulling the list down loads it again. */
export function RefreshControl(props: RefreshControlProps) {
  return <NativeRefreshControl colors={[colors.primary]} tintColor={colors.primary} {...props} />;
}
