import { useNavigation, useNavigationState } from '@react-navigation/native';
import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { useLayoutEffect } from 'react';

/** Hides the tab bar while one of these routes shows; call it in the layout of a tab's stack. */
export function useHideTabBar(routeNames: string[]) {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const isHidden = useNavigationState(({ routes, index }) =>
    routeNames.includes(routes[index].name),
  );

  useLayoutEffect(() => {
    navigation.setOptions({ tabBarStyle: { display: isHidden ? 'none' : 'flex' } });
  }, [navigation, isHidden]);
}
