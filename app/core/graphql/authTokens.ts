import { getPermanentToken } from '#/core/member/sessionStorage';
import { RestClient } from '#/core/rest/RestClient';

/** Whose token authorises a client's operations. */
export const AuthTokenType = {
  /** A fresh API access token for each operation. */
  Guest: 'guest',
  /** The member's stored permanent token. */
  User: 'user',
} as const;

export type TokenType = (typeof AuthTokenType)[keyof typeof AuthTokenType];

/** Null while no member is signed in. */
export async function getTokenByType(type: TokenType): Promise<string | null> {
  return type === AuthTokenType.Guest ? RestClient.fetchNewAccessToken() : getPermanentToken();
}

/** Goes into the context of an operation that needs an API access token in place of the member's. */
export const attachApiAccessTokenContext = { attachApiAccessToken: true };
