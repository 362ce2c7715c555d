import { initTranslations } from '#/core/texts/localizeString';
import { DefaultProviderWrapper } from '#/providers/DefaultProviderWrapper';

import { App } from './App';

initTranslations();

/** The whole app. */
export function AppWrapper() {
  return (
    <DefaultProviderWrapper>
      <App />
    </DefaultProviderWrapper>
  );
}
