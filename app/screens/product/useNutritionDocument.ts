import { useNavigation } from '@react-navigation/native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { EnvUtils } from '#/core/config/EnvUtils';
import { MenuError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { useWhenOnline } from '#/notices/useWhenOnline';

/** Opens the document on what is in the chain's food. */
export function useNutritionDocument() {
  const { navigate } = useNavigation();
  const { trackEvent } = useEventTracker();
  const whenOnline = useWhenOnline();

  function openNutritionDocument() {
    trackEvent(events.nutritionAllergensTooltip);
    navigate(ScreenNames.pdfViewer, {
      title: localizeString('ProductScreen.nutritionLabel'),
      uri: EnvUtils.getEnvParamOrThrow('links.nutritionInformation'),
      onError: () =>
        logError(new Error('error loading nutrition'), MenuError.NutritionInfoLoadFail),
    });
  }

  return () => whenOnline(openNutritionDocument);
}
