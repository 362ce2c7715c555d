import { registerRootComponent } from 'expo';

import { AppWrapper } from '#/AppWrapper';

registerRootComponent(AppWrapper);
