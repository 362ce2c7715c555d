import { RefreshControl as NativeRefreshControl, type RefreshControlProps } from 'react-native';

import { colors } from '#/ui-kit/theme/theme';

/** Lets a list be pulled down to load it anew; goes into its `refreshControl`. */
export function RefreshControl(props: RefreshControlProps) {
  return <NativeRefreshControl colors={[colors.primary]} tintColor={colors.primary} {...props} />;
}
