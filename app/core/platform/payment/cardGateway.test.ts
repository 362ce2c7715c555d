/** @jest-environment jsdom */
import { openCardGateway } from '#/core/platform/payment/cardGateway.web';
import type { GatewayConfiguration } from '#/core/platform/payment/cardGatewayTypes';

// What jsdom lacks.
Object.assign(HTMLDialogElement.prototype, { showModal() {}, close() {} });

const order = { judoId: '100000101', amount: { value: '12.30', currency: 'GBP' } };

test.each([
  ['a payment', { result: 'Success', message: 'Approved' }, 'Success'],
  ['an answer of another shape', 'paid', 'Unknown'],
  ['a call that breaks off', { failure: 'Network request failed' }, 'Network request failed'],
  ['a sheet without a button, closed by its cross', undefined, 'The payment was cancelled'],
])('tells of %s', async (_, answer, expected) => {
  const gateway = openCardGateway({ token: 'secret', paymentSession: 'S1' }, true);
  const payment = gateway.invokeApplePay('PreAuth', order as GatewayConfiguration);
  const frame = document.querySelector('iframe');
  const [, details = ''] = frame?.src.split('#') ?? [];
  expect(JSON.parse(decodeURIComponent(details))).toEqual({
    ...{ paymentSession: 'S1', method: 'ApplePay' },
    ...{ judoId: '100000101', amount: '12.30', currency: 'GBP' },
  });

  if (answer) {
    const source = frame?.contentWindow;
    window.dispatchEvent(new MessageEvent('message', { source, data: answer }));
  } else document.querySelector<HTMLElement>('button[aria-label="Close"]')?.click();
  const outcome = await payment.then(
    ({ result }) => result,
    ({ message }) => message,
  );
  expect(outcome).toBe(expected);
});
