import { store } from '#/core/globalStore/store';
import { setTokens as keepTokens } from '#/core/member/sessionStorage';
import { setTokens, setUser, type SessionTokens, type UserRecord } from '#/core/member/userSlice';

/**
 * Begins a member's session. The device has the tokens before anybody counts as signed in: what then
 * asks for rewards, discounts and addresses would go out without one. Without a record only the
 * session begins, and fetching the member signs them in.
 */
export async function beginSession(tokens: SessionTokens, user?: UserRecord) {
  await keepTokens(tokens);
  store.dispatch(setTokens(tokens.token, tokens.permanentToken));
  if (user) store.dispatch(setUser(user));
}
