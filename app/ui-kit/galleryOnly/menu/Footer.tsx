import { Platform } from 'react-native';

import { View, type ViewProps } from '#/ui-kit/components/layout/View';
import { breakpoints } from '#/ui-kit/theme/theme';

/** A white bar at the bottom, with its children spread across it. */
export function Footer({ style, ...props }: ViewProps) {
  return (
    <View
      // React Native's types lack the browsers' "fixed".
      position={Platform.OS === 'web' ? ('fixed' as 'absolute') : undefined}
      bottom={Platform.OS === 'web' ? 0 : undefined}
      zIndex={3}
      flexDirection="row"
      alignItems="center"
      justifyContent="space-around"
      width={breakpoints.fullWidth}
      maxWidth="100%"
      height={150}
      backgroundColor="white"
      {...props}
      style={[shadow, style]}
    />
  );
}

const shadow = { boxShadow: '0px 0px 10px rgba(0, 0, 0, 0.1)' };
