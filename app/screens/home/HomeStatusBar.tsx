import { useIsFocused } from '@react-navigation/native';
import { StatusBar } from 'react-native';

import { colors } from '#/ui-kit/theme/theme';

/** Light signs on the home screen's dark top, only while that is seen: tabs stay there unseen. */
export function HomeStatusBar() {
  const isFocused = useIsFocused();
  return isFocused ? <StatusBar barStyle="light-content" backgroundColor={colors.primary} /> : null;
}
