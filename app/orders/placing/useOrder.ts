import { basketSelectors } from '#/basket/basketSelectors';
import { convertBasketToOrder } from '#/basket/lines/orderLines';
import { getDiscountReferences } from '#/basket/service/CollectBasketInput';
import type { CollectBasketInput, DiscountLine } from '#/basket/service/CollectBasketInput';
import { OrderError, OrderErrorCode } from '#/basket/service/OrderError';
import { getPaymentAmounts } from '#/basket/totals/orderAmount';
import { useDrs } from '#/basket/totals/useDrs';
import { EnvUtils } from '#/core/config/EnvUtils';
import { useBuildNumber } from '#/core/device/useBuildNumber';
import { useRavelin } from '#/core/device/useRavelin';
import { store } from '#/core/globalStore/store';
import { useLatest } from '#/core/hooks/useLatest';
import { readMemberId } from '#/core/member/readMemberId';
import { userSlice } from '#/core/member/userSlice';
import type { UserRecord } from '#/core/member/userSlice';
import { platformName } from '#/core/platform/app/platformName';
import type { DiscountInstance } from '#/discounts/discountTypes';
import { awaitOrderStatus } from '#/orders/status/awaitOrderStatus';
import { findCollectOutcome } from '#/orders/status/collectStatus';
import { toVerdict } from '#/orders/status/orderOutcome';
import { getOrderStatus } from '#/orders/orderCalls';
import type { OrderStatusResponse } from '#/orders/orderRecords';
import { createOrder } from '#/orders/placing/createOrder';
import { mapPaymentMethod } from '#/orders/placing/paymentMethodName';
import { toPennies } from '#/orders/placing/toPennies';
import { getServiceTypeAdapter } from '#/orderState/activeOrderType';
import { getActiveRestaurantServiceAdapter } from '#/orderState/activeRestaurant';
import { SERVICE_TYPE } from '#/orderState/orderTypes';
import type { PaymentMethod } from '#/payments/paymentTypes';

/** For members without a number; the till wants one. */
const NO_PHONE = '07000000000';

/** The steps of a collect order: request, creation, and the wait until the restaurant has it. */
export function useOrder() {
  const { buildNumber } = useBuildNumber();
  const { getDeviceId } = useRavelin();
  const getDeposits = useLatest(useDrs());

  /** The current basket as an order; fails with an `OrderError` when something is missing. */
  async function buildOrderRequestObject(
    paymentMethod: PaymentMethod,
  ): Promise<CollectBasketInput> {
    const originDeviceId = await getDeviceId();

    // From here on nothing may wait, or the order could mix two baskets.
    const state = store.getState();
    const { discounts, promotions } = state.Basket;
    const basketItems = basketSelectors.getBasketItems(state);
    const { processOrderPayloadForDrs, getTotalDrsForBasket } = getDeposits();
    const items = [
      ...processOrderPayloadForDrs(convertBasketToOrder(state)).map(toPennies),
      ...getDiscountLines(discounts),
    ];
    if (basketItems.length === 0) {
      throw new OrderError(OrderErrorCode.OrderCreationFailed, 'No basket items');
    }

    return {
      refid: getActiveRestaurantServiceAdapter()?.refid ?? '',
      customer: toCustomer(userSlice.getUser(state)),
      payment: {
        ...getPaymentAmounts(basketSelectors.getBasketTotals(state), {
          deposits: getTotalDrsForBasket(basketItems),
          discountTotal: basketSelectors.getDiscountTotal(state),
        }),
        method: mapPaymentMethod(paymentMethod),
      },
      modeType: 'ClickAndCollect',
      serviceType:
        EnvUtils.getEnvParam('ordering.skipServiceTypeInjection') === 'true'
          ? SERVICE_TYPE.TAKEAWAY
          : getServiceTypeAdapter(),
      items,
      origin: 'App',
      originVersion: buildNumber,
      originDeviceId,
      originOS: platformName,
      discounts: getDiscountReferences(discounts, promotions),
    };
  }

  return { buildOrderRequestObject, createOrder, pollOrderStatus };
}

function toCustomer(user: UserRecord | null): CollectBasketInput['customer'] {
  const { firstName, lastName, email, externaluserid: externalUserId, phone } = user ?? {};
  if (!firstName) throw new OrderError(OrderErrorCode.UserFirstNameMissing);
  if (!lastName) throw new OrderError(OrderErrorCode.UserLastNameMissing);
  if (!email) throw new OrderError(OrderErrorCode.UserEmailMissing);
  if (!externalUserId) throw new OrderError(OrderErrorCode.UserExternalUserIdMissing);
  return { firstName, lastName, phone: phone ?? NO_PHONE, email, externalUserId, notes: '' };
}

/** The line by which the till takes off the member's discount. */
function getDiscountLines([discount]: DiscountInstance[]): DiscountLine[] {
  const rule = discount?.discountDetails;
  if (!rule) return [];
  return [
    {
      type: 'Single',
      isOffer: false,
      isReward: false,
      name: rule.name,
      // The till expects these two ids swapped.
      productId: rule.posItemId ?? null,
      posItemId: rule.productId,
      posPromoId: rule.posPromoId,
      parentId: null,
      price: 0,
      quantity: 1,
      modifiers: [],
      components: [],
    },
  ];
}

/** Waits until the restaurant has a paid order; fails with an `OrderError`. */
async function pollOrderStatus(webOrderNumber: string): Promise<OrderStatusResponse> {
  const externalUserId = readMemberId();
  const outcome = await awaitOrderStatus({
    read: () => getOrderStatus({ externalUserId, webOrderNumber }),
    judge: (answer) => toVerdict(findCollectOutcome(answer)),
  });
  switch (outcome.verdict) {
    case 'success':
      return outcome.answer;
    case 'failure':
      throw new OrderError(OrderErrorCode.OrderInjectionFailure);
    case 'undecided':
    case 'unknown':
      throw new OrderError(OrderErrorCode.OrderStatusTimeout);
  }
}
