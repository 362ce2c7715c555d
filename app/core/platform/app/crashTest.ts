export const ForceCrashModule = {
  /** Ends the app. Thrown from a timer, the error can't be caught, which ends a phone's build. */
  crash(): void {
    setTimeout(() => {
      throw new Error('Crash test');
    }, 0);
  },
};
