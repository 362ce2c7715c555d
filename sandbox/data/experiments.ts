export type ExperimentVariables = Record<string, Record<string, unknown[]>>;

export type Experiments = Record<'GB' | 'IE', { variables: ExperimentVariables }>;

export function createExperiments(): Experiments {
  return { GB: { variables: {} }, IE: { variables: {} } };
}
