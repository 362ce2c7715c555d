/** Takes development messages and keeps quiet. */
export const debugLogger = {
  log(_message: string, _error?: unknown) {},
  error(_message: string) {},
  warn(_message: string) {},
};
