import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

import { HeaderTitle } from '#/navigation/header/HeaderTitle';
import { NavBackButton } from '#/navigation/header/NavBackButton';

/** The header of every stack; a screen names itself with `title`. */
export const defaultHeaderOptions: NativeStackNavigationOptions = {
  headerLeft: (props) => <NavBackButton {...props} />,
  // A component, since a phone's own header can't show upper case.
  headerTitle: HeaderTitle,
  headerTitleAlign: 'center',
};
