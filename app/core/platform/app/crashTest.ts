export const ForceCrashModule = {
  /** Ends the app: outside of any call that could catch it, a failure is fatal to a phone's build. */
  crash(): void {
    setTimeout(() => {
      throw new Error('Crash test');
    }, 0);
  },
};
