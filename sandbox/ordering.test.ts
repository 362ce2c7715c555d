import { encryptWithPassphrase } from '#/core/platform/ciphers/passphraseCipher';
import { buildSetting } from './buildSetting';
import { issueAccessToken } from './checks';
import { markPaid } from './orderPayment';
import type { Sandbox } from './sandbox';
import { startSandbox } from './testServer';

const ROBIN = 'permanent-token-M1001';
const ORLA = 'permanent-token-M1002';

let sandbox: Sandbox;

beforeAll(async () => {
  sandbox = await startSandbox();
});
beforeEach(() => sandbox.control.reset());
afterAll(() => sandbox.close());

async function send(path: string, authorization: string, method = 'GET', body?: object) {
  const answer = await fetch(`${sandbox.origin}/dev${path}`, {
    method,
    headers: { auth: issueAccessToken(), authorization, 'content-type': 'application/json' },
    body: body && JSON.stringify(body),
  });
  return answer.status === 204 ? undefined : answer.json();
}

async function ask(service: string, query: string, variables = {}, authorization = ROBIN) {
  const body = { query, variables };
  const { data, errors } = await send(`/graphql/${service}`, authorization, 'POST', body);
  return errors ? { errors } : Object.values(data)[0];
}

const basket = (rest = {}) => ({
  refid: 'R101',
  customer: {
    firstName: 'Robin',
    lastName: 'Ashdown',
    email: 'member@example.test',
    externalUserId: 'M1001',
  },
  payment: { subTotal: '10.88', total: '10.98', method: 'Card', discountedPrice: '0.00' },
  modeType: 'ClickAndCollect',
  serviceType: 'TakeAway',
  items: [
    { type: 'Single', name: 'House Burger', posItemId: 1001, price: 4.5, quantity: 2 },
    { type: 'Single', name: 'Cola', posItemId: 1201, price: '1.88', quantity: 1 },
    { type: 'Single', name: 'Blue light discount', posItemId: '8902', price: 0, quantity: 1 },
  ],
  ...rest,
});

const checkout = (input: object) =>
  ask(
    'basket',
    `mutation checkoutCollectBasket($input: CollectBasketInput!) {
      checkoutCollectBasket(input: $input) {
        id error { code message } discounts { discountId id isValid translationKey }
      }
    }`,
    { input },
  );

describe('basket', () => {
  const blueLight = { id: 'BLUELIGHT', discountId: 'BL12345' };
  const kidsMeal = { id: 'KIDSMEAL', discountId: 'KIDSMEAL' };

  test.each([
    ['a plain basket', {}, undefined],
    ["the member's discount and a promotion", { discounts: [blueLight, kidsMeal] }, undefined],
    [
      'a card used today',
      { discounts: [kidsMeal, { id: 'STAFF', discountId: 'USED0001' }] },
      'DiscountsViolation',
    ],
    [
      'a card of somebody else',
      { discounts: [{ id: 'STAFF', discountId: 'ST9' }] },
      'DiscountsViolation',
    ],
    ['a restaurant out of service', { refid: 'R106' }, 'RestaurantClosed'],
    ['a kiosk shut for the winter', { refid: 'R105' }, 'RestaurantClosed'],
  ])('%s', async (_, rest, code) => {
    const answer = await checkout(basket(rest));
    expect(answer).toMatchObject(
      code ? { id: null, error: { code } } : { id: 'W100235', error: null, discounts: [] },
    );
  });

  test('a refusal lists what was accepted too', async () => {
    const discounts = [kidsMeal, { id: 'STAFF', discountId: 'USED0001' }];
    expect(await checkout(basket({ discounts }))).toMatchObject({
      discounts: [
        { id: 'KIDSMEAL', isValid: true },
        { id: 'STAFF', isValid: false, translationKey: 'discount.usageLimitReaches' },
      ],
    });
  });
});

/** What the gateway does once the bank has reserved the money. */
function pay(number: string) {
  const order = sandbox.control
    .world()
    .orders.find(({ webordernumber }) => webordernumber === number);
  if (order) markPaid(order);
}

const recentOrders = async () => (await send('/api/v3/orders/M1001/1/2', ROBIN)).records;

describe('orders', () => {
  const status = async (number = 'W100235') =>
    (await send(`/api/v3/baskets/${number}/status`, ROBIN)).customerStatus;

  test.each([
    ['reaches the kitchen', 100235, ['Pending', 'Injected', 'Injected']],
    ['fails when its number ends in 9', 100239, ['Pending', 'Failed', 'Failed']],
  ])('a paid order %s', async (_, number, expected) => {
    sandbox.control.world().nextOrderNumber = number;
    await checkout(basket());
    pay(`W${number}`);
    for (const customerStatus of expected) expect(await status(`W${number}`)).toBe(customerStatus);
  });

  test('an unpaid order goes nowhere and is in no list; a paid one goes on unwatched', async () => {
    await checkout(basket());
    expect([await status(), await status()]).toEqual(['Draft', 'Draft']);
    expect(await recentOrders()).toMatchObject([{ webordernumber: 'W100234' }, {}]);
    pay('W100235');
    expect(await recentOrders()).toMatchObject([{ customerStatus: 'Injected' }, {}]);
  });

  test('a check-in goes through once the order is in the kitchen', async () => {
    await checkout(basket());
    pay('W100235');
    const checkIn = () => send('/api/v3/baskets/W100235/recall', ROBIN, 'PUT', {});
    expect(await checkIn()).toEqual({ message: '409.orderNotReady' });
    await status();
    expect(await checkIn()).toEqual({});
    expect([await status(), await status()]).toEqual(['Recalling', 'Recalled']);
  });

  test('the newest order comes first, with its lines but the discount, for its owner only', async () => {
    await checkout(basket());
    pay('W100235');
    const records = await recentOrders();
    expect(records).toMatchObject([{ webordernumber: 'W100235' }, { webordernumber: 'W100234' }]);
    expect(records[0].items).toMatchObject([
      { posItemId: '1001', price: '4.50', quantity: '2' },
      { posItemId: '1201', price: '1.88', quantity: '1' },
    ]);
    expect(await send('/api/v3/baskets/M1001/orders/W100235', ROBIN)).toEqual(records[0]);
    expect(await send('/api/v3/baskets/M1001/orders/W100235', ORLA)).toEqual({
      message: '404.orderNotFound',
    });
  });

  const enciphered = (passphrase: string) => ({
    data: encryptWithPassphrase(JSON.stringify(basket()), passphrase),
  });
  test.each([
    ['as it is', basket(), { webOrderNumber: 'W100235' }],
    ['enciphered', enciphered(buildSetting('AUTH_SALT')), { webOrderNumber: 'W100235' }],
    ['enciphered for somebody else', enciphered('other'), { message: '400.invalidBasket' }],
    ['with half its fields', { refid: 'R101' }, { message: '400.invalidBasket' }],
    ['for a closed restaurant', basket({ refid: 'R105' }), { message: 'RestaurantClosed' }],
  ])('by REST, %s', async (_, body, expected) => {
    expect(await send('/api/v3/baskets', ROBIN, 'POST', body)).toEqual(expected);
  });
});

describe('discounts', () => {
  const add = (discountType: string, discountId: string, authorization = ROBIN) =>
    ask(
      'discounts',
      `mutation ($discountType: DiscountType!, $discountId: String!) {
        addDiscountInstance(
          discountType: $discountType, discountId: $discountId, countryCode: GB, surname: "Ashdown"
        ) { success translationKey discountInstance { discountType discountDetails { name value } } }
      }`,
      { discountType, discountId },
      authorization,
    );

  test.each([
    ['a staff card', 'STAFF', 'ST1', { success: true, translationKey: null }, ORLA],
    ['a second card', 'STAFF', 'ST1', { translationKey: 'discount.multipleNotAllowed' }],
    ['a taken card', 'STAFF', 'DUPL0001', { translationKey: 'discount.alreadyExists' }],
    ['a card held already', 'BLUELIGHT', 'BL12345', { translationKey: 'discount.alreadyExists' }],
    ['a kind without a rule', 'STUDENT', 'S1', { translationKey: 'discount.noMasterDiscount' }],
  ])('%s', async (_, type, id, expected, member = ROBIN) => {
    expect(await add(type, id, member)).toMatchObject(expected);
  });

  test('only members add one', async () => {
    expect(await add('STAFF', 'ST1', issueAccessToken())).toMatchObject({
      errors: [{ errorType: 'UnauthorizedException' }],
    });
  });

  test('the list goes by type and state, and empties when the member gives a discount up', async () => {
    const view = (filter: string, authorization = ROBIN) =>
      ask(
        'discounts',
        `{ viewDiscountDetails(countryCode: GB ${filter}) {
          discountRules { id } discountInstances { discountId }
        } }`,
        {},
        authorization,
      );
    const blueLight = [{ discountId: 'BL12345' }];
    expect(await view('status: ACTIVE')).toMatchObject({ discountInstances: blueLight });
    expect(await view('discountType: SHIPPING')).toEqual({
      discountRules: [{ id: 'FREEDELIVERY' }],
      discountInstances: [],
    });
    expect(await view('', issueAccessToken())).toMatchObject({ discountInstances: [] });

    const giveUp = 'mutation { deactivateDiscountInstance { success translationKey } }';
    expect(await ask('discounts', giveUp)).toMatchObject({ success: true });
    expect(await view('status: ACTIVE')).toMatchObject({ discountInstances: [] });
    expect(await ask('discounts', giveUp)).toMatchObject({ translationKey: 'discount.notActive' });
  });
});

describe('promotions', () => {
  const codes = (filter: string, authorization = ROBIN) =>
    ask(
      'promotions',
      `{ getRewards(externalUserId: "" ${filter}) { promotionCode } }`,
      {},
      authorization,
    );

  test.each([
    [
      'active on any channel',
      'status: Active, channel: [ClickAndCollect, Delivery, All]',
      [
        ...['RW-1001', 'RW-1002', 'RW-1003'],
        ...['OF-2001', 'OF-2002', 'OF-2003', 'OF-2004', 'OF-2005'],
      ],
    ],
    [
      'for delivery',
      'status: Active, channel: [Delivery]',
      ['RW-1001', 'RW-1002', 'OF-2002', 'OF-2003', 'OF-2004', 'OF-2005'],
    ],
    ['used', 'status: Redeemed', ['RW-0900']],
  ])('rewards %s', async (_, filter, expected) => {
    expect(await codes(filter)).toEqual(expected.map((promotionCode) => ({ promotionCode })));
  });

  test('the history comes by page, newest first', async () => {
    const page = (start: number, end: number) =>
      ask(
        'promotions',
        `{ getRewardsPaging(
          externalUserId: "", status: [Redeemed, Expired, Shared], type: Reward,
          start: ${start}, end: ${end}, sorting: desc, sortingFieldName: lastUpdatedDate
        ) { records { promotionCode } } }`,
      );
    expect(await page(1, 1)).toEqual({ records: [{ promotionCode: 'RW-0900' }] });
    expect(await page(1, 20)).toMatchObject({ records: [{}, { promotionCode: 'RW-0800' }] });
  });

  test('a reward changes hands once its owner has sent a link', async () => {
    const share = (step: string, authorization: string) =>
      ask(
        'promotions',
        `mutation { ${step}(promotionCode: "RW-1001") { shared promotionCode } }`,
        {},
        authorization,
      );
    const refused = (errorType: string) => ({ errors: [expect.objectContaining({ errorType })] });

    expect(await share('shareReward', ORLA)).toEqual(
      refused('rewards.errorInitiateRewardNotCalled'),
    );
    expect(await share('initiateShareReward', ORLA)).toEqual(refused('rewards.errorNotExist'));
    expect(await share('initiateShareReward', ROBIN)).toMatchObject({ shared: false });
    expect(await share('shareReward', ROBIN)).toEqual(
      refused('rewards.errorSenderAndReceiverSame'),
    );

    const received = { shared: true, promotionCode: 'RW-1001-S' };
    expect(await share('shareReward', ORLA)).toEqual(received);
    expect(await codes('status: Active', ORLA)).toContainEqual({ promotionCode: 'RW-1001-S' });
    expect(await codes('status: Shared')).toEqual([{ promotionCode: 'RW-1001' }]);
    expect(await share('shareReward', ORLA)).toEqual(refused('rewards.errorAlreadyShared'));
  });

  test('an accepted invite becomes a reward, once', async () => {
    const invite = '{ getPendingInvite(externalUserId: "") { status reward { name } } }';
    const accept = 'mutation { acceptInvite(externalUserId: "") { status promotionCode } }';
    expect(await ask('promotions', invite)).toMatchObject({ status: 'Pending' });
    const won = { status: 'Accepted', promotionCode: 'RW-9001' };
    expect(await ask('promotions', accept)).toEqual(won);
    expect(await ask('promotions', invite)).toBeNull();
    expect(await codes('status: Active')).toContainEqual({ promotionCode: 'RW-9001' });
    expect(await ask('promotions', accept)).toHaveProperty('errors');

    await send('/control/invites/M1001', ROBIN, 'PUT', { wins: false });
    const lost = { status: 'Accepted', promotionCode: null };
    expect(await ask('promotions', accept)).toEqual(lost);
    expect(await codes('status: Active')).not.toContainEqual({ promotionCode: 'RW-9002' });
  });
});
