import { renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import {
  calculateDeliveryFees,
  getDeliveryFeeItems,
  useDeliveryFees,
} from '#/basket/totals/deliveryFees';
import { ConfigContext, useConfig } from '#/core/config/ConfigProvider';
import type { VexaDeliveryFees } from '#/core/config/configValues';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';

const tierOne = { minValue: '5', maxValue: '10.00', amount: '1.50', posItemId: '7020' };
const tierTwo = { minValue: '10.01', maxValue: '15.00', amount: '0.75', posItemId: '7021' };

const settings: Partial<VexaDeliveryFees> = {
  deliveryFee: {},
  serviceCharge: { enabled: 'TRUE', amount: '0.99', posItemId: '7010' },
  smallOrderFee: { enabled: '', tierOne, tierTwo },
};

function readFees(vexaDeliveryFees: Partial<VexaDeliveryFees>) {
  function Settings({ children }: PropsWithChildren) {
    return <ConfigContext value={{ ...useConfig(), vexaDeliveryFees }}>{children}</ConfigContext>;
  }
  return renderHook(useDeliveryFees, { wrapper: Settings }).result.current;
}

beforeEach(() =>
  useFindRestaurantStore.getState().setDeliveryQuote({
    id: 'Q1',
    validUntil: '',
    estimatedDuration: { begin: '', end: '' },
    deliveryFee: { amount: 2.99, posItemId: '7001' },
  }),
);

const ids = (items: { posItemId?: string }[]) => items.map(({ posItemId }) => posItemId);

test.each([
  ['below the least of tier one', 2, 5.48, '7020'],
  ['of exactly tier one, as binary numbers add up', 3 * 3.3 + 2 * 0.05, 5.48, '7020'],
  ['in tier two', 12, 4.73, '7021'],
  ['of exactly tier two, as binary numbers add up', 3 * 3.29 + 3 * 0.05 + 2 * 2.49, 4.73, '7021'],
  ['that is big enough', 15.01, 3.98, undefined],
])('the fees of a basket %s', (_, total, sum, smallOrderFee) => {
  const fees = readFees(settings);
  const expected = ['7001', '7010', smallOrderFee].filter((id) => id !== undefined);
  expect(ids(getDeliveryFeeItems(fees, total))).toEqual(expected);
  expect(calculateDeliveryFees(fees, total)).toBe(sum);
});

test.each<[string, Partial<VexaDeliveryFees>, string[], number]>([
  ['before the first sync', {}, [], 0],
  ['without an amount', { ...settings, serviceCharge: {} }, ['7001', '7020'], 4.49],
  [
    'without one end of a band',
    { ...settings, smallOrderFee: { tierOne, tierTwo: { ...tierTwo, maxValue: undefined } } },
    ['7001', '7010'],
    3.98,
  ],
  ['switched off', { ...settings, deliveryFee: { enabled: 'no' } }, ['7010', '7020'], 2.49],
])('a fee is off %s', (_, incomplete, lines, sum) => {
  const fees = readFees(incomplete);
  expect(ids(getDeliveryFeeItems(fees, 9))).toEqual(lines);
  expect(calculateDeliveryFees(fees, 9)).toBe(sum);
});

test.each([
  ['half', 1.495, 1.495, undefined, 2.49],
  ['all', 2.99, 0, 'green', 0.99],
])('a promotion takes %s of the delivery fee off', (_, value, amount, textColor, sum) => {
  const fees = readFees(settings);
  const [delivery] = getDeliveryFeeItems(fees, 24.75, { value, posItemId: '7009' });
  expect(delivery).toMatchObject({ posItemId: '7009', amount });
  expect(delivery.textColor).toBe(textColor);
  expect(calculateDeliveryFees(fees, 24.75, value)).toBe(sum);
  // Nothing is taken off a fee that nobody pays.
  const free = readFees({ ...settings, deliveryFee: { enabled: 'false' } });
  expect(calculateDeliveryFees(free, 24.75, value)).toBe(0.99);
});

test('no fee is known outside the configuration', () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  expect(() => renderHook(useDeliveryFees)).toThrow('Cannot determine delivery fees');
});
