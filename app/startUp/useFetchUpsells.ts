import type { AxiosInstance } from 'axios';
import { useEffect, useEffectEvent, useState } from 'react';

import { useAskAgain } from '#/core/device/useAskAgain';
import { isRecord } from '#/core/records/isRecord';
import type { UpsellRule } from '#/menu/upsellRules';

type Options = {
  client: AxiosInstance;
  clientEndpoints: { getUpsells: string };
  isEnabled: boolean;
};

async function fetchUpsells(client: AxiosInstance, path: string): Promise<UpsellRule[]> {
  if (!path) throw new Error('API endpoint not specified');
  const { data } = await client.get(path);
  if (!Array.isArray(data)) throw new Error('Unexpected response: upsells are not an array');
  return data.filter((rule): rule is UpsellRule => isRecord(rule));
}

/** The upgrade rules, which are loaded whenever `isEnabled` becomes true. */
export function useFetchUpsells({ client, clientEndpoints, isEnabled }: Options) {
  const [upsells, setUpsells] = useState<UpsellRule[]>([]);
  const [error, setError] = useState<unknown>();
  const [hasEnded, setHasEnded] = useState(false);

  async function load() {
    await fetchUpsells(client, clientEndpoints.getUpsells).then((rules) => {
      setUpsells(rules);
      setError(undefined);
    }, setError);
  }
  const loadNow = useEffectEvent(load);
  useEffect(() => {
    if (!isEnabled) return;
    void loadNow().finally(() => setHasEnded(true));
    return () => setHasEnded(false);
  }, [isEnabled]);
  useAskAgain(isEnabled && error !== undefined, load);

  return { upsells, error, isLoading: isEnabled && !hasEnded };
}
