import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { store } from '#/core/globalStore/store';
import { userSlice } from '#/core/member/userSlice';
import { monitoring } from '#/core/platform/sdks/monitoring';
import { DiscountsProvider, useDiscounts } from '#/discounts/DiscountsProvider';
import { useDiscountRules } from '#/discounts/matchDiscountRules';
import { useOrderModeAndServiceTypeStore } from '#/orderState/bothMenus/orderModeStore';

import { MemberApp } from '../../jest/MemberApp';
import { openServices } from '../../jest/openServices';
import { signIn } from '../../jest/signIn';

const PATH = '/dev/graphql/discounts';

const sandbox = openServices();

afterEach(() => void act(() => void store.dispatch(userSlice.logout())));

function Providers({ children }: PropsWithChildren) {
  return (
    <MemberApp>
      <DiscountsProvider>{children}</DiscountsProvider>
    </MemberApp>
  );
}

async function renderDiscounts() {
  const { result } = renderHook(useDiscounts, { wrapper: Providers });
  await waitFor(() => expect(result.current.discountRules).not.toEqual([]));
  return result;
}

const ids = (rules: { id: string }[]) => rules.map(({ id }) => id).sort();

test('a member sees their own discount with its rule, and leaves nothing to the next', async () => {
  await signIn(sandbox);
  const result = await renderDiscounts();
  expect(result.current.discountInstances).toMatchObject([
    { discountId: 'BL12345', discountDetails: { id: 'BLUELIGHT', value: 10 } },
  ]);
  sandbox.control.addFault({ path: PATH, answer: { status: 400 } });
  await act(() => result.current.refetch('GB', 'STAFF'));
  await waitFor(() => expect(result.current.fetchingError).toBeDefined());

  act(() => void store.dispatch(userSlice.logout()));
  expect(result.current.fetchingError).toBeUndefined();
  expect(result.current.discountInstances).toEqual([]);
  await waitFor(() => expect(result.current.discountRules).not.toEqual([]));
  expect(result.current.discountInstances).toEqual([]);
});

test('a reload of one type leaves the rules of the others', async () => {
  await signIn(sandbox);
  const result = await renderDiscounts();
  const { refetch } = result.current;
  const before = ids(result.current.discountRules);
  expect(before).toContain('KIDSMEAL');

  const { discountRules } = sandbox.control.world();
  for (const rule of discountRules) rule.value += 5;
  await act(() => refetch('GB', 'STAFF'));
  expect(result.current.isFetching).toBe(true);
  await waitFor(() => expect(result.current.isFetching).toBe(false));

  expect(ids(result.current.discountRules)).toEqual(before);
  const valueOf = (id: string) =>
    result.current.discountRules.find((rule) => rule.id === id)?.value;
  expect([valueOf('STAFF'), valueOf('DEFENCE')]).toEqual([30, 15]);
  expect(result.current.discountInstances).toHaveLength(1);
  // A new one would let the effects that reload run for ever.
  expect(result.current.refetch).toBe(refetch);
});

test('a discount is worth a number, however it is written, and never makes an order dearer', async () => {
  // The client tells of each field that this answer lacks.
  jest.spyOn(console, 'error').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  const worth = ['10', -10, null];
  const discountRules = worth.map((value, index) => ({ id: `RULE${index}`, value }));
  const body = { data: { viewDiscountDetails: { discountRules: [null, ...discountRules] } } };
  sandbox.control.addFault({ path: PATH, answer: { body } });
  const result = await renderDiscounts();
  expect(result.current.discountRules.map(({ value }) => value)).toEqual([10, 0, 0]);
  jest.restoreAllMocks();
});

test.each([undefined, 'STAFF' as const])(
  'a failed reload (%s) is told and costs no rule',
  async (discountType) => {
    const result = await renderDiscounts();
    const before = ids(result.current.discountRules);
    sandbox.control.addFault({ path: PATH, answer: { status: 400 } });

    await act(() => result.current.refetch('GB', discountType));
    expect(result.current.isFetching).toBe(true);
    expect(ids(result.current.discountRules)).toEqual(before);
    await waitFor(() => expect(result.current.fetchingError).toBeDefined());
    expect(ids(result.current.discountRules)).toEqual(before);

    await act(() => result.current.refetch('GB', discountType));
    await waitFor(() => expect(result.current.isFetching).toBe(false));
    expect(result.current.fetchingError).toBeUndefined();
  },
);

test('finds the promotion of a restaurant for the way of ordering', async () => {
  const { result } = renderHook(useDiscountRules, { wrapper: Providers });
  const find = (restaurantId: string) =>
    result.current.matchDiscountRules({ discountType: 'BUYXGETY', restaurantId })?.id;
  const { setModeType } = useOrderModeAndServiceTypeStore.getState();

  act(() => setModeType('ClickAndCollect'));
  await waitFor(() => expect(find('R101')).toBe('KIDSMEAL'));
  expect(find('R999')).toBeUndefined();
  act(() => setModeType('Delivery'));
  expect(find('R101')).toBeUndefined();
});

test('takes a discount away and adds another', async () => {
  await signIn(sandbox);
  const result = await renderDiscounts();
  const removed = await act(() => result.current.deactivateDiscountInstance());
  expect(removed).toMatchObject({ discountId: 'BL12345' });
  await waitFor(() => expect(result.current.discountInstances).toEqual([]));

  const added = await act(() =>
    result.current.addDiscountInstance({
      discountType: 'STAFF',
      discountId: 'S1234567',
      countryCode: 'GB',
    }),
  );
  expect(added?.discountDetails).toMatchObject({ value: 25, posItemId: '8801' });
  await waitFor(() =>
    expect(result.current.discountInstances).toMatchObject([{ discountId: 'S1234567' }]),
  );
});

test('tells a refusal that was to be expected from a fault', async () => {
  const addError = jest.spyOn(monitoring, 'addError');
  const info = jest.spyOn(monitoring, 'info');
  await signIn(sandbox);
  const result = await renderDiscounts();
  // `act` alone gives no real promise, which "rejects" would pass without waiting.
  const add = async () =>
    act(() =>
      result.current.addDiscountInstance({
        discountType: 'STAFF',
        discountId: 'DUPL0001',
        countryCode: 'GB',
      }),
    );

  await expect(add()).rejects.toThrow('discount.alreadyExists');
  expect(info).toHaveBeenCalledWith('discount.alreadyExists');
  expect(addError).not.toHaveBeenCalled();

  const operation = 'addDiscountInstance';
  sandbox.control.addFault({ path: PATH, operation, answer: { status: 500 } });
  await expect(add()).rejects.toThrow();
  expect(addError.mock.lastCall?.[3]).toMatchObject({
    native: { custom_error_code: 'DiscountServiceAddDiscountInstanceError' },
  });
});
