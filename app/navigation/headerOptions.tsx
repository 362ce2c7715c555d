import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

import { NavBackButton } from '#/navigation/NavBackButton';
import { Text } from '#/ui-kit/components/texts/Text';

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
