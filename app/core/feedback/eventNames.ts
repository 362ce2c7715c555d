/** Names under which the feedback service knows the app's main events. */
export const defaultEventNames = {
  purchase: 'purchase',
  beginCheckout: 'begin_checkout',
  addToCart: 'add_to_cart',
  selectItem: 'select_item',
  signUp: 'sign_up',
} as const;

/** One name for an event, the screen that it happened on and what was pressed. */
export function getSingleEventString(
  action: string,
  screenName?: string,
  actionName?: string,
  omitScreen = false,
): string {
  return [
    ...(screenName && !omitScreen ? [screenName] : []),
    action,
    ...(actionName ? [actionName] : []),
  ].join('_');
}
