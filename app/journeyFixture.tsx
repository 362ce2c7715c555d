import { act, cleanupAsync, renderHook, waitFor } from '@testing-library/react-native/pure';
import type { PropsWithChildren, ReactNode } from 'react';
import { Provider } from 'react-redux';

import { useOrderTotal } from '#/basket/totals/useOrderTotal';
import { useBasket } from '#/basket/useBasket';
import { useBasketInitialisation } from '#/basket/useBasketInitialisation';
import { useConfig } from '#/core/config/ConfigProvider';
import { persistor, store } from '#/core/globalStore/store';
import { fetchUser, removeUserAuth } from '#/core/member/memberCalls';
import { useMember } from '#/core/member/MemberProvider';
import { setTokens } from '#/core/member/sessionStorage';
import { useUser } from '#/core/member/UserProvider';
import { delay } from '#/core/time/delay';
import { useDiscounts } from '#/discounts/DiscountsProvider';
import { useMenuItem } from '#/menu/product/useMenuItem';
import { useOrder } from '#/orders/placing/useOrder';
import { useVexaDeliveryOrder } from '#/orders/placing/useVexaDeliveryOrder';
import { useRecentOrders } from '#/orders/recent/RecentOrdersProvider';
import { useV10MenuAdapter } from '#/orderState/activeMenuHooks';
import { useOrderTypeAdapter } from '#/orderState/activeOrderType';
import { useActiveRestaurantAdapter } from '#/orderState/activeRestaurant';
import { useRestaurantsAdapter } from '#/orderState/useRestaurantsAdapter';
import { usePayment } from '#/payments/usePayment';
import { usePromotions } from '#/promotions/PromotionsProvider';
import { DefaultProviderWrapper } from '#/providers/DefaultProviderWrapper';
import { useFindDeliveryAddressAndStore } from '#/restaurants/addresses/useFindDeliveryAddressAndStore';

import { switchApps } from '../jest/switchApps';
import type { SampleMember } from '../sandbox/data/members';

export { act, waitFor };

/** The hooks that the screens use, inside the app's own providers. */
function useScreens() {
  useBasketInitialisation();
  return {
    hasSyncedOnce: useConfig().hasSyncedOnce,
    user: useUser().user,
    member: useMember(),
    restaurants: useRestaurantsAdapter(),
    restaurant: useActiveRestaurantAdapter(),
    menu: useV10MenuAdapter(),
    orderType: useOrderTypeAdapter(),
    basket: useBasket(),
    order: useOrder(),
    deliveryOrder: useVexaDeliveryOrder(),
    payment: usePayment(),
    total: useOrderTotal(),
    discounts: useDiscounts(),
    promotions: usePromotions(),
    orders: useRecentOrders(),
    delivery: useFindDeliveryAddressAndStore(),
  };
}

type Product = Parameters<typeof useMenuItem>[0];

/** Opens a product's page; the functions do what a customer's presses do. */
function openProduct(product: Product) {
  const wrapper = ({ children }: PropsWithChildren) => (
    <Provider store={store}>{children}</Provider>
  );
  const { result: page } = renderHook(() => useMenuItem(product), { wrapper });

  return {
    page,
    goLarge: () => act(() => page.current.setSelectedLevel(2)),
    setQuantity: (quantity: number) => act(() => page.current.setQuantity(quantity)),

    choose(componentKey: string, name: string) {
      act(() => page.current.onChangePress(componentKey, ''));
      const choice = page.current.activeComponent?.items.find((item) => item.name === name);
      act(() => page.current.updateSelectedComponent(choice?.componentItemObjectKey ?? ''));
    },

    /** Adds modifiers to a product, and removes those that it has. */
    toggle(groupKey: string, ...names: string[]) {
      act(() => page.current.onCustomisePress(groupKey, ''));
      const wanted = page.current.activeModifiers?.options.filter(
        ({ name, quantity }) => names.includes(name) !== quantity.current > 0,
      );
      const keys = wanted?.map(({ modifierObjectKey }) => modifierObjectKey) ?? [];
      act(() => page.current.updateSelectedModifiers(keys));
    },
  };
}

/** Ends the app after it has stored everything. */
export async function closeApp() {
  await persistor.flush();
  await cleanupAsync();
  // The GraphQL clients end their queries a moment later.
  await delay(0);
}

/** Opens the app with what is stored on the phone. It has only the given screens. */
export async function openApp(screens?: ReactNode) {
  const leaveAndReturn = switchApps();
  const { result: screen } = renderHook(useScreens, {
    wrapper: ({ children }: PropsWithChildren) => (
      <DefaultProviderWrapper>
        {children}
        {screens}
      </DefaultProviderWrapper>
    ),
  });
  await waitFor(() => expect(screen.current.hasSyncedOnce).toBe(true));

  return {
    screen,
    leaveAndReturn,
    openProduct,

    signIn: ({ user, token, permanentToken }: SampleMember) =>
      act(async () => {
        await setTokens({ token, permanentToken });
        await fetchUser(user);
      }),

    signOut: () =>
      act(async () => {
        await removeUserAuth();
        screen.current.orders.clearOrders();
        screen.current.basket.emptyBasket();
      }),

    async collectFrom(refid: string) {
      await act(() => screen.current.restaurants.setRestaurantMenu(refid));
      act(() => void screen.current.orderType.setOrderType('ClickAndCollect', 'TakeAway'));
    },

    /** Chooses the first address of a postcode and a restaurant that delivers there. */
    async deliverTo(postcode: string) {
      const delivery = () => screen.current.delivery;
      await act(() => delivery().searchForAddress(postcode));
      // The first choice is the postcode, the second one the house.
      await act(() => delivery().selectCustomerAddress(delivery().foundAddresses[0]));
      await act(() => delivery().selectCustomerAddress(delivery().foundAddresses[0]));
      const [address] = delivery().foundAccurateAddresses;
      await act(() => delivery().selectCustomerAddress(address));
      await act(() => delivery().fetchStores(address));

      const restaurant = delivery().closestStores?.find((store) => store.deliveryQuote?.success);
      await act(() =>
        screen.current.restaurants.setRestaurantMenu(restaurant?.refid ?? '', 'Delivery'),
      );
      act(() => {
        delivery().setDeliveryQuote(restaurant?.deliveryQuote?.success ?? null);
        screen.current.orderType.setOrderType('Delivery');
      });
      return { address, restaurant };
    },

    addToBasket({ page }: Pick<ReturnType<typeof openProduct>, 'page'>) {
      const line = page.current.convertToBasketItem();
      if (!line) throw new Error('The product is not on the menu');
      act(() => screen.current.basket.addToBasket(line.menuItem, line.config));
    },

    /** Reserves the amount on the test card. */
    pay: (webOrderId: string, amount: string) =>
      act(() =>
        screen.current.payment.makePayment({ paymentMethod: { type: 'Card' }, amount, webOrderId }),
      ),

    /** The order as the checkout sends it. */
    buildOrder: () => act(() => screen.current.order.buildOrderRequestObject({ type: 'Card' })),
  };
}
