import { recordSdkCall } from '#/core/platform/sdks/sdkCalls';

type Rating = { rating?: number };

/** What the SDK reports about a form or campaign that the customer has closed. */
export type ClosedFeedback = {
  isRedirectToAppStoreEnabled?: boolean;
  /** Set for a campaign. */
  result?: Rating;
  /** Set for a form. */
  results?: Rating[];
};

type FeedbackListeners = {
  formLoaded: () => void;
  formFailed: (failure: { error?: string }) => void;
  formClosed: (feedback: ClosedFeedback) => void;
  campaignClosed: (feedback: ClosedFeedback) => void;
};

let listeners: FeedbackListeners | undefined;

/** The feedback SDK. This is a stand-in without forms; the real one plugs in here. */
export const feedbackSdk = {
  start(_appKey: string) {
    recordSdkCall('feedback', 'start');
  },

  /** Android's SDK takes a moment to start; this calls back with whether it has succeeded. */
  onInitialised(listener: (isInitialised: boolean) => void) {
    listener(true);
  },

  /** Sets the listeners for all forms. */
  listen(to: FeedbackListeners) {
    listeners = to;
  },

  /** Makes Android's back button close an open form. */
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
