import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createStaticNavigation } from '@react-navigation/native';
import { registerRootComponent } from 'expo';
import { Text } from 'react-native';

const tabs = createBottomTabNavigator({ screens: { Start: () => <Text>Empty</Text> } });

/** What the stack costs by itself until its first tab shows, to compare the app's figures with. */
registerRootComponent(createStaticNavigation(tabs));
