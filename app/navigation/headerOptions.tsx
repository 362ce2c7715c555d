import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

import { Text } from '#/ui-kit/components/Text';

import { NavBackButton } from './NavBackButton';

/** How the header of every stack looks; name the screen by its `title`. */
export const defaultHeaderOptions: NativeStackNavigationOptions = {
  headerLeft: (props) => <NavBackButton {...props} />,
  // Drawn, since a phone's own header knows no upper case.
  headerTitle: ({ children }) => (
    <Text type="subtitle" accessibilityRole="header" numberOfLines={1}>
      {children}
    </Text>
  ),
  headerTitleAlign: 'center',
};
