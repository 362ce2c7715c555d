import { App } from '#/App';
import { logError } from '#/core/logging/logger';
import { initTranslations } from '#/core/texts/localizeString';
import { DefaultProviderWrapper } from '#/providers/DefaultProviderWrapper';
import { initialiseDataDog } from '#/providers/startUp/initialiseDataDog';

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
