import type { DiscountResult } from '#/basket/basketTypes';

export enum OrderErrorCode {
  UserFirstNameMissing = 1005,
  UserLastNameMissing = 1006,
  UserEmailMissing = 1007,
  UserExternalUserIdMissing = 1008,
  OrderInjectionFailure = 1010,
  OrderStatusTimeout = 1011,
  OrderCreationFailed = 1012,
}

const defaultMessages: Record<OrderErrorCode, string> = {
  [OrderErrorCode.UserFirstNameMissing]: 'firstName is missing',
  [OrderErrorCode.UserLastNameMissing]: 'lastName is missing',
  [OrderErrorCode.UserEmailMissing]: 'email is missing',
  [OrderErrorCode.UserExternalUserIdMissing]: 'externaluserid is missing',
  [OrderErrorCode.OrderInjectionFailure]: 'order failed to inject',
  [OrderErrorCode.OrderStatusTimeout]: 'order status poll timeout',
  [OrderErrorCode.OrderCreationFailed]: 'failed to create the order',
};

/** An order that was not made, or that may not have been. */
export class OrderError extends Error {
  override readonly name = 'OrderError';

  constructor(
    readonly code: OrderErrorCode,
    message?: string | null,
  ) {
    super(message || defaultMessages[code]);
  }
}

type Refusal = { code?: string | null; message: string; errors: DiscountResult[] };

/** A basket that the basket service refuses; the message can be the key of a text. */
export class BasketValidationError extends Error {
  override readonly name = 'BasketValidationError';
  readonly code?: string | null;
  /** Names the discount for which the service refuses the basket. */
  readonly errors: DiscountResult[];

  constructor({ code, message, errors }: Refusal) {
    super(message);
    this.code = code;
    this.errors = errors;
  }
}

/** Whether a basket is refused because its restaurant has closed, whatever it holds. */
export const isRestaurantClosed = (error: unknown) =>
  error instanceof BasketValidationError && error.code === 'RestaurantClosed';
