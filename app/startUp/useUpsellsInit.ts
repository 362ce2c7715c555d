import { useEffect } from 'react';

import { useConfig } from '#/core/config/ConfigProvider';
import { EnvUtils } from '#/core/config/EnvUtils';
import { MenuError } from '#/core/logging/errorCodes';
import { isError } from '#/core/logging/errorMessage';
import { logError } from '#/core/logging/logger';
import { RestClient } from '#/core/rest/RestClient';
import { useUpsellsStore } from '#/menu/upsellRules';
import { useFetchUpsells } from '#/startUp/useFetchUpsells';

/** Loads the upgrade rules and stores them for the menu. */
export function useUpsellsInit() {
  const { isUpsellsEnabled: isEnabled } = useConfig();
  const getUpsells = EnvUtils.getEnvParam('apiEndpoints.upsells') ?? '';
  const { setUpsells } = useUpsellsStore();
  const { upsells, error } = useFetchUpsells({
    client: RestClient.httpInstance,
    clientEndpoints: { getUpsells },
    isEnabled,
  });

  useEffect(() => {
    if (isEnabled && getUpsells) setUpsells(upsells);
  }, [isEnabled, getUpsells, upsells, setUpsells]);

  useEffect(() => {
    if (isError(error)) logError(error, MenuError.UpsellsLoadRequestFail);
  }, [error]);
}
