/** The kinds of the app's global alert. */
export const ALERT_TYPE = {
  ERROR: 'error',
  ERROR_V2: 'error_v2',
  ERROR_V3: 'error_v3',
  PROCESSING: 'processing',
  SUCCESS: 'success',
  WARNING: 'warning',
  WARNING_V2: 'warning_v2',
  NO_NETWORK: 'network',
  EMAIL_SENT: 'email_sent',
  FORM_DIRTY: 'form_dirty',
  ACTIVATE_EMAIL: 'activate_email',
  HOMESCREEN_STARTUP: 'homescreen_startup',
} as const;

export type AlertType = (typeof ALERT_TYPE)[keyof typeof ALERT_TYPE];
