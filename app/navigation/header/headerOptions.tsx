import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

import { HeaderTitle } from '#/navigation/header/HeaderTitle';
import { NavBackButton } from '#/navigation/header/NavBackButton';

/** How the header of every stack looks; name the screen by its `title`. */
export const defaultHeaderOptions: NativeStackNavigationOptions = {
  headerLeft: (props) => <NavBackButton {...props} />,
  // Drawn, since a phone's own header knows no upper case.
  headerTitle: HeaderTitle,
  headerTitleAlign: 'center',
};
