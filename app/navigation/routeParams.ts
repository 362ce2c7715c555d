import type { RouteProp } from '@react-navigation/native';

import type { ScreenName } from '#/core/ScreenNames';

/** The screen to open inside a route that holds a navigator of its own. */
type NestedScreen =
  { screen: ScreenName; params?: object; initial?: boolean; pop?: boolean } | undefined;

/** The routes that are opened with parameters; all others take none. */
type GivenParams = {
  NavigationStack: NestedScreen;
  Tabs: NestedScreen;
  TabHome: NestedScreen;
  TabOffers: NestedScreen;
  TabOrder: NestedScreen;
  TabRecents: NestedScreen;
  TabMore: NestedScreen;
  create_address_stack: NestedScreen;
  phone_verification_stack: NestedScreen;
  checkout_stack: NestedScreen;
  web: { title?: string; uri?: string; additionalOffset?: number };
};

/** What each route is opened with. */
export type RouteParams = {
  [Name in ScreenName]: Name extends keyof GivenParams ? GivenParams[Name] : undefined;
};

/** What the screen of a route is given. */
export type ScreenProps<Name extends ScreenName> = { route: RouteProp<RouteParams, Name> };

declare global {
  namespace ReactNavigation {
    // eslint-disable-next-line @typescript-eslint/no-empty-object-type -- only an interface can be extended
    interface RootParamList extends RouteParams {}
  }
}
