// One bundle for the whole checkout: no code may be missing once a payment has begun.
export { BagChargeScreen } from '#/screens/checkout/bag/BagChargeScreen';
export { CollectCheckoutScreen } from '#/screens/checkout/collect/CollectCheckoutScreen';
export { BillingAddressEntryScreen } from '#/screens/checkout/billing/BillingAddressEntryScreen';
export { BillingAddressSelectionScreen } from '#/screens/checkout/billing/BillingAddressSelectionScreen';
export { PaymentCardSelectionScreen } from '#/screens/checkout/cards/PaymentCardSelectionScreen';
export { DeliveryCheckoutScreen } from '#/screens/checkout/delivery/DeliveryCheckoutScreen';
