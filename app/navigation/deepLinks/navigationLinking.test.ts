/*
 * Sends links through both ways into the app, `getInitialURL` for a launch and the handlers of
 * `getSubscriptionHandlers` while it runs, and checks which of the app's own links comes out.
 * Spies answer for the phone and the SDKs, while the stores for member, menu and basket are shared
 * by all tests and set anew before each. `launch` and `receive` wrap the two ways, so that one
 * table can compare them. Later tests cover sources that fail or hang, links that are held back
 * and links opened from inside the app.
 */
import { renderHook, waitFor } from '@testing-library/react-native';

import { addItemToBasket, resetBasketToDefault } from '#/basket/basketOperations';
import { basketSelectors } from '#/basket/basketSelectors';
import { useOrderInceptionStore } from '#/core/analytics/orderInceptionStore';
import { store } from '#/core/globalStore/store';
import { userSlice } from '#/core/member/userSlice';
import * as restart from '#/core/platform/app/restartApp';
import { links } from '#/core/platform/otherApps/links';
import { analyticsSdk } from '#/core/platform/sdks/analyticsSdk';
import { attributionSdk } from '#/core/platform/sdks/attributionSdk';
import { marketingSdk } from '#/core/platform/sdks/marketingSdk';
import { delay } from '#/core/time/delay';
import type { MenuProduct } from '#/menu/menuTypes';
import { BranchUrlGenerator } from '#/navigation/deepLinks/BranchUrlGenerator';
import { handleBranchParams } from '#/navigation/deepLinks/handleDeepLink';
import { pauseLinks } from '#/navigation/deepLinks/linkQueue';
import { getInitialURL, getSubscriptionHandlers } from '#/navigation/deepLinks/navigationLinking';
import { useAppDeepLinkTo } from '#/navigation/deepLinks/useDeepLinkTo';
import { clearOnboardingComplete, setOnboardingComplete } from '#/navigation/onboardingFlag';
import { useBasketQuestion } from '#/ordering/askToClearBasket';
import { useMenuStore } from '#/orderState/bothMenus/menuStore';
import { useOrderModeAndServiceTypeStore } from '#/orderState/bothMenus/orderModeStore';
import { menuSlice } from '#/orderState/oneMenu/menuSlice';
import { setOrderType } from '#/orderState/oneMenu/orderType';

import { basketLine } from '../../../jest/basketLine';

const HOME = 'doduzar://home';

const product = (posItemId: string, categoryId?: number): MenuProduct => ({
  name: `Product ${posItemId}`,
  type: 'Single',
  objectKey: posItemId,
  posItemId,
  categoryId,
  price: '2.50',
});

/**
 * The active menu and the menus of both order modes live in two stores; all get the same products,
 * so a result can't depend on which one a link is looked up in.
 */
function sell(items: MenuProduct[]) {
  const menu = { items, categories: [], menu: { channel: '', lastModifiedDate: '', menuUrl: '' } };
  store.dispatch(menuSlice.setActiveMenu(menu));
  useMenuStore.setState({ collectRestaurantMenu: menu, deliveryRestaurantMenu: menu });
}

const signIn = (checkEmail: boolean) =>
  store.dispatch(userSlice.setUser({ externaluserid: 'member', checkEmail }));

/** What opens when the link reaches the running app. */
async function receive(link: string, params?: Record<string, unknown>) {
  const opened: string[] = [];
  const { onReceiveURL, onReceiveParams } = getSubscriptionHandlers((url) => opened.push(url));
  await (params ? onReceiveParams(params) : onReceiveURL({ url: link }));
  // A link to another restaurant asks first, as it would cost the basket.
  useBasketQuestion.getState().answer?.(true);
  // The handler doesn't wait for the answer, so what follows it needs another moment before
  // `opened` is read.
  await delay();
  return opened;
}

/** What opens when the link launches the app. */
function launch(link: string | null, params: unknown = null) {
  // A link in the attribution parameters goes before the phone's, so this one counts only while
  // `params` holds none, as by default.
  jest.spyOn(links, 'getInitialURL').mockResolvedValue(link);
  jest.spyOn(analyticsSdk, 'isKitActive').mockResolvedValue(true);
  jest
    .spyOn(analyticsSdk, 'attributionResults')
    .mockResolvedValue({ 80: { linkParameters: params } });
  return getInitialURL();
}

const idsInBasket = () =>
  basketSelectors.getBasketItems(store.getState()).map(({ item }) => item.posItemId);

beforeEach(async () => {
  await setOnboardingComplete();
  setOrderType('ClickAndCollect');
  useOrderModeAndServiceTypeStore.getState().setModeType('ClickAndCollect');
  store.dispatch(userSlice.logout());
  sell([product('1', 7), product('2'), product('3', 7)]);
  resetBasketToDefault();
  const { item, config } = basketLine(99, 5);
  addItemToBasket(item, config);
});
afterEach(() => jest.restoreAllMocks());

/**
 * In the table, `undefined` signs nobody in, while `false` signs in a member whose e-mail address
 * isn't confirmed.
 */
const guest = undefined;
const unverified = false;
const member = true;
const sameLink = true;
const nowhere = null;
const signInFirst = (link: string) =>
  `${HOME}?triggerLogIn=true&forwardLink=${encodeURIComponent(link)}`;

describe('a link that came from outside', () => {
  test.each<[string, boolean | undefined, string | null | true]>([
    ['doduzar://offers/loyalty', guest, signInFirst('doduzar://offers/loyalty')],
    ['doduzar://offers/loyalty', unverified, signInFirst('doduzar://offers/loyalty')],
    ['doduzar://offers/loyalty', member, sameLink],
    ['doduzar:///offers/loyalty/share-received?promotionCode=A', guest, sameLink],
    ['doduzar://more/message_centre/abc', guest, signInFirst('doduzar://more/message_centre/abc')],
    ['doduzar://more/message_centre/abc', member, sameLink],
    ['doduzar://more/message_centre/', member, 'doduzar://more/message_centre'],
    ['doduzar://menu/product/1', guest, sameLink],
    ['doduzar://menu/product/1?utm_source=address', guest, sameLink],
    ['doduzar://menu/product/2', guest, nowhere],
    ['doduzar://menu/product/2?add', guest, nowhere],
    ['doduzar://menu/product/?posItemIds=[1,5]', guest, nowhere],
    ['doduzar://menu/product/?posItemIds=[5]&add', guest, nowhere],
    [
      'doduzar://menu/product/5?modeType=Delivery&add',
      guest,
      `${HOME}?forwardLink=/delivery/menu/product/5`,
    ],
    ['doduzar://menu/category/45', guest, sameLink],
    [
      'doduzar://menu/category/45?modeType=Delivery',
      guest,
      `${HOME}?forwardLink=/delivery/menu/category/45`,
    ],
    [
      'https://vexa.example/order-online/choose-your-food?modeType=Delivery&refid=123456789012345678&x',
      guest,
      'doduzar://menu?modeType=Delivery&refid=123456789012345678',
    ],
    ['https://vexa.example/order-online/choose-your-food?refid=1', guest, nowhere],
  ])('%s, confirmed member: %s', async (link, confirmed, expected) => {
    // Compared with `undefined`, as `false` must still sign a member in.
    if (confirmed !== undefined) signIn(confirmed);
    const out = expected === sameLink ? link : expected;
    // For a link that leads nowhere the two ways differ: the running app goes to its home screen,
    // while a launch gets null.
    expect(await receive(link)).toEqual([out ?? HOME]);
    expect(await launch(link)).toBe(out);
    expect(idsInBasket()).toEqual([99]);
  });
});

// A link that adds products becomes a link to the basket page with their ids in `posItemIds`,
// whether it says `?add`, `/add` or `do=add`. The page does the adding, so the basket must be
// unchanged here.
test.each([
  ['doduzar://menu/product/1?add&x=1', 'doduzar://menu/basket?posItemIds=1&add&x=1'],
  ['doduzar://menu/product/1/add', 'doduzar://menu/basket?posItemIds=1'],
  [
    'doduzar://menu/product/?posItemIds=[1,2,3]&do=add',
    'doduzar://menu/basket?posItemIds=[1,2,3]&do=add',
  ],
  // Its menu isn't there yet.
  ['doduzar://menu/product/9?add&refid=R102', 'doduzar://menu/basket?posItemIds=9&add&refid=R102'],
])('%s leaves the basket to its page, and asks before it opens', async (link, expected) => {
  expect(await launch(link)).toBe(expected);
  expect(idsInBasket()).toEqual([99]);

  const opened = jest.fn();
  await getSubscriptionHandlers(opened).onReceiveURL({ url: link });
  // `onReceiveURL` resolves while the question is still open, so nothing may have been passed on
  // yet.
  expect(opened).not.toHaveBeenCalled();
  useBasketQuestion.getState().answer?.(true);
  await delay();
  expect(opened.mock.calls).toEqual([[expected]]);
});

describe('what the attribution service knows of a link', () => {
  const shared = {
    '~feature': 'reward-share',
    $og_image_url: 'https://vexa.example/a b.png',
    promotionCode: 'A&B',
    productName: 'Wings',
    $canonical_identifier: 'offers/loyalty/share-received',
  };
  // The picture's address is encoded twice, the other values once: the space in `a b.png` becomes
  // `%20` and then `%2520`, while the `&` in `A&B` becomes just `%26`.
  const sharedLink =
    'doduzar:///offers/loyalty/share-received?promotionCode=A%26B' +
    '&image=https%253A%252F%252Fvexa.example%252Fa%2520b.png&productName=Wings';

  test.each<[string, unknown, string]>([
    ['a shared reward wins', shared, sharedLink],
    ['also as JSON text', JSON.stringify(shared), sharedLink],
    [
      'the path wins over the identifier',
      { $deeplink_path: 'doduzar://more', ...shared, '~feature': '' },
      'doduzar://more',
    ],
    ['an identifier is a path', { $canonical_identifier: 'more' }, 'doduzar://more'],
    ['without a link, the phone is asked', {}, 'doduzar://menu'],
    ['text that is no JSON is nothing', 'more', 'doduzar://menu'],
  ])('%s', async (_, params, expected) => {
    expect(await launch('doduzar://menu', params)).toBe(expected);
  });

  test('while the app runs, only a link that was followed opens', async () => {
    // These parameters do hold a link; they are ignored because `+clicked_branch_link` isn't true.
    expect(await receive('', shared)).toEqual([]);
    expect(await receive('', { ...shared, '+clicked_branch_link': true })).toEqual([sharedLink]);
  });

  test('after a restart the launch link is left out, as it may have broken the app', async () => {
    // `getInitialURL` looks at this flag before it asks any source for a link, so even the shared
    // reward stays closed.
    jest.replaceProperty(restart, 'isRestart', true);
    expect(await launch('doduzar://menu', shared)).toBeNull();
    jest.restoreAllMocks();
  });

  // Each source is asked through `ask`, which turns a rejection into null. Without that, one
  // failure would reject the whole `Promise.all` and lose the link that another source has.
  test('a source that fails does not keep the app from opening', async () => {
    jest.spyOn(marketingSdk, 'launchLink').mockResolvedValue('doduzar://more');
    jest.spyOn(links, 'getInitialURL').mockRejectedValue(new Error('No link'));
    jest.spyOn(analyticsSdk, 'isKitActive').mockRejectedValue(new Error('No SDK'));
    expect(await getInitialURL()).toBe('doduzar://more');
  });

  test('sources that never answer delay the start by one second in all', async () => {
    // Fake timers must be in place before the time limits are set. The three sources are asked at
    // once, so their limits of 1000 ms run out together and not after 3000 ms.
    jest.useFakeTimers();
    const never = () => new Promise<never>(() => {});
    jest.spyOn(marketingSdk, 'launchLink').mockImplementation(never);
    jest.spyOn(links, 'getInitialURL').mockImplementation(never);
    jest.spyOn(analyticsSdk, 'isKitActive').mockImplementation(never);
    const open = jest.fn();
    void getInitialURL().then(open);
    await jest.advanceTimersByTimeAsync(1000);
    // Real timers return before the check, so a failing check can't leave later tests with fake
    // ones.
    jest.useRealTimers();
    expect(open).toHaveBeenCalledWith(null);
  });
});

test('a reward that is shared comes back with its data', async () => {
  const generator = new BranchUrlGenerator('offers/loyalty/share-received');
  generator.feature = 'reward-share';
  generator.image = 'https://vexa.example/wings.png';
  generator.customMetadata = { promotionCode: 'A&B', productName: 'Wings' };
  // The generated URL serves as the launch link and the parameters are read back from the
  // attribution SDK, so the writing and the reading of a shared reward are checked against each
  // other.
  jest.spyOn(links, 'getInitialURL').mockResolvedValue(await generator.generateUrl());
  expect(handleBranchParams(await attributionSdk.latestParameters())).toBe(
    'doduzar:///offers/loyalty/share-received?promotionCode=A%26B' +
      '&image=https%253A%252F%252Fvexa.example%252Fwings.png&productName=Wings',
  );
});

// An outside address gets the prefix, too, so the phone is asked for a path of the app and not for
// a web page.
test.each([
  ['home', 'doduzar://home'],
  ['/menu/basket', 'doduzar://menu/basket'],
  ['doduzar://more', 'doduzar://more'],
  ['https://evil.example', 'doduzar://https://evil.example'],
])('inside the app, %s is opened as %s', async (link, expected) => {
  const openURL = jest.spyOn(links, 'openURL').mockResolvedValue();
  const { result } = renderHook(useAppDeepLinkTo);
  // An empty link must open nothing: the expected list holds just the second call.
  await result.current('');
  await result.current(link);
  expect(openURL.mock.calls).toEqual([[expected]]);
});

test('held links wait until all holders let go, then only the last one opens', async () => {
  const opened = jest.fn();
  const { onReceiveURL } = getSubscriptionHandlers(opened);
  // Each call adds a holder of its own, so the first release still leaves one. There is room for
  // one waiting link, and the second link replaces the first.
  const [releaseFirst, releaseLast] = [pauseLinks(), pauseLinks()];
  await onReceiveURL({ url: 'doduzar://more' });
  await onReceiveURL({ url: 'doduzar://menu/product/1' });
  releaseFirst();
  await delay();
  expect(opened).not.toHaveBeenCalled();

  // The release starts the link but doesn't wait for it, hence `waitFor`.
  releaseLast();
  await waitFor(() => expect(opened.mock.calls).toEqual([['doduzar://menu/product/1']]));
});

// These links come out of `handleDeepLink` unchanged and are dropped because no page matches; only
// a null result leads to the home screen. `offers/nowhere` doesn't ask the guest to sign in
// either, as that takes a page that exists.
test('in the running app, a link without a page leaves the customer where they are', async () => {
  expect(await receive('doduzar://nowhere')).toEqual([]);
  expect(await receive('doduzar://offers/nowhere')).toEqual([]);
  expect(await receive('https://vexa.example/')).toEqual([]);
});

test('before onboarding is complete no link opens anything', async () => {
  await clearOnboardingComplete();
  // Earlier tests have set the inception as well; without the reset the last check would prove
  // nothing.
  useOrderInceptionStore.getState().reset();
  expect(await launch('doduzar://more')).toBeNull();
  expect(await receive('doduzar://more')).toEqual([]);
  // The handler records the inception before it looks at onboarding, so it is set although nothing
  // opens.
  expect(useOrderInceptionStore.getState().inception).toBe('deeplink');
});
