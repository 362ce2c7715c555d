import { useAppConfigurationStore } from '#/core/config/appConfigurationStore';
import { EnvUtils } from '#/core/config/EnvUtils';
import { defaultVariables, useExperimentsStore } from '#/core/config/features/experimentsStore';
import type { ExperimentVariables } from '#/core/config/features/experimentsStore';
import { getParamFromObject } from '#/core/records/getParamFromObject';
import { isRecord } from '#/core/records/isRecord';

/** Whether a variable has all lists that its default has. */
function isLike<Variable extends object>(value: unknown, model: Variable): value is Variable {
  return isRecord(value) && Object.keys(model).every((list) => Array.isArray(value[list]));
}

/** An experiment variable of the customer's market; its default if the document lacks it. */
export function useExperiment<Name extends keyof ExperimentVariables>(
  name: Name,
): ExperimentVariables[Name] {
  const { experimentData } = useExperimentsStore();
  // Read through the store, so that a change of country draws the caller anew.
  const countryCode = useAppConfigurationStore(() => EnvUtils.getEnvParam('countryCode'));

  const variable = getParamFromObject(experimentData, `${countryCode ?? 'GB'}.variables.${name}`);
  return isLike(variable, defaultVariables[name]) ? variable : defaultVariables[name];
}
