import { findFocusedRoute, getStateFromPath } from '@react-navigation/native';

import { ScreenNames } from '#/core/ScreenNames';
import { APP_DEEP_LINK_PREFIX, config } from '#/navigation/deepLinks/deepLinkPaths';
import { MODE_TYPE, SERVICE_TYPE } from '#/orderState/orderTypes';

/**
 * The parameters that a link may set. Screens also take lists, functions and prices from one
 * another; from a link, those could break the screen or show a wrong price.
 */
const linkParams = [
  ...['posItemId', 'categoryId', 'rewardId', 'offerId', 'cardId', 'type', 'id'],
  ...['modeType', 'serviceType', 'refid', 'posItemIds', 'add'],
  ...['triggerLogIn', 'forwardLink', 'tab', 'highlightPromotionCode'],
  ...['promotionCode', 'image', 'productName'],
];

const oneOf = (words: object) => (text: string) => Object.values(words).includes(text);

/** What parameters may say; a link's other values are left out. */
const checks: Partial<Record<string, (text: string) => boolean>> = {
  type: oneOf(['category', 'product']),
  modeType: oneOf(MODE_TYPE),
  serviceType: oneOf(SERVICE_TYPE),
  refid: (text) => /^[\w-]+$/.test(text),
  posItemIds: (text) => /\d/.test(text),
  triggerLogIn: (text) => text === 'true',
  // Without a page, a customer who has signed in would be left at the form.
  forwardLink: (text) => getLinkedState(text.replace(APP_DEEP_LINK_PREFIX, '')) !== undefined,
};

/** The navigation state that a link's path stands for; undefined for a path that leads nowhere. */
export function getLinkedState(path: string) {
  const state = getStateFromPath(path, config);
  const route = state && findFocusedRoute(state);
  // The bare prefix only brings the app to the front, as banks do after their question.
  if (route?.name === ScreenNames.tabs) return undefined;
  if (!route?.params) return state;

  const given = new Map<string, unknown>(Object.entries(route.params));
  const params = Object.fromEntries(
    linkParams.flatMap((name) => {
      // A parameter that the query repeats comes as a list.
      const value = [given.get(name)].flat().at(-1);
      const isKnown = typeof value === 'string' && (checks[name]?.(value) ?? true);
      return isKnown ? [[name, value]] : [];
    }),
  );
  Object.assign(route, { params });
  return state;
}

/** The same for a whole link; undefined, too, for one that isn't the app's own. */
export const getStateOfLink = (link: string) =>
  link.startsWith(APP_DEEP_LINK_PREFIX)
    ? getLinkedState(link.slice(APP_DEEP_LINK_PREFIX.length))
    : undefined;
