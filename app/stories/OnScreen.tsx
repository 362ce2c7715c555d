import { NavigationContainer, NavigationIndependentTree } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';

import { ScreenNames } from '#/core/ScreenNames';
import type { navigationRef } from '#/navigation/navigationRef';
import { colors } from '#/ui-kit/theme/theme';

import { RoutePlaceholder } from '../../jest/RoutePlaceholder';

const Stack = createNativeStackNavigator<Record<string, object | undefined>>();

/** What the pieces of the ordering screens open. */
const routes: ScreenNames[] = [
  ScreenNames.toolTipModal,
  ScreenNames.deleteAddressModal,
  ScreenNames.serviceTypeSelect,
  ScreenNames.findARestaurant,
  ScreenNames.deliveryAddress,
  ScreenNames.signUp,
  ScreenNames.discountSelection,
];

/** Puts a piece on a screen of its own, from which it can open others. */
export function OnScreen({
  children,
  container,
}: PropsWithChildren<{ container?: typeof navigationRef }>) {
  return (
    <NavigationIndependentTree>
      <NavigationContainer ref={container} documentTitle={{ enabled: false }}>
        <Stack.Navigator screenOptions={{ headerShown: false, contentStyle: styles.screen }}>
          <Stack.Screen name="piece">{() => children}</Stack.Screen>
          {routes.map((name) => (
            <Stack.Screen key={name} name={name} component={RoutePlaceholder} />
          ))}
        </Stack.Navigator>
      </NavigationContainer>
    </NavigationIndependentTree>
  );
}

const styles = StyleSheet.create({ screen: { backgroundColor: colors.backgroundColor } });
