import { App } from '#/App';
import { logError } from '#/core/logging/logger';
import { initTranslations } from '#/core/texts/localizeString';
import { DefaultProviderWrapper } from '#/providers/DefaultProviderWrapper';
import { initialiseDataDog } from '#/startUp/initialiseDataDog';

/*
 * The order of the start:
 * 1. The stored texts are taken up, and monitoring begins.
 * 2. `DefaultProviderWrapper` mounts the providers. `ConfigProvider` fetches settings and features;
 *    the stored ones serve until it has them.
 * 3. `App` draws nothing until the global store is restored and `useAppInit` has signed in the member
 *    of an automated test.
 * 4. `ApplicationInner` registers the device and loads experiments and upsells. Nothing waits for them.
 * 5. `NavigationStack` shows the splash while `useStartUp` loads the active restaurant anew and the
 *    code of the first screens arrives.
 * 6. Onboarding or the tabs show, and the code of all other screens follows.
 */
initTranslations();
initialiseDataDog().catch(logError);

/** The whole app. */
export function AppWrapper() {
  return (
    <DefaultProviderWrapper>
      <App />
    </DefaultProviderWrapper>
  );
}
