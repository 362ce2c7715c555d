/** The most addresses that a member can save. */
export const MAX_ADDRESS_COUNT = 20;
