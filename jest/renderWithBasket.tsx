import { act, render, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren, ReactElement } from 'react';
import { Provider } from 'react-redux';
import { create } from 'zustand';

import { basketSlice } from '#/basket/basketSlice';
import { BasketContext } from '#/basket/service/BasketProvider';
import type { BasketService } from '#/basket/service/useBasketService';
import { createEventTracking } from '#/core/analytics/createEventTracking';
import type { EventParams } from '#/core/analytics/EventTracker';
import { EventTrackingContext } from '#/core/analytics/EventTrackingProvider';
import { ConfigContext } from '#/core/config/ConfigProvider';
import type { RemoteFeatures } from '#/core/config/features/featuresStore';
import { store } from '#/core/globalStore/store';
import { UserProvider } from '#/core/member/UserProvider';
import { mergeDeep } from '#/core/records/mergeDeep';
import { DiscountsContext } from '#/discounts/DiscountsProvider';
import type { DiscountService } from '#/discounts/useDiscountService';

import { syncedConfig } from './syncedConfig';
import { createSettings } from '../sandbox/data/remoteConfig';

type Surroundings = {
  features?: RemoteFeatures;
  /** Laid over the sandbox's. */
  settings?: Record<string, unknown>;
  discounts?: Partial<DiscountService>;
  basketService?: Partial<BasketService>;
};

const readConfiguration = ({ features, settings = {} }: Surroundings) =>
  syncedConfig(mergeDeep({}, createSettings(), settings), features);

/** The basket of the global store, with the services' answers at hand. */
function surroundBasket(initial: Surroundings) {
  const useSurroundings = create(() => initial);
  const events: [name: string, params?: EventParams][] = [];
  const tracking = createEventTracking([
    { name: 'test', trackEvent: async (name, params) => void events.push([name, params]) },
  ]);
  store.dispatch(basketSlice.setBasketConfig(readConfiguration(initial).basketConfig));

  function Providers({ children }: PropsWithChildren) {
    const surroundings = useSurroundings();
    const discounts = {
      discountRules: [],
      discountInstances: [],
      isFetching: false,
      ...surroundings.discounts,
    } as unknown as DiscountService;
    const basketService = {
      isValidating: false,
      isCheckingOut: false,
      ...surroundings.basketService,
    } as BasketService;
    return (
      <Provider store={store}>
        <ConfigContext value={readConfiguration(surroundings)}>
          <EventTrackingContext value={tracking}>
            <BasketContext value={{ basketService }}>
              <DiscountsContext value={discounts}>
                <UserProvider>{children}</UserProvider>
              </DiscountsContext>
            </BasketContext>
          </EventTrackingContext>
        </ConfigContext>
      </Provider>
    );
  }

  const change = (changes: Surroundings) => act(() => useSurroundings.setState(changes));
  return { Providers, events, change };
}

/** Runs a hook in these surroundings, which the test can change. */
export function renderWithBasket<Result>(useHook: () => Result, initial: Surroundings = {}) {
  const { Providers, ...controls } = surroundBasket(initial);
  const { result } = renderHook(useHook, { wrapper: Providers });
  return { result, ...controls };
}

/** Draws an element in the same surroundings. */
export function renderElementWithBasket(element: ReactElement, initial: Surroundings = {}) {
  const { Providers, ...controls } = surroundBasket(initial);
  render(element, { wrapper: Providers });
  return controls;
}
