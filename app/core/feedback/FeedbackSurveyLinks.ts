import { toError } from '#/core/logging/errorMessage';
import { logError, logInfo } from '#/core/logging/logger';
import { feedbackSdk } from '#/core/platform/sdks/feedbackSdk';
import { mergeDeep } from '#/core/records/mergeDeep';

type FormData = Record<string, string>;
type FormDetails = { formId: string; formData: FormData };

/** Splits an address into scheme, authority, path, query and fragment, as RFC 3986 defines them. */
const ADDRESS = /^(?:([^:/?#]+):)?(?:\/\/([^/?#]*))?([^?#]*)(?:\?([^#]*))?(?:#(.*))?/;

/** The variables that go along with every form, kept while the app runs. */
const commonVariables = new Map<'userId' | 'orderId', string>();

function setCommonVariable(name: 'userId' | 'orderId', value: string, enabled: boolean) {
  if (!value || !enabled) {
    commonVariables.delete(name);
    return;
  }
  logInfo(`${name} common variable set on GetFeedback`);
  commonVariables.set(name, value);
}

/** The link without query and fragment, which may hold personal details. */
const withoutData = (link: string) => link.split(/[?#]/)[0];

const isGetFeedbackSurveyLink = (link: string) => /\w+:\/\/getfeedback/i.test(link);

function parseFormData(query: string): FormData {
  const pairs = query.split('&').flatMap((pair) => {
    const [, key, value] = /^([^=]+)=(.*)$/s.exec(pair) ?? [];
    return key ? [[key, decodeURIComponent(value)] as const] : [];
  });
  // `mergeDeep` leaves out names such as "__proto__".
  return mergeDeep<FormData>({}, Object.fromEntries(pairs));
}

function extractFormDetailsFromLink(link: string): FormDetails {
  const address = withoutData(link);
  if (!isGetFeedbackSurveyLink(link)) {
    throw new Error(
      `failed to extract form id - the link:${address} is not a match for the getFeedback link format`,
    );
  }
  const [, , , path = '', query = ''] = ADDRESS.exec(link) ?? [];
  if (!path) {
    throw new Error(
      `failed to extract form id - the link:${address} does not contain a form id in the path`,
    );
  }
  const formId = path.split('/')[1];
  if (!formId) {
    throw new Error(
      `failed to extract form id - the matched form id:${path} does not contain a valid form id`,
    );
  }
  return { formId, formData: parseFormData(query) };
}

function displayGetFeedbackForm(formId: string, formData: FormData = {}) {
  logInfo(`Displaying GetFeedback form: ${formId}`);
  feedbackSdk.setCustomVariables({ ...Object.fromEntries(commonVariables), ...formData });
  feedbackSdk.loadForm(formId);
}

function handleGetFeedbackSurveyLink(link: string) {
  const address = withoutData(link);
  logInfo(`Handling GetFeedback link: ${address}`);
  try {
    const { formId, formData } = extractFormDetailsFromLink(link);
    displayGetFeedbackForm(formId, formData);
  } catch (error) {
    logInfo(`failed to handle getFeedback deep link ${address}`);
    logError(toError(error));
  }
}

/** Survey forms, which a screen or a link can open. */
export const FeedbackSurveyLinks = {
  isGetFeedbackSurveyLink,
  /** Throws if the link names no form. */
  extractFormDetailsFromLink,
  displayGetFeedbackForm,
  /** Shows the form that a survey link names; a broken link shows nothing and is logged. */
  handleGetFeedbackSurveyLink,
  /** Adds the member to the forms, or removes the member if `enabled` is false. */
  setUser: (userId: string, enabled = true) => setCommonVariable('userId', userId, enabled),
  /** Adds the order to the forms, or removes it if `enabled` is false. */
  setOrderId: (orderId: string, enabled = true) => setCommonVariable('orderId', orderId, enabled),
  resetCommonVariables: () => commonVariables.clear(),
};
