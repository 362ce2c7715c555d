import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';

import { ConfigContext } from '#/core/config/ConfigProvider';
import type { Config } from '#/core/config/ConfigProvider';
import { store } from '#/core/globalStore/store';
import { StoreName } from '#/core/persistedStores/storeNames';
import { getPersistentStorage } from '#/core/platform/storage/persistentStorage';
import { useOrderTypeAdapter } from '#/orderState/activeOrderType';

/** The order type as a screen gets it, with state saving on or off. */
function renderOrderType(enableMenuStateSaving: boolean) {
  const config = { enableMenuStateSaving } as Config;
  const wrapper = ({ children }: PropsWithChildren) => (
    <Provider store={store}>
      <ConfigContext value={config}>{children}</ConfigContext>
    </Provider>
  );
  return renderHook(useOrderTypeAdapter, { wrapper }).result;
}

type SetOrderType = ReturnType<typeof useOrderTypeAdapter>['setOrderType'];
type Pair = [modeType?: string, serviceType?: string];

test.each([true, false])('a new customer collects (state saving: %s)', (isSaving) => {
  expect(renderOrderType(isSaving).current.getOrderTypeEventParams()).toEqual({
    order_method: 'collect',
    service_type: 'not_yet_set',
  });
});

test.each<[string, Parameters<SetOrderType>, saving: Pair, legacy: Pair]>([
  [
    'dine in',
    ['ClickAndCollect', 'DineIn'],
    ['ClickAndCollect', 'DineIn'],
    ['ClickAndCollect', 'DineIn'],
  ],
  ['collection alone', ['ClickAndCollect'], ['ClickAndCollect', 'TakeAway'], ['ClickAndCollect']],
  ['delivery', ['Delivery', 'TakeAway'], ['Delivery', 'Delivery'], ['Delivery', 'Delivery']],
  ['no mode', [], ['ClickAndCollect', 'TakeAway'], []],
])('after a take-away, %s', (_, chosen, saving, legacy) => {
  [true, false].forEach((isSaving) => {
    const orderType = renderOrderType(isSaving);
    act(() => void orderType.current.setOrderType('ClickAndCollect', 'TakeAway'));
    act(() => void orderType.current.setOrderType(...chosen));

    const [modeType, serviceType] = isSaving ? saving : legacy;
    expect(orderType.current).toMatchObject({ modeType, serviceType });
  });
});

test('with state saving, a detour over delivery keeps how the order is collected', () => {
  const { setOrderType, setServiceType } = renderOrderType(true).current;
  act(() => {
    setOrderType('ClickAndCollect', 'TakeAway');
    setServiceType('Delivery');
    expect(setOrderType('Delivery')).toEqual({ modeType: 'Delivery', serviceType: 'Delivery' });
    setServiceType('DineIn');
    expect(setOrderType('ClickAndCollect')).toEqual({
      modeType: 'ClickAndCollect',
      serviceType: 'TakeAway',
    });
  });
  const record = getPersistentStorage(StoreName.OrderModeAndServiceType).getItem(
    StoreName.OrderModeAndServiceType,
  );
  expect(JSON.parse(record ?? '')).toEqual({ state: { modeType: 'ClickAndCollect' }, version: 1 });
});

test('in the global store, a text that is no mode changes nothing', () => {
  const orderType = renderOrderType(false);
  act(() => void orderType.current.setOrderType('ClickAndCollect', 'DineIn'));
  const notAMode: string = 'Pigeon';
  expect(() => orderType.current.setOrderType(notAMode as 'Delivery')).toThrow('Invalid modeType');
  expect(orderType.current).toMatchObject({ modeType: 'ClickAndCollect', serviceType: 'DineIn' });
});
