import { NavigationContainer } from '@react-navigation/native';

import { navigationRef } from './navigationRef';
import { RootStack } from './RootStack';

/** The app's one navigation container. */
export function Root() {
  return (
    <NavigationContainer ref={navigationRef}>
      <RootStack />
    </NavigationContainer>
  );
}
