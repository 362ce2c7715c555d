import { images } from '#/core/assets/images';
import { restartApp } from '#/core/platform/app/restartApp';
import { localizeString } from '#/core/texts/localizeString';
import { FullScreenNotice } from '#/notices/FullScreenNotice';

/** Replaces the app when it can't be drawn; its button restarts the app. */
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
