import { recordSdkCall } from '#/core/platform/sdks/sdkCalls';

type MonitoringConfig = {
  clientToken: string;
  applicationId: string;
  environment: string;
  site: 'EU';
  trackInteractions: boolean;
  trackResources: boolean;
  trackErrors: boolean;
  nativeCrashReports: boolean;
  /** The percentage of sessions to send. */
  sessionSampleRate: number;
  verbosity: 'debug' | 'error';
};

type MonitoringUser = { id?: string };

type NavigationContainer = {
  getCurrentRoute: () => { name: string } | undefined;
  addListener: (event: 'state', listener: () => void) => void;
};

/** The monitoring SDK. This is a stand-in that records its calls; the real one plugs in here. */
export const monitoring = {
  async initialise(config: MonitoringConfig) {
    recordSdkCall('monitoring', 'initialise', config);
  },

  async addError(
    message: string,
    source: 'custom',
    stack: string,
    context: Record<string, unknown>,
  ) {
    recordSdkCall('monitoring', 'addError', message, source, stack, context);
    if (__DEV__ && process.env.NODE_ENV !== 'test') console.warn(message, context);
  },

  async info(message: string) {
    recordSdkCall('monitoring', 'info', message);
  },

  async setUser(user: MonitoringUser) {
    recordSdkCall('monitoring', 'setUser', user);
  },

  async addAttribute(name: string, value: string) {
    recordSdkCall('monitoring', 'addAttribute', name, value);
  },

  /** From now on, reports each route that the customer sees as a view with the same name. */
  trackViews(container: NavigationContainer) {
    const startView = () =>
      recordSdkCall('monitoring', 'startView', container.getCurrentRoute()?.name);
    startView();
    container.addListener('state', startView);
  },
};
