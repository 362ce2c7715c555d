import type { LinkingOptions, ParamListBase } from '@react-navigation/native';

import { useOrderInceptionStore } from '#/core/analytics/orderInceptionStore';
import { FeedbackSurveyLinks } from '#/core/feedback/FeedbackSurveyLinks';
import { logError } from '#/core/logging/logger';
import { platformName } from '#/core/platform/app/platformName';
import { isRestart } from '#/core/platform/app/restartApp';
import { links } from '#/core/platform/otherApps/links';
import type { AttributionParams } from '#/core/platform/sdks/attributionSdk';
import { marketingSdk } from '#/core/platform/sdks/marketingSdk';
import { withTimeLimit } from '#/core/time/withTimeLimit';
import {
  branchAttributionSubscription,
  getBranchAttributions,
} from '#/navigation/deepLinks/attribution';
import { APP_DEEP_LINK_PREFIX, config } from '#/navigation/deepLinks/deepLinkPaths';
import { getLinkedState, getStateOfLink } from '#/navigation/deepLinks/getLinkedState';
import { handleDeepLink } from '#/navigation/deepLinks/handleDeepLink';
import { queueLink } from '#/navigation/deepLinks/linkQueue';
import { getOnboardingComplete } from '#/navigation/onboardingFlag';
import { hasTab } from '#/navigation/tabs/resetTabs';
import { openLinkOnceAgreed } from '#/ordering/links/openLinkOnceAgreed';

const { isGetFeedbackSurveyLink, handleGetFeedbackSurveyLink } = FeedbackSurveyLinks;

type Listener = (link: string) => void;

const textOf = (value: unknown) => (typeof value === 'string' ? value : '');

/** The link in a set of attribution parameters; empty when there is none. */
export function getDeepLinkFromBranchParams(params: AttributionParams): string {
  const identifier = textOf(params.$canonical_identifier);
  return (
    textOf(params.$deeplink_path) ||
    (identifier && APP_DEEP_LINK_PREFIX + identifier) ||
    textOf(params['+non_branch_link'])
  );
}

/** Whether a link leads to a tab that is switched off. */
function isTabOff(link: string): boolean {
  const tab = getStateOfLink(link)?.routes[0].state?.routes[0].state?.routes[0];
  return tab !== undefined && !hasTab(tab.name);
}

/** Handles links that arrive while the app runs, and passes on the app's own link for each. */
export function getSubscriptionHandlers(listener: Listener) {
  async function open(link: string, params?: AttributionParams) {
    try {
      if (!(await getOnboardingComplete())) return;
      if (isGetFeedbackSurveyLink(link)) handleGetFeedbackSurveyLink(link);
      else {
        const appLink = handleDeepLink(link, params);
        const page = !appLink || isTabOff(appLink) ? `${APP_DEEP_LINK_PREFIX}home` : appLink;
        if (getStateOfLink(page)) openLinkOnceAgreed(page, listener);
      }
    } catch (error) {
      logError(error);
    }
  }

  return {
    async onReceiveURL({ url }: { url: string }) {
      if (!url) return;
      await queueLink(async () => {
        useOrderInceptionStore.getState().setInception('deeplink');
        await open(url);
      });
    },
    async onReceiveParams(params: AttributionParams) {
      const link = getDeepLinkFromBranchParams(params);
      if (params['+clicked_branch_link'] !== true || !link) return;
      await queueLink(() => open(link, params));
    },
  };
}

/** Opens links in the running app. */
export function subscribe(listener: Listener) {
  const { onReceiveURL, onReceiveParams } = getSubscriptionHandlers(listener);
  const removeListener = links.onUrl(onReceiveURL);
  const endSubscription = branchAttributionSubscription(onReceiveParams);
  return () => {
    endSubscription();
    removeListener();
  };
}

const ANSWER_TIME = 1000;

/** Answers null if a source fails or takes too long, as the app waits for this to open. */
async function ask<Answer>(source: () => Promise<Answer>): Promise<Answer | null> {
  try {
    return await withTimeLimit(source(), ANSWER_TIME);
  } catch (error) {
    logError(error);
    return null;
  }
}

async function findLaunchLink() {
  const [params, launchLink, messageLink] = await Promise.all([
    ask(getBranchAttributions),
    ask(links.getInitialURL),
    ask(marketingSdk.launchLink),
  ]);
  const link = (params && getDeepLinkFromBranchParams(params)) || launchLink || messageLink;
  return { link, params };
}

/** The link to open at launch. It never rejects. */
export async function getInitialURL(): Promise<string | null> {
  // The sources still know the launch link, which may have broken the app before a restart.
  if (isRestart || !(await ask(getOnboardingComplete))) return null;

  const { link, params } = await findLaunchLink();
  if (!link) return null;
  if (isGetFeedbackSurveyLink(link)) {
    handleGetFeedbackSurveyLink(link);
    return null;
  }
  try {
    return handleDeepLink(link, params);
  } catch (error) {
    logError(error);
    return null;
  }
}

/** How the navigation container follows links. */
export const navigationLinking = {
  // In a browser `useBrowserLinks` follows the links instead.
  enabled: platformName !== 'web',
  prefixes: [APP_DEEP_LINK_PREFIX],
  config,
  getStateFromPath: getLinkedState,
  subscribe,
  getInitialURL,
} satisfies LinkingOptions<ParamListBase>;
