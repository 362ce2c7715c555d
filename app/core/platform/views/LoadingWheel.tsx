import { ActivityIndicator } from 'react-native';
import type { ActivityIndicatorProps } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';

/** The system's large wheel, with a name for screen readers. */
export const LoadingWheel = (props: Pick<ActivityIndicatorProps, 'color' | 'style'>) => (
  <ActivityIndicator
    size="large"
    accessibilityLabel={localizeString('global.loading')}
    {...props}
  />
);
