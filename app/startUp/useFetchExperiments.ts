import { useEffect } from 'react';

import { useConfig } from '#/core/config/ConfigProvider';
import { useExperimentsStore } from '#/core/config/features/experimentsStore';
import { S3PayloadError } from '#/core/logging/errorCodes';
import { isError } from '#/core/logging/errorMessage';
import { logError } from '#/core/logging/logger';
import { useS3Fetch } from '#/startUp/useS3Fetch';

/** Fetches the experiment variables; until they arrive, the stored ones are used. */
export function useFetchExperiments() {
  const { experimentVariablesUrl } = useConfig();
  const { setExperimentData } = useExperimentsStore();
  const { data, error } = useS3Fetch(experimentVariablesUrl);

  useEffect(() => {
    if (data) setExperimentData(data);
  }, [data, setExperimentData]);

  useEffect(() => {
    if (!isError(error)) return;
    const failure = new Error('S3 experiments data loading error ', { cause: error });
    logError(failure, S3PayloadError.ExperimentsPayloadFailure);
  }, [error]);
}
