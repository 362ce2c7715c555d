import { store } from '#/core/globalStore/store';
import { userSlice } from '#/core/member/userSlice';
import type { AttributionParams } from '#/core/platform/sdks/attributionSdk';
import { ScreenNames } from '#/core/ScreenNames';
import {
  APP_DEEP_LINK_PREFIX,
  getDeepLinkPath,
  REWARD_SHARE_BRANCH_FEATURE,
} from '#/navigation/deepLinks/deepLinkPaths';
import { forwardDeliveryLink, isDeliveryDeepLink } from '#/navigation/deepLinks/deliveryLinks';
import { getStateOfLink } from '#/navigation/deepLinks/getLinkedState';
import { getQuery, getQueryTexts } from '#/navigation/deepLinks/linkQuery';
import { handleProductDeepLink, isProductLink } from '#/navigation/deepLinks/productLinks';

const messageCentreMessagePathMatch = /\w:\/\/more\/message_centre\/\w/;
const messageCentrePathMatch = /\w:\/\/more\/message_centre/;
const offersPathMatch = /\w:\/\/offers/;
const orderOnlinePathMatch = /^(\w+:\/\/)?[^/]+\/order-online\/choose-your-food/;
const categoryPathMatch = /menu\/category\/\d/;

/** Whether a member with a confirmed e-mail address is signed in. */
export const isLoggedIn = () => Boolean(userSlice.getUser(store.getState())?.checkEmail);

/** Whether a guest signs in before the link opens. */
export const isForMembers = (link: string) =>
  offersPathMatch.test(link) || messageCentrePathMatch.test(link);

/** Turns a link from outside into the app's own link to open; null when it leads nowhere. */
export function handleDeepLink(
  link: string | null | undefined,
  params?: AttributionParams | null,
): string | null {
  const sharedReward = handleBranchParams(params);
  if (sharedReward) return sharedReward;
  if (!link) return null;

  if (isForMembers(link) && getStateOfLink(link) && !isLoggedIn()) return leadThroughSignIn(link);
  if (isProductLink(link)) return handleProductDeepLink(link);
  if (messageCentreMessagePathMatch.test(link)) return link;
  if (messageCentrePathMatch.test(link)) return `${APP_DEEP_LINK_PREFIX}more/message_centre`;
  if (orderOnlinePathMatch.test(link)) return handleOrderOnlineDeepLink(link);
  if (categoryPathMatch.test(link)) return handleCategoryDeepLink(link);
  return link;
}

/** The home screen asks the customer to sign in and follows the link after that. */
const leadThroughSignIn = (link: string) =>
  `${APP_DEEP_LINK_PREFIX}home?triggerLogIn=true&forwardLink=${encodeURIComponent(link)}`;

/** The link that the attribution parameters alone stand for; null when there is none. */
export const handleBranchParams = (params?: AttributionParams | null) =>
  params?.['~feature'] === REWARD_SHARE_BRANCH_FEATURE ? handleRewardShareLink(params) : null;

/** Leads to a reward that another member has shared. */
function handleRewardShareLink(params: AttributionParams): string | null {
  const { promotionCode, productName, $og_image_url: image } = params;
  if (!promotionCode || !productName || !image) return null;

  const query = Object.entries({
    promotionCode,
    // The reward's screen decodes the picture's address a second time.
    image: encodeURIComponent(String(image)),
    productName,
  }).map(([key, value]) => `${key}=${encodeURIComponent(String(value))}`);
  // The third slash keeps the link from asking for a sign-in: guests may see a shared reward, too.
  const path = getDeepLinkPath(ScreenNames.rewardShareReceived);
  return `${APP_DEEP_LINK_PREFIX}/${path}?${query.join('&')}`;
}

/** Turns the website's link to a restaurant's menu into the app's own. */
export function handleOrderOnlineDeepLink(link: string): string | null {
  const texts = getQueryTexts(getQuery(link));
  const modeType = texts.get('modeType');
  const refid = texts.get('refid');
  if (!modeType || !refid) return null;
  const query = `modeType=${encodeURIComponent(modeType)}&refid=${encodeURIComponent(refid)}`;
  return `${APP_DEEP_LINK_PREFIX}menu?${query}`;
}

export const handleCategoryDeepLink = (link: string) =>
  isDeliveryDeepLink(link) ? forwardDeliveryLink(link) : link;
