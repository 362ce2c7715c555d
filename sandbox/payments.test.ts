import { buildSetting } from './buildSetting';
import { UNPAID } from './orderPayment';
import type { Sandbox } from './sandbox';
import { startSandbox } from './testServer';

const ROBIN = 'permanent-token-M1001';
const ORLA = 'permanent-token-M1002';

const order = {
  webOrderNumber: 'W1',
  amount: '12.30',
  currency: 'GBP',
  token: buildSetting('PAYMENT_TOKEN'),
  deviceId: 'D1',
};

let sandbox: Sandbox;

beforeAll(async () => {
  sandbox = await startSandbox();
});
beforeEach(() => {
  sandbox.control.reset();
  const { orders } = sandbox.control.world();
  const payment = { total: order.amount, discountedPrice: '0.00', method: 'Card' };
  orders.push({ ...orders[0], webordernumber: 'W1', customerStatus: UNPAID, payment });
});
afterAll(() => sandbox.close());

async function send(path: string, body: object, authorization = ROBIN) {
  const answer = await fetch(`${sandbox.origin}/dev${path}`, {
    method: 'POST',
    headers: { authorization, 'content-type': 'application/json' },
    body: JSON.stringify(body),
  });
  return answer.json();
}

async function openSession(changes: object = {}, authorization = ROBIN) {
  const query = `mutation ($input: CreatePaymentSessionInput!) {
    createPaymentSession(input: $input) { paymentSessionReference }
  }`;
  const body = { query, variables: { input: { ...order, ...changes } } };
  const { data, errors } = await send('/graphql/payments', body, authorization);
  return errors?.[0] ?? data.createPaymentSession;
}

async function pay(details: object) {
  const { paymentSessionReference: paymentSession } = await openSession();
  const { amount, currency } = order;
  const payment = { paymentSession, method: 'Card', judoId: '100000101', amount, currency };
  return send('/gateway/pay', { ...payment, ...details });
}

test.each([
  ['of another member', {}, ORLA],
  ['that nobody made', { webOrderNumber: 'W2' }, ROBIN],
  ['that is paid', { webOrderNumber: 'W100234', amount: '13.87' }, ROBIN],
  ['at another price', { amount: '12.3' }, ROBIN],
  ['in another currency', { currency: 'EUR' }, ROBIN],
  ['with an unknown token', { token: 'mine' }, ROBIN],
  [
    "by saved card with the wallets' token",
    { cardId: 'C1', token: buildSetting('PAYMENT_TOKEN_NON_3DS') },
    ROBIN,
  ],
])('no session for an order %s', async (_, changes, authorization) => {
  expect(await openSession(changes, authorization)).toMatchObject({
    errorType: 'InvalidPayment',
    errorInfo: { errorCode: 400 },
  });
});

test.each([
  ['5555555555554444', {}, { result: 'Success' }, true],
  ['4000000000000010', {}, { result: 'Declined', message: 'Card cancelled by issuer' }, false],
  ['4000000000000028', {}, { asks: true }, false],
  ['4000000000000028', { isApproved: true }, { result: 'Success' }, true],
  ['4000000000000028', { isApproved: false }, { result: 'Declined' }, false],
  ['4000000000000036', {}, { failure: 'Network request failed' }, true],
  ['4000000000000044', {}, { failure: 'Network request failed' }, false],
  ['4111111111111111', { judoId: '100000102' }, { result: 'Error' }, false],
  ['4111111111111111', { amount: '1.00' }, { result: 'Error' }, false],
  ['4111111111111111', { method: 'ApplePay' }, { result: 'Error' }, false],
])('the card %s with %j', async (number, details, answer, isReserved) => {
  expect(await pay({ number, ...details })).toMatchObject(answer);
  const { cards, orders } = sandbox.control.world();
  const payments = await fetch(`${sandbox.origin}/dev/control/payments`);
  const reservation = { webOrderNumber: 'W1', amount: '12.30', lastFour: number.slice(-4) };
  expect(await payments.json()).toMatchObject(isReserved ? [reservation] : []);
  expect(orders.at(-1)?.customerStatus).toBe(isReserved ? 'Pending' : UNPAID);
  expect(cards.M1001).toHaveLength(isReserved ? 3 : 2);
  expect(JSON.stringify(sandbox.control.requests())).not.toContain(number);
});
