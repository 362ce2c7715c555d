/** Why the phone's position is unknown. */
export const PositionErrorCode = {
  permissionDenied: 1,
  unavailable: 2,
  timeout: 3,
  noLocationServices: 4,
} as const;

export type PositionFailure = (typeof PositionErrorCode)[keyof typeof PositionErrorCode];

export class PositionError extends Error {
  constructor(
    readonly code: PositionFailure,
    message: string,
  ) {
    super(message);
  }
}
