import { readMemberToken, RestClient } from '#/core/rest/RestClient';

/** Which token authorises a client's operations. */
export const AuthTokenType = {
  /** A fresh API access token for each operation. */
  Guest: 'guest',
  /** The member's permanent token. */
  User: 'user',
} as const;

export type TokenType = (typeof AuthTokenType)[keyof typeof AuthTokenType];

/** The token of that type; null if it is a member's and nobody is signed in. */
export async function getTokenByType(type: TokenType): Promise<string | null> {
  return type === AuthTokenType.Guest ? RestClient.fetchNewAccessToken() : readMemberToken();
}

/** The context of an operation that needs an API access token instead of the member's token. */
export const attachApiAccessTokenContext = { attachApiAccessToken: true };
