/** The feedback service's names for the app's main events. */
export const defaultEventNames = {
  purchase: 'purchase',
  beginCheckout: 'begin_checkout',
  addToCart: 'add_to_cart',
  selectItem: 'select_item',
  signUp: 'sign_up',
} as const;

/** Joins an event, its screen and the pressed element into one name. */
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
