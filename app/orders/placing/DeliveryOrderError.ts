import type { GraphQLFormattedError } from 'graphql';

const names = { error: 'OrderError', timeout: 'OrderTimeout', unknown: 'OrderUnknown' } as const;

/**
 * A delivery order that failed. By its `name` it was refused ("OrderError"), wasn't accepted in time
 * ("OrderTimeout"), or may be made and paid without anybody able to say ("OrderUnknown").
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
