import { ScreenNames } from '#/core/ScreenNames';
import { decodeText } from '#/navigation/deepLinks/linkQuery';

export const APP_DEEP_LINK_PREFIX = 'doduzar://';

/** Marks the links by which a customer shares a reward. */
export const REWARD_SHARE_BRANCH_FEATURE = 'reward-share';

type PathEntry = string | { path?: string; screens?: PathTree };
type PathTree = { [screenName: string]: PathEntry };

/** The screen for each path of a link. A tab's first route lies beneath its other routes. */
export const config = {
  initialRouteName: ScreenNames.rootStack,
  screens: {
    [ScreenNames.rootStack]: {
      path: '',
      screens: {
        [ScreenNames.tabs]: {
          path: '',
          screens: {
            [ScreenNames.tabHome]: {
              screens: {
                [ScreenNames.home]: {
                  path: 'home',
                  stringify: {
                    forwardLink: (link: string) =>
                      decodeText(link).replace(APP_DEEP_LINK_PREFIX, '/'),
                    triggerLogIn: (value: string) => String(value === 'true'),
                  },
                },
              },
            },
            [ScreenNames.tabOffers]: {
              path: 'offers',
              initialRouteName: ScreenNames.rewardsAndOffers,
              screens: {
                [ScreenNames.rewardsAndOffers]: 'loyalty',
                [ScreenNames.yourRewardScreen]: 'loyalty/reward/:rewardId',
                [ScreenNames.yourOfferScreen]: 'loyalty/offer/:offerId',
                [ScreenNames.rewardShareReceived]: 'loyalty/share-received',
              },
            },
            [ScreenNames.tabOrder]: {
              path: 'menu',
              initialRouteName: ScreenNames.menu,
              screens: {
                [ScreenNames.menu]: '',
                [ScreenNames.product]: 'product/:posItemId',
                [ScreenNames.basket]: 'basket',
                [ScreenNames.categorisedMenuProduct]: 'category/:categoryId',
              },
            },
            // Without the empty `screens`, a link's query could choose the screen inside the tab.
            [ScreenNames.tabRecents]: { path: 'recents', screens: {} },
            [ScreenNames.tabMore]: {
              path: 'more',
              initialRouteName: ScreenNames.more,
              screens: {
                [ScreenNames.help]: 'help',
                [ScreenNames.messageCentre]: 'message_centre',
                [ScreenNames.messageScreen]: 'message_centre/:cardId',
              },
            },
          },
        },
      },
    },
    [ScreenNames.deliveryAddress]: 'delivery/menu/:type/:id',
  },
};

function getSegments(entry: PathEntry): string[] {
  // An empty path still counts as a segment, which ends the menu's path with a slash.
  if (typeof entry === 'string') return [entry];
  return entry.path ? [entry.path] : [];
}

function collectSegments(screens: PathTree, parents: string[]): [string, string[]][] {
  return Object.entries(screens).flatMap(([name, entry]) => {
    const segments = [...parents, ...getSegments(entry)];
    const nested = typeof entry === 'string' ? {} : (entry.screens ?? {});
    return [[name, segments], ...collectSegments(nested, segments)];
  });
}

/** The path of a link to each screen, by screen name; empty if a screen has none. */
export function getDeepLinkPaths(
  { screens }: { screens: PathTree } = config,
  withPrefix = false,
): Partial<Record<string, string>> {
  const prefix = withPrefix ? APP_DEEP_LINK_PREFIX : '';
  return Object.fromEntries(
    collectSegments(screens, []).map(([name, segments]) => [
      name,
      segments.length > 0 ? prefix + segments.join('/') : '',
    ]),
  );
}

export const deepLinkPaths = getDeepLinkPaths();

/** The path of a link to a screen, without the prefix. */
export const getDeepLinkPath = (screenName: ScreenNames) => deepLinkPaths[screenName];
