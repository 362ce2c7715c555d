import { recordSdkCall } from '#/core/platform/sdks/sdkCalls';

type Rating = { rating?: number };

/** What the SDK tells of a form or campaign that the customer closed. */
export type ClosedFeedback = {
  isRedirectToAppStoreEnabled?: boolean;
  /** Of a campaign. */
  result?: Rating;
  /** Of a form. */
  results?: Rating[];
};

type FeedbackListeners = {
  formLoaded: () => void;
  formFailed: (failure: { error?: string }) => void;
  formClosed: (feedback: ClosedFeedback) => void;
  campaignClosed: (feedback: ClosedFeedback) => void;
};

let listeners: FeedbackListeners | undefined;

/**
 * The feedback SDK. A stand-in that remembers what it was told and has no forms to show; the real
 * one plugs in here.
 */
export const feedbackSdk = {
  start(_appKey: string) {
    recordSdkCall('feedback', 'start');
  },

  /** Android's SDK takes a moment to start; calls back with whether it has. */
  onInitialised(listener: (isInitialised: boolean) => void) {
    listener(true);
  },

  /** Calls the listeners for every form, for as long as the app runs. */
  listen(to: FeedbackListeners) {
    listeners = to;
  },

  /** Lets Android's back button close a form. */
  backPressed() {
    recordSdkCall('feedback', 'backPressed');
  },

  sendEvent(name: string) {
    recordSdkCall('feedback', 'sendEvent', name);
  },

  setCustomVariables(variables: Record<string, string>) {
    recordSdkCall('feedback', 'setCustomVariables', variables);
  },

  loadForm(id: string) {
    recordSdkCall('feedback', 'loadForm', id);
    listeners?.formFailed({ error: 'This build has no feedback SDK' });
  },
};
