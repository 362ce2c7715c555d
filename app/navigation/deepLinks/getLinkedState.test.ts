/*
 * Resolves link paths, without the app's prefix, through `getLinkedState` and checks two things
 * about the state that comes back: which screens it stacks, drawn as one line of text, and which
 * parameters reach the focused screen. No screen is rendered.
 */
import { findFocusedRoute } from '@react-navigation/native';

import { ScreenNames } from '#/core/ScreenNames';
import { getLinkedState } from '#/navigation/deepLinks/getLinkedState';

type State = ReturnType<typeof getLinkedState>;

/**
 * A slash leads into a nested navigator and a plus joins routes of one navigator, the last on top:
 * in `TabOrder/menu+pdp`, `menu` lies beneath `pdp`.
 */
const drawState = (state: State): string | undefined =>
  state?.routes
    .map(({ name, state: nested }) => (nested ? `${name}/${drawState(nested)}` : name))
    .join('+');

// Rows without a third entry expect no parameters at all. Of a repeated parameter only the last
// value counts, even when it is refused: `refid=7&refid=a%5Cb` ends in `a\b`, which fails the
// check, and 7 doesn't take its place.
test.each<[string, string | undefined, object?]>([
  ['home?triggerLogIn=true', 'TabHome/home_screen', { triggerLogIn: 'true' }],
  [
    'home?forwardLink=doduzar://more/help',
    'TabHome/home_screen',
    { forwardLink: 'doduzar://more/help' },
  ],
  ['home?forwardLink=/nowhere', 'TabHome/home_screen'],
  ['home?triggerLogIn=false', 'TabHome/home_screen'],
  ['offers', ScreenNames.tabOffers],
  ['offers/loyalty?tab=a&tab=b', 'TabOffers/offers', { tab: 'b' }],
  ['offers/loyalty/reward/7', 'TabOffers/offers+view_reward_detail', { rewardId: '7' }],
  ['/offers/loyalty/share-received', 'TabOffers/offers+loyalty_reward_share_received'],
  ['menu?modeType=Delivery&refid=12', 'TabOrder/menu', { modeType: 'Delivery', refid: '12' }],
  ['menu/product/12?isReward=1&posItemId=3', 'TabOrder/menu+pdp', { posItemId: '12' }],
  ['menu/basket?add=true', 'TabOrder/menu+basket', { add: 'true' }],
  ['recents?screen=basket_service_type', ScreenNames.tabRecents],
  ['more/message_centre/abc', 'TabMore/more+message_screen', { cardId: 'abc' }],
  ['menu?refid=..&modeType=Delivery', 'TabOrder/menu', { modeType: 'Delivery' }],
  ['menu?refid=1&modeType=%2E%2E%2Fmembers', 'TabOrder/menu', { refid: '1' }],
  ['menu?refid=7&refid=a%5Cb&serviceType=Any', 'TabOrder/menu'],
  ['web?uri=https://evil.example', undefined],
  ['checkout_stack', undefined],
  ['?from=bank', undefined],
])('%s opens %s', (path, expected, params = {}) => {
  const state = getLinkedState(path);
  expect(drawState(state)).toBe(expected && `NavigationStack/Tabs/${expected}`);
  expect((state && findFocusedRoute(state)?.params) ?? {}).toEqual(params);
});

// An unknown `type` is dropped on its own; the link still opens, with the id alone.
test.each([
  ['product', { type: 'product', id: '123' }],
  ['other', { id: '123' }],
])('a delivery link to a %s opens above the app', (type, params) => {
  const state = getLinkedState(`delivery/menu/${type}/123`);
  expect(drawState(state)).toBe('NavigationStack+delivery_customerAddress');
  expect(state && findFocusedRoute(state)?.params).toEqual(params);
});
