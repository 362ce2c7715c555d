import { registerRootComponent } from 'expo';

import { CustomThemeProvider } from '../theme/ThemeProvider';
import { Gallery } from './Gallery';

// The page's "?buttons" shows the buttons alone.
const filter = decodeURIComponent(globalThis.location?.search.slice(1) ?? '');

registerRootComponent(function GalleryPage() {
  return (
    <CustomThemeProvider>
      <Gallery filter={filter} />
    </CustomThemeProvider>
  );
});
