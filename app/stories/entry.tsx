import { registerRootComponent } from 'expo';

import { Gallery } from '#/stories/Gallery';
import { CustomThemeProvider } from '#/ui-kit/theme/ThemeProvider';

// The page's "?buttons" shows the buttons alone.
const filter = decodeURIComponent(globalThis.location?.search.slice(1) ?? '');

registerRootComponent(function GalleryPage() {
  return (
    <CustomThemeProvider>
      <Gallery filter={filter} />
    </CustomThemeProvider>
  );
});
