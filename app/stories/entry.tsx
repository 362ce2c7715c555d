import { registerRootComponent } from 'expo';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { store } from '#/core/globalStore/store';
import { restaurantsSlice } from '#/orderState/oneMenu/restaurantsSlice';
import { Gallery } from '#/stories/Gallery';
import { CustomThemeProvider } from '#/ui-kit/theme/ThemeProvider';

import { createRestaurants } from '../../sandbox/data/restaurants';

// The page's "?buttons" shows the buttons alone.
const filter = decodeURIComponent(globalThis.location?.search.slice(1) ?? '');

// Some pieces tell the hours of the restaurant that the customer has chosen.
store.dispatch(restaurantsSlice.setActiveRestaurant(createRestaurants()[0]));

registerRootComponent(function GalleryPage() {
  return (
    <SafeAreaProvider>
      <CustomThemeProvider>
        <Gallery filter={filter} />
      </CustomThemeProvider>
    </SafeAreaProvider>
  );
});
