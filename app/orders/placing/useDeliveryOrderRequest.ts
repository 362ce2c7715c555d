import { basketSelectors } from '#/basket/basketSelectors';
import { convertBasketToDelivery } from '#/basket/lines/orderLines';
import {
  calculateDeliveryFees,
  getDeliveryFeeItems,
  useDeliveryFees,
} from '#/basket/totals/deliveryFees';
import { getOrderAmount } from '#/basket/totals/orderAmount';
import { useDrs } from '#/basket/totals/useDrs';
import { useShippingDiscounts } from '#/basket/totals/useShippingDiscounts';
import { EnvUtils } from '#/core/config/EnvUtils';
import { useBuildNumber } from '#/core/device/useBuildNumber';
import { store } from '#/core/globalStore/store';
import { useLatest } from '#/core/hooks/useLatest';
import { roundMoney } from '#/core/market/roundMoney';
import { userSlice } from '#/core/member/userSlice';
import type { OrderInput } from '#/orders/placing/deliveryOrderDocuments';
import { DeliveryOrderError } from '#/orders/placing/DeliveryOrderError';
import { toFeeItem, toOrderItem } from '#/orders/placing/deliveryOrderItems';
import { formatUKMobilePhone } from '#/orders/placing/formatUKMobilePhone';
import { mapPaymentMethod } from '#/orders/placing/paymentMethodName';
import { useOrderOriginAnnotations } from '#/orders/placing/useOrderOriginAnnotations';
import { getActiveRestaurantServiceAdapter } from '#/orderState/activeRestaurant';
import type { PaymentMethod } from '#/payments/paymentTypes';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import { getOrderDestination } from '#/restaurants/addresses/orderDestination';

/** What the customer enters at the delivery checkout. */
export type DeliveryCheckoutData = {
  firstName: string;
  lastName: string;
  contactNumber: string;
  driverInstructions?: string;
  paymentMethod: PaymentMethod;
};

/** Makes a delivery order of the basket. */
export function useDeliveryOrderRequest() {
  const { buildNumber } = useBuildNumber();
  const { getOrderOriginAnnotations } = useOrderOriginAnnotations();
  const getTerms = useLatest({
    quote: useFindRestaurantStore(({ deliveryQuote }) => deliveryQuote),
    fees: useDeliveryFees(),
    deposits: useDrs(),
    ...useShippingDiscounts(),
  });

  /** The current basket as an order to the chosen address. */
  async function buildOrderRequestObject(checkoutData: DeliveryCheckoutData): Promise<OrderInput> {
    const annotations = await getOrderOriginAnnotations();

    // From here on nothing may wait, or the order could mix two baskets or two quotes.
    const state = store.getState();
    const { quote, fees, deposits, calculateShippingDiscount } = getTerms();
    const { email, externaluserid: externalUserId } = userSlice.getUser(state) ?? {};
    const address = readAddress();
    if (!address || !quote || !externalUserId) {
      throw new Error('Required data is missing during VEXA delivery order creation');
    }
    const lines = convertBasketToDelivery(state);
    if (lines.length === 0) throw new DeliveryOrderError('Invalid basket items');
    if (fees.deliveryFee === undefined || !fees.deliveryFeePosItemId) {
      throw new DeliveryOrderError('Invalid delivery fee');
    }

    // Fees go by the prices before promotions, the customer pays those after them.
    const totals = basketSelectors.getBasketTotals(state);
    const shippingDiscount = calculateShippingDiscount(totals.total, fees.deliveryFee);
    const deliveryFees = calculateDeliveryFees(fees, totals.total, shippingDiscount?.value);
    const feeItems = getDeliveryFeeItems(fees, totals.total, shippingDiscount);
    const charges = {
      deposits: deposits.getTotalDrsForBasket(basketSelectors.getBasketItems(state)),
      deliveryFees,
    };

    return {
      refId: getActiveRestaurantServiceAdapter()?.refid ?? '',
      items: [
        ...deposits.processOrderPayloadForDrs(lines).map(toOrderItem),
        ...feeItems.map(toFeeItem),
      ],
      customer: {
        firstName: checkoutData.firstName,
        lastName: checkoutData.lastName,
        phone: formatUKMobilePhone(checkoutData.contactNumber),
        email,
        externalUserId,
      },
      address,
      driverInstructions: checkoutData.driverInstructions ?? '',
      payment: {
        subTotal: roundMoney(totals.subTotal).toFixed(2),
        total: getOrderAmount(totals, charges).toFixed(2),
        method: mapPaymentMethod(checkoutData.paymentMethod),
        deliveryFee: deliveryFees.toFixed(2),
      },
      origin: {
        name: 'App',
        version: buildNumber,
        ...(annotations && {
          deviceId: annotations.deviceId,
          location: annotations.location,
          os: annotations.originOS,
        }),
      },
      quoteId: quote.id,
    };
  }

  return { buildOrderRequestObject };
}

/** The address of the current order, also while the customer looks at another one. */
function readAddress(): OrderInput['address'] | undefined {
  const countryCode = EnvUtils.getEnvParam('countryCode');
  const { address, position } = getOrderDestination();
  if (!address || !countryCode) return undefined;
  const { latitude: lat, longitude: lon } = position;
  return {
    summaryLine: address.summaryline,
    line1: address.addressline1,
    line2: address.addressline2,
    city: address.posttown,
    postcode: address.postcode,
    countryCode,
    ...(lat && lon && { location: { lat, lon } }),
  };
}
