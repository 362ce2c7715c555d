/** Accepts development messages and does nothing with them. */
export const debugLogger = {
  log(_message: string, _error?: unknown) {},
  error(_message: string) {},
  warn(_message: string) {},
};
