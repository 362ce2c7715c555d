import { registerRootComponent } from 'expo';
import { LogBox } from 'react-native';

import { AppWrapper } from '#/AppWrapper';
import { deferSharedCode } from '#/core/platform/app/sharedCode';

// Warnings that packages cause and nobody here can act on.
LogBox.ignoreLogs([
  'EventEmitter.removeListener',
  'ViewPropTypes will be removed',
  '`useNativeDriver` was not specified',
]);

deferSharedCode();
registerRootComponent(AppWrapper);
