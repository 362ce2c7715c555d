import { findFocusedRoute, getStateFromPath } from '@react-navigation/native';

import { config } from '#/navigation/deepLinks/deepLinkPaths';
import { MODE_TYPE, SERVICE_TYPE } from '#/orderState/orderTypes';

/**
 * What a link may tell the screen that it opens. Screens take more than that from each other: lists,
 * functions, prices. A link that brought those would break the screen, or lie to it.
 */
const linkParams = [
  ...['posItemId', 'categoryId', 'rewardId', 'offerId', 'cardId', 'type', 'id'],
  ...['modeType', 'serviceType', 'refid', 'posItemIds', 'add'],
  ...['triggerLogIn', 'forwardLink', 'tab', 'highlightPromotionCode'],
  ...['promotionCode', 'image', 'productName'],
];

const oneOf = (words: object) => (text: string) => Object.values(words).includes(text);

/** Those of which screens know only some values; others are left out. */
const checks: Partial<Record<string, (text: string) => boolean>> = {
  type: oneOf(['category', 'product']),
  modeType: oneOf(MODE_TYPE),
  serviceType: oneOf(SERVICE_TYPE),
  refid: (text) => /^[\w-]+$/.test(text),
  triggerLogIn: (text) => text === 'true',
};

/** The navigation state that a link's path stands for; nothing for one that leads nowhere. */
export function getLinkedState(path: string) {
  const state = getStateFromPath(path, config);
  const route = state && findFocusedRoute(state);
  if (!route?.params) return state;

  const given = new Map<string, unknown>(Object.entries(route.params));
  const params = Object.fromEntries(
    linkParams.flatMap((name) => {
      // A name that the query repeats comes as a list.
      const value = [given.get(name)].flat().at(-1);
      const isKnown = typeof value === 'string' && (checks[name]?.(value) ?? true);
      return isKnown ? [[name, value]] : [];
    }),
  );
  Object.assign(route, { params });
  return state;
}
