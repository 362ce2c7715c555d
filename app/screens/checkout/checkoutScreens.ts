// Loaded as one: no code may be missing once somebody has begun to pay.
export { BagChargeScreen } from '#/screens/checkout/bag/BagChargeScreen';
export { CollectCheckoutScreen } from '#/screens/checkout/collect/CollectCheckoutScreen';
