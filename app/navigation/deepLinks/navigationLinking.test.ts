import { renderHook, waitFor } from '@testing-library/react-native';

import { addItemToBasket, resetBasketToDefault } from '#/basket/basketOperations';
import { basketSelectors } from '#/basket/basketSelectors';
import { basketSlice } from '#/basket/basketSlice';
import { isBasketValid } from '#/basket/basketValidity';
import { useOrderInceptionStore } from '#/core/analytics/orderInceptionStore';
import { FeatureUtils } from '#/core/config/features/FeatureUtils';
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
import {
  getInitialURL,
  getPromptURL,
  getSubscriptionHandlers,
  subscribe,
} from '#/navigation/deepLinks/navigationLinking';
import { useAppDeepLinkTo } from '#/navigation/deepLinks/useDeepLinkTo';
import { clearOnboardingComplete, setOnboardingComplete } from '#/navigation/onboardingFlag';
import { useBasketQuestion } from '#/ordering/askToClearBasket';
import { getServiceTypeAdapter } from '#/orderState/activeOrderType';
import { useMenuStore } from '#/orderState/bothMenus/menuStore';
import { useOrderModeAndServiceTypeStore } from '#/orderState/bothMenus/orderModeStore';
import { activeMenuLoads } from '#/orderState/oneMenu/activeMenuLoads';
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
  await delay();
  return opened;
}

/** What opens when the link launches the app. */
function launch(link: string | null, params: unknown = null) {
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
    ['doduzar://menu/product/?posItemIds=[1,5]', guest, sameLink],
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
    if (confirmed !== undefined) signIn(confirmed);
    const out = expected === sameLink ? link : expected;
    expect(await receive(link)).toEqual([out ?? HOME]);
    expect(await launch(link)).toBe(out);
    expect(idsInBasket()).toEqual([99]);
  });
});

describe.each(['false', 'true'])('with state saving %s, a link that fills the basket', (flag) => {
  beforeEach(() => FeatureUtils.updateFeatures({ enableMenuStateSaving: flag }));
  afterEach(() => FeatureUtils.updateFeatures({}));

  test.each([
    ['doduzar://menu/product/1?add&x=1', [1], 'doduzar://menu/basket?add&x=1'],
    ['doduzar://menu/product/1/add', [1], 'doduzar://menu/basket'],
    [
      'doduzar://menu/product/?posItemIds=[1,2,3]&do=add',
      [1, 3],
      'doduzar://menu/basket?posItemIds=[1,2,3]&do=add',
    ],
  ])('%s', async (link, ids, expected) => {
    store.dispatch(
      basketSlice.setBasketConfig({ ...basketSlice.initialState.config, minDeliveryAmount: 1000 }),
    );
    // As in a new app, where the customer has chosen neither order mode nor service type.
    setOrderType();
    expect(await launch(link)).toBe(expected);
    expect(idsInBasket()).toEqual(ids);
    expect(getServiceTypeAdapter()).toBe('TakeAway');
    expect(isBasketValid('basket')).toBe(true);
  });

  test('adds at most the allowed number of products, and a delivery stays a delivery', async () => {
    setOrderType('Delivery');
    useOrderModeAndServiceTypeStore.getState().setModeType('Delivery');
    const ids = Array(60).fill(1);
    await launch(`doduzar://menu/product/?posItemIds=[${ids}]&add`);
    expect(idsInBasket()).toHaveLength(50);
    expect(getServiceTypeAdapter()).toBe('Delivery');
  });
});

test('without a menu, a link to fill the basket opens the product’s page', async () => {
  FeatureUtils.updateFeatures({ enableMenuStateSaving: 'true' });
  useMenuStore.getState().reset();
  expect(await launch('doduzar://menu/product/1/add?x=1')).toBe('doduzar://menu/product/1?x=1');
  expect(idsInBasket()).toEqual([99]);
});

describe('what the attribution service knows of a link', () => {
  const shared = {
    '~feature': 'reward-share',
    $og_image_url: 'https://vexa.example/a b.png',
    promotionCode: 'A&B',
    productName: 'Wings',
    $canonical_identifier: 'offers/loyalty/share-received',
  };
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
    expect(await receive('', shared)).toEqual([]);
    expect(await receive('', { ...shared, '+clicked_branch_link': true })).toEqual([sharedLink]);
  });

  test('after a restart the launch link is left out, as it may have broken the app', async () => {
    jest.replaceProperty(restart, 'isRestart', true);
    expect(await launch('doduzar://menu', shared)).toBeNull();
    jest.restoreAllMocks();
  });

  test('a source that fails does not keep the app from opening', async () => {
    jest.spyOn(marketingSdk, 'launchLink').mockResolvedValue('doduzar://more');
    jest.spyOn(links, 'getInitialURL').mockRejectedValue(new Error('No link'));
    jest.spyOn(analyticsSdk, 'isKitActive').mockRejectedValue(new Error('No SDK'));
    expect(await getInitialURL()).toBe('doduzar://more');
  });

  test('sources that never answer delay the start by one second in all', async () => {
    jest.useFakeTimers();
    const never = () => new Promise<never>(() => {});
    jest.spyOn(marketingSdk, 'launchLink').mockImplementation(never);
    jest.spyOn(links, 'getInitialURL').mockImplementation(never);
    jest.spyOn(analyticsSdk, 'isKitActive').mockImplementation(never);
    const open = jest.fn();
    void getInitialURL().then(open);
    await jest.advanceTimersByTimeAsync(1000);
    jest.useRealTimers();
    expect(open).toHaveBeenCalledWith(null);
  });
});

test('a reward that is shared comes back with its data', async () => {
  const generator = new BranchUrlGenerator('offers/loyalty/share-received');
  generator.feature = 'reward-share';
  generator.image = 'https://vexa.example/wings.png';
  generator.customMetadata = { promotionCode: 'A&B', productName: 'Wings' };
  jest.spyOn(links, 'getInitialURL').mockResolvedValue(await generator.generateUrl());
  expect(handleBranchParams(await attributionSdk.latestParameters())).toBe(
    'doduzar:///offers/loyalty/share-received?promotionCode=A%26B' +
      '&image=https%253A%252F%252Fvexa.example%252Fwings.png&productName=Wings',
  );
});

test.each([
  ['home', 'doduzar://home'],
  ['/menu/basket', 'doduzar://menu/basket'],
  ['doduzar://more', 'doduzar://more'],
  ['https://evil.example', 'doduzar://https://evil.example'],
])('inside the app, %s is opened as %s', async (link, expected) => {
  const openURL = jest.spyOn(links, 'openURL').mockResolvedValue();
  const { result } = renderHook(useAppDeepLinkTo);
  await result.current('');
  await result.current(link);
  expect(openURL.mock.calls).toEqual([[expected]]);
});

test('held links wait unread until all holders let go, then only the last one opens', async () => {
  const opened = jest.fn();
  const { onReceiveURL } = getSubscriptionHandlers(opened);
  const [releaseFirst, releaseLast] = [pauseLinks(), pauseLinks()];
  await onReceiveURL({ url: 'doduzar://more' });
  await onReceiveURL({ url: 'doduzar://menu/product/1?add' });
  releaseFirst();
  expect(idsInBasket()).toEqual([99]);

  releaseLast();
  await waitFor(() => expect(opened.mock.calls).toEqual([['doduzar://menu/basket?add']]));
  expect(idsInBasket()).toEqual([1]);
});

test('a link that waits for its menu does not open over a later one', async () => {
  store.dispatch(menuSlice.setActiveMenu({}));
  useMenuStore.getState().reset();
  const opened: string[] = [];
  const { onReceiveURL } = getSubscriptionHandlers((link) => opened.push(link));
  const links = ['doduzar://menu/product/1', 'doduzar://more/help'];
  const followed = links.map((url) => onReceiveURL({ url }));
  await new Promise((resolve) => setTimeout(resolve, 50));
  sell([product('1', 7)]);
  await Promise.all(followed);
  expect(opened).toEqual(links);
});

test('a slow menu holds up its launch link, but not the phone’s first screen', async () => {
  FeatureUtils.updateFeatures({ enableMenuStateSaving: 'false' });
  store.dispatch(menuSlice.setActiveMenu({}));
  const opened = jest.fn();
  const stop = subscribe(opened);
  jest.useFakeTimers();
  jest.spyOn(links, 'getInitialURL').mockResolvedValue('doduzar://menu/product/1?add');
  void activeMenuLoads.run('R101', async () => {
    await delay(6000);
    sell([product('1', 7)]);
    return true;
  });
  const first = getPromptURL();
  await jest.advanceTimersByTimeAsync(3000);
  expect(await first).toBeNull();
  await jest.advanceTimersByTimeAsync(4000);
  jest.useRealTimers();
  stop();
  expect(opened.mock.calls).toEqual([['doduzar://menu/basket?add']]);
  expect(idsInBasket()).toEqual([1]);
});

test('before onboarding is complete no link opens anything', async () => {
  await clearOnboardingComplete();
  useOrderInceptionStore.getState().reset();
  expect(await launch('doduzar://more')).toBeNull();
  expect(await receive('doduzar://more')).toEqual([]);
  expect(useOrderInceptionStore.getState().inception).toBe('deeplink');
});
