/** The fees of a delivery order, each named as its row of the order total and its tooltip are. */
export const FeeType = {
  DeliveryFee: 'Delivery fee',
  ServiceFee: 'Service fee',
  SmallOrderFee: 'Small order fee',
  DrsFee: 'Deposit Return Scheme',
} as const;

export type FeeTypeName = (typeof FeeType)[keyof typeof FeeType];
