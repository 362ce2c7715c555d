/** Everything the sandbox knows; a restart or a reset begins afresh. */
export type World = Record<string, unknown>;

export function createWorld(): World {
  return {};
}
