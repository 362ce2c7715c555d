import { logError, logInfo } from '#/core/logging/logger';
import { platformName } from '#/core/platform/app/platformName';
import { requestStoreReview } from '#/core/platform/otherApps/storeReview';
import type { ClosedFeedback } from '#/core/platform/sdks/feedbackSdk';

export const UsabillaFeedbackType = { Form: 'form', Campaign: 'campaign' } as const;

type FeedbackType = (typeof UsabillaFeedbackType)[keyof typeof UsabillaFeedbackType];

const AVERAGE_RATING = 3;

async function askForReview() {
  let hasAsked = false;
  try {
    await requestStoreReview();
    hasAsked = true;
  } catch (error) {
    logInfo('InAppReview finished with error');
    logError(error);
  }
  logInfo(`InAppReview finished: ${hasAsked}`);
}

/** Asks for a review in the store after a good rating; only on iOS. */
export async function handleDidClose(feedback: ClosedFeedback, type: FeedbackType) {
  logInfo(`Usabilla ${type} closed`);
  if (platformName !== 'ios') return;

  logInfo(`Usabilla ${type} iOS closed: ${JSON.stringify(feedback)}`);
  const isCampaign = type === UsabillaFeedbackType.Campaign;
  // A form that the customer closed without an answer has no results.
  const { rating = 0 } = (isCampaign ? feedback.result : feedback.results?.[0]) ?? {};
  const asks = feedback.isRedirectToAppStoreEnabled === true && rating > AVERAGE_RATING;
  logInfo(`Usabilla ${type} ask for feedback: ${asks}`);
  if (asks) await askForReview();
}
