import { findFocusedRoute, getStateFromPath } from '@react-navigation/native';

import { config } from './deepLinkPaths';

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

/** These two go into the addresses of the chain's services, where a path would lead elsewhere. */
const isUnsafe = ({ modeType = '', refid = '' }: Record<string, string>) =>
  [modeType, refid].some((text) => /^\.{1,2}$|[/\\]/.test(text));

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
      return typeof value === 'string' ? [[name, value]] : [];
    }),
  );
  if (isUnsafe(params)) return undefined;
  Object.assign(route, { params });
  return state;
}
