import { recordSdkCall } from './sdkCalls';

export type MonitoringConfig = {
  clientToken: string;
  applicationId: string;
  environment: string;
  site: 'EU';
  trackInteractions: boolean;
  trackResources: boolean;
  trackErrors: boolean;
  nativeCrashReports: boolean;
  /** Percent of the sessions that are sent. */
  sessionSampleRate: number;
  verbosity: 'debug' | 'error';
};

export type MonitoringUser = { id?: string };

/** The monitoring SDK. A stand-in that remembers what it was told; the real one plugs in here. */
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

  async startView(name: string) {
    recordSdkCall('monitoring', 'startView', name);
  },
};
