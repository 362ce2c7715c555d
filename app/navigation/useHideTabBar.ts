import { getFocusedRouteNameFromRoute, useNavigation, useRoute } from '@react-navigation/native';
import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { useLayoutEffect } from 'react';

/** Called around a tab's stack: hides the tab bar while one of these routes of it is shown. */
export function useHideTabBar(routeNames: string[]) {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const route = useRoute();

  useLayoutEffect(() => {
    const name = getFocusedRouteNameFromRoute(route);
    const isHidden = name !== undefined && routeNames.includes(name);
    navigation.setOptions({ tabBarStyle: { display: isHidden ? 'none' : 'flex' } });
  }, [navigation, route, routeNames]);
}
