import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

import { HeaderTitle } from '#/navigation/header/HeaderTitle';
import { NavBackButton } from '#/navigation/header/NavBackButton';

/** For every stack: its header, which a screen names with `title`, and the swipe back. */
export const defaultHeaderOptions: NativeStackNavigationOptions = {
  headerLeft: (props) => <NavBackButton {...props} />,
  // A component, since a phone's own header can't show upper case.
  headerTitle: HeaderTitle,
  headerTitleAlign: 'center',
  // From iOS 26 on the buttons would lie in pills of glass, and an empty place would be one.
  headerLeftBackgroundVisible: false,
  headerRightBackgroundVisible: false,
  // From iOS 26 on a swipe anywhere would go back, also one that moves a map, a slider or a row.
  fullScreenGestureEnabled: false,
};
