import { useAppConfigurationStore } from '#/core/config/appConfigurationStore';
import { EnvUtils } from '#/core/config/EnvUtils';
import { getParamFromObject } from '#/core/utils/getParamFromObject';
import { isRecord } from '#/core/utils/isRecord';
import { defaultVariables, useExperimentsStore } from '#/providers/experimentsStore';
import type { ExperimentVariables } from '#/providers/experimentsStore';

/** Whether a variable has the lists that its default has. */
function isLike<Variable extends object>(value: unknown, model: Variable): value is Variable {
  return isRecord(value) && Object.keys(model).every((list) => Array.isArray(value[list]));
}

/** An experiment variable of the customer's market; its default where the document lacks it. */
export function useExperiment<Name extends keyof ExperimentVariables>(
  name: Name,
): ExperimentVariables[Name] {
  const { experimentData } = useExperimentsStore();
  // Asked for through the store, so that the caller is drawn anew when the country changes.
  const countryCode = useAppConfigurationStore(() => EnvUtils.getEnvParam('countryCode'));

  const variable = getParamFromObject(experimentData, `${countryCode ?? 'GB'}.variables.${name}`);
  return isLike(variable, defaultVariables[name]) ? variable : defaultVariables[name];
}
