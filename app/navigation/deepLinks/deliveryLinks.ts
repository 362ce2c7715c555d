import { APP_DEEP_LINK_PREFIX } from '#/navigation/deepLinks/deepLinkPaths';
import { getQuery, parseQueryString } from '#/navigation/deepLinks/linkQuery';
import { isDelivery } from '#/orderState/orderTypes';

const deliveryPattern = /menu\/(category|product)\/(\d+)/;

type DeliveryParams = { type: 'category' | 'product'; id: string };

/** The category or product that a link names; null when it names none. */
export function getDeliveryParamsFromDeepLink(link: string): DeliveryParams | null {
  const [, type, id] = deliveryPattern.exec(link) ?? [];
  return id ? { type: type === 'category' ? type : 'product', id } : null;
}

export const isDeliveryProductDeepLink = (link: string) => deliveryPattern.test(link);

/** Whether the link asks for a delivery from whichever restaurant delivers to the customer. */
export function isDeliveryDeepLink(link: string): boolean {
  const { modeType, refid } = parseQueryString(getQuery(link));
  return isDelivery(String(modeType)) && refid === undefined;
}

/** A link by way of the home screen, which knows whether there is a delivery address. */
export const handleDeliveryProductDeepLink = (type: DeliveryParams['type'], id: string) =>
  `${APP_DEEP_LINK_PREFIX}home?forwardLink=/delivery/menu/${type}/${id}`;

export function forwardDeliveryLink(link: string): string | null {
  const params = getDeliveryParamsFromDeepLink(link);
  return params && handleDeliveryProductDeepLink(params.type, params.id);
}
