import { createContext, useContext, useEffect, useEffectEvent, useState } from 'react';
import type { PropsWithChildren } from 'react';
import { useStore } from 'zustand';

import { useAppConfigurationStore } from '#/core/config/appConfigurationStore';
import { useConfig } from '#/core/config/ConfigProvider';
import { useAskAgain } from '#/core/device/useAskAgain';
import { useReturnToForeground } from '#/core/device/useReturnToForeground';
import { store } from '#/core/globalStore/store';
import { tabIndicatorsSlice } from '#/core/globalStore/tabIndicatorsSlice';
import { logError } from '#/core/logging/logger';
import { useDisplayPrice } from '#/core/market/useDisplayPrice';
import { useUser } from '#/core/member/UserProvider';
import { ScreenNames } from '#/core/ScreenNames';
import { useDiscounts } from '#/discounts/DiscountsProvider';
import { listPayments, usePayments } from '#/orders/inDoubt/paymentLedger';
import { getOrderDetail, loadRecents } from '#/orders/orderCalls';
import type {
  DeliveryOrderSupportInfo,
  RecentOrderEntry,
  RecentOrdersAnswer,
  RecentOrderSummary,
} from '#/orders/orderRecords';
import { mapToOrderSummary } from '#/orders/orderSummary';
import { orderStatusPredicates } from '#/orders/recent/liveOrderRules';
import { createMemberOrders } from '#/orders/recent/memberOrders';
import { withOrdersInDoubt } from '#/orders/recent/recentOrdersState';
import type { RecentOrdersState } from '#/orders/recent/recentOrdersState';
import { useReorder } from '#/orders/recent/useReorder';
import { withDisruptiveValues } from '#/orders/recent/withDisruptiveValues';
import { useKnownProducts } from '#/orderState/activeMenuHooks';
import { SERVICE_TYPE } from '#/orderState/orderTypes';
import { useRestaurantsAdapter } from '#/orderState/useRestaurantsAdapter';

type RecentOrders = RecentOrdersState &
  ReturnType<typeof createMemberOrders>['operations'] &
  ReturnType<typeof useReorder> & {
    /** Adds an order that has just been paid; fails when its details can't be had. */
    setNewOrder: (webOrderNumber: string, serviceType: string) => Promise<void>;
    /** How the latest load of the list ended; absent before the first has ended. */
    outcome?: 'read' | 'failed';
    /** Key of the home screen's text about the first live order. */
    getLiveOrderHeaderTitle: () => string | null;
    /** The delivery order whose support sheet is open. */
    supportForOrder: DeliveryOrderSupportInfo | null;
    setSupportForOrder: (order: DeliveryOrderSupportInfo | null) => void;
  };

/** Between two looks at what the restaurant has done with an order, in milliseconds. */
const NEWS_INTERVAL = 20 * 1000;

/** Empty outside the provider, where no screen asks. */
export const RecentOrdersContext = createContext({} as RecentOrders);

export const useRecentOrders = () => useContext(RecentOrdersContext);

type Props = PropsWithChildren<{
  fetchRecentsService?: (
    externaluserid: string,
  ) => Promise<RecentOrdersAnswer | undefined> | undefined;
  displayPrice?: (amount: string | number | undefined, countryCode: string) => string | undefined;
  fetchOrderDetailService?: (
    externaluserid: string,
    webOrderNumber: string,
  ) => Promise<RecentOrderSummary> | undefined;
}>;

function describeLiveOrder(entry: RecentOrderEntry | undefined): string | null {
  if (!entry) return null;
  if (orderStatusPredicates.isDeliveryModeType(entry.order.modeType)) {
    return 'recents.DeliveryLiveHomeTitle';
  }
  return `recents.${entry.serviceType}${entry.isCheckedIn ? 'CheckedIn' : 'Live'}HomeTitle`;
}

/** Keeps the member's orders for the whole app, the live ones across restarts. */
export function RecentOrdersProvider({
  fetchRecentsService,
  displayPrice: displayPriceInstead,
  fetchOrderDetailService,
  children,
}: Props) {
  const { user } = useUser();
  const displayPrice = useDisplayPrice();
  const countryCode = useAppConfigurationStore(
    ({ appConfigurations }) => appConfigurations.countryCode,
  );
  const { vexaDeliveryFees, bagTaxPosItemIds, foundationPosItemId } = useConfig();
  const { discountRules } = useDiscounts();
  const products = useKnownProducts();
  const { getARestaurant } = useRestaurantsAdapter();
  const [supportForOrder, setSupportForOrder] = useState<DeliveryOrderSupportInfo | null>(null);

  // Made once, so that effects of the screens can depend on the operations.
  const [memberOrders] = useState(() =>
    createMemberOrders({
      fetchRecents: (externaluserid) =>
        fetchRecentsService?.(externaluserid) ?? loadRecents(externaluserid),
      fetchOrder: (externaluserid, webordernumber) =>
        fetchOrderDetailService?.(externaluserid, webordernumber) ??
        getOrderDetail({ externaluserid, webordernumber }).catch((error: unknown) => {
          // Its card goes by what the phone knows until the list can be had.
          const paid = listPayments().find((each) => each.webordernumber === webordernumber);
          if (!paid) throw error;
          logError(error);
          return paid.order;
        }),
    }),
  );
  const ordersInDoubt = usePayments().filter(({ told }) => !told);
  const { last: lastAnswer, outcome } = useStore(memberOrders.answer);

  const memberId = user?.externaluserid;
  useEffect(() => {
    void memberOrders.meetMember();
    // The sheet shows a member's address and phone number.
    return () => setSupportForOrder(null);
  }, [memberOrders, memberId]);

  // A restaurant may have cancelled an order, or handed it out.
  useReturnToForeground(() => void memberOrders.operations.refreshRecentOrders());
  useAskAgain(outcome === 'failed', memberOrders.operations.refreshRecentOrders);

  const toSummary = (order: RecentOrderSummary) =>
    mapToOrderSummary(withDisruptiveValues(order), {
      formatPrice: (amount, countryCode) =>
        displayPriceInstead?.(amount, countryCode) ?? displayPrice(amount, { countryCode }),
      fees: vexaDeliveryFees,
      discountRules,
      bagTaxPosItemIds,
      foundationPosItemId,
      products,
    });
  const state = withOrdersInDoubt(
    useStore(memberOrders.orders),
    ordersInDoubt.map(({ order, serviceType, gateway }) => ({
      order: toSummary({ ...order, serviceType }),
      doubt: gateway === 'yes' ? 'acceptance' : 'payment',
    })),
  );
  const reorder = useReorder(state.pastOrders);

  // No event tells when the customer has the meal in hand, and may order the next, or when the till
  // has given an order its number, which customers need at the drive-thru.
  const isNewsDue = state.activeOrders.some(
    ({ isCheckedIn, serviceType, order }) =>
      isCheckedIn || (serviceType === SERVICE_TYPE.DRIVE_THRU && !order.posOrderNumber),
  );
  useEffect(() => {
    if (!isNewsDue) return;
    const { refreshRecentOrders } = memberOrders.operations;
    const timer = setInterval(() => void refreshRecentOrders(), NEWS_INTERVAL);
    return () => clearInterval(timer);
  }, [isNewsDue, memberOrders]);

  const showAnswer = useEffectEvent(() => memberOrders.takeInAnswer(toSummary));
  // The discount rules, the fees and the menu can arrive after the orders that they help to show. With
  // the customer's country, the money changes of those that name none.
  const hasRules = Boolean(discountRules?.length);
  useEffect(
    () => showAnswer(),
    [lastAnswer, vexaDeliveryFees, products.length, hasRules, countryCode],
  );

  const liveCount = state.activeOrders.length;
  useEffect(() => {
    store.dispatch(tabIndicatorsSlice.setTabIndicator(ScreenNames.tabRecents, liveCount || null));
  }, [liveCount]);

  return (
    <RecentOrdersContext
      value={{
        ...state,
        ...memberOrders.operations,
        ...reorder,
        outcome,
        setNewOrder: (webOrderNumber, serviceType) =>
          memberOrders.setNewOrder(webOrderNumber, serviceType, {
            findRestaurant: getARestaurant,
            toSummary,
          }),
        getLiveOrderHeaderTitle: () => describeLiveOrder(state.activeOrders[0]),
        supportForOrder,
        setSupportForOrder,
      }}
    >
      {children}
    </RecentOrdersContext>
  );
}
