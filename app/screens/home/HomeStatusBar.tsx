import { useIsFocused } from '@react-navigation/native';
import { StatusBar } from 'react-native';

import { colors } from '#/ui-kit/theme/theme';

/** Light status bar icons for the dark home screen; only in front, as hidden tabs stay mounted. */
export function HomeStatusBar() {
  const isFocused = useIsFocused();
  return isFocused ? <StatusBar barStyle="light-content" backgroundColor={colors.primary} /> : null;
}
