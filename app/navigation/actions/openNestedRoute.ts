import { CommonActions } from '@react-navigation/native';
import type { NavigationAction } from '@react-navigation/native';

import { isRecord } from '#/core/records/isRecord';
import { ScreenNames } from '#/core/ScreenNames';
import { navigationRef } from '#/navigation/navigationRef';
import { CreateAddressStack } from '#/navigation/stacks/CreateAddressStack';
import { CreateCheckoutStack } from '#/navigation/stacks/CreateCheckoutStack';
import { CreatePhoneVerificationStack } from '#/navigation/stacks/CreatePhoneVerificationStack';
import { HomeStack } from '#/navigation/stacks/HomeStack';
import { MoreStack } from '#/navigation/stacks/MoreStack';
import { OfferStack } from '#/navigation/stacks/OfferStack';
import { OrderStack } from '#/navigation/stacks/OrderStack';
import { RecentsStack } from '#/navigation/stacks/RecentsStack';

const { rootStack, tabs } = ScreenNames;

const tabStacks = {
  [ScreenNames.tabHome]: HomeStack,
  [ScreenNames.tabOffers]: OfferStack,
  [ScreenNames.tabOrder]: OrderStack,
  [ScreenNames.tabRecents]: RecentsStack,
  [ScreenNames.tabMore]: MoreStack,
};

const flowStacks = {
  [ScreenNames.createAddressStack]: CreateAddressStack,
  [ScreenNames.phoneVerificationStack]: CreatePhoneVerificationStack,
  [ScreenNames.checkoutStack]: CreateCheckoutStack,
};

/** For each route outside the root stack, the route whose navigator has it. */
const holders = new Map<string, string>([
  [tabs, rootStack],
  ...Object.keys(tabStacks).map((tab) => [tab, tabs] as const),
  ...Object.entries({ ...tabStacks, ...flowStacks }).flatMap(([holder, { config }]) =>
    Object.keys(config.screens).map((name) => [name, holder] as const),
  ),
]);

/**
 * Opens a route that the current navigator doesn't know. Screens open every route by its bare name,
 * but a navigator knows only its own routes and those around it. False if the app has no such
 * route.
 */
export function openNestedRoute({ type, payload }: NavigationAction): boolean {
  if (type !== 'NAVIGATE' || !isRecord(payload) || typeof payload.name !== 'string') return false;

  // "pop" goes back to an open route. Without it the whole app would open a second time.
  let target: object = { screen: payload.name, params: payload.params, initial: false, pop: true };
  let holder = holders.get(payload.name);
  if (!holder) return false;
  for (let outer = holders.get(holder); outer; outer = holders.get(holder)) {
    target = { screen: holder, params: target, pop: true };
    holder = outer;
  }
  navigationRef.dispatch(CommonActions.navigate(holder, target, { pop: true }));
  return true;
}
