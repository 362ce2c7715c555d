import { images } from '#/core/assets/images';
import { restartApp } from '#/core/platform/app/restartApp';
import { localizeString } from '#/core/texts/localizeString';
import { FullScreenNotice } from '#/notices/FullScreenNotice';

/** Stands in place of the app once it can't be drawn; only a restart leads on. */
export function ErrorView() {
  return (
    <FullScreenNotice
      picture={images.errorBoy}
      title={localizeString('global.noProductTitle')}
      message={localizeString('global.generalError')}
      buttonText="Restart your app"
      onPress={restartApp}
    />
  );
}
