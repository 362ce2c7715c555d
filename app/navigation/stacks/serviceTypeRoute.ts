import { localizeString } from '#/core/texts/localizeString';
import { lazyScreen } from '#/navigation/lazyScreen';

/** The choice of a service type. Several tabs have this route, so that it opens within them. */
export const serviceTypeRoute = {
  screen: lazyScreen(
    async () =>
      (await import('#/screens/serviceType/ServiceTypeSelectScreen')).ServiceTypeSelectScreen,
  ),
  options: () => ({ title: localizeString('serviceTypeSelect.header') }),
};
