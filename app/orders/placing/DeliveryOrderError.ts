import type { GraphQLFormattedError } from 'graphql';

const names = { error: 'OrderError', timeout: 'OrderTimeout', unknown: 'OrderUnknown' } as const;

/**
 * A delivery order that failed. Its `name` tells how: "OrderError" when it was refused,
 * "OrderTimeout" when it wasn't accepted in time, "OrderUnknown" when it may be made and paid all
 * the same.
 */
export class DeliveryOrderError extends Error {
  override readonly name: (typeof names)[keyof typeof names];

  constructor(message: string, detail = '', kind: keyof typeof names = 'error') {
    super(detail ? `${message}: ${detail}` : message);
    this.name = names[kind];
  }

  static fromGraphQlErrors(message: string, errors: readonly GraphQLFormattedError[]) {
    const details = errors.map((error) => error.message).join(', ');
    return new DeliveryOrderError(message, `Error calling GraphQL endpoint: ${details}`);
  }
}
