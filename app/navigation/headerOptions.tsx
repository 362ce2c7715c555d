import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

import { HeaderTitle } from '#/navigation/HeaderTitle';
import { NavBackButton } from '#/navigation/NavBackButton';

/** How the header of every stack looks; name the screen by its `title`. */
export const defaultHeaderOptions: NativeStackNavigationOptions = {
  headerLeft: (props) => <NavBackButton {...props} />,
  // Drawn, since a phone's own header knows no upper case.
  headerTitle: HeaderTitle,
  headerTitleAlign: 'center',
};
