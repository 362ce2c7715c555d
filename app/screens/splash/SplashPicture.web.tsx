import { images } from '#/core/assets/images';
import { pictureUri } from '#/core/platform/views/pictures';

/** There with the first drawing, as the page has shown the same picture until then. */
export function SplashPicture() {
  return (
    <img
      alt=""
      decoding="sync"
      src={pictureUri(images.splashScreen)}
      style={{ flex: 1, width: '100%', minHeight: 0, marginTop: -60, objectFit: 'cover' }}
    />
  );
}
