import { store } from '#/core/globalStore/store';
import { setTokens as keepTokens } from '#/core/member/sessionStorage';
import { userSlice, type SessionTokens, type UserRecord } from '#/core/member/userSlice';

/**
 * Begins a member's session. The tokens are stored before the member counts as signed in, as the
 * requests for rewards, discounts and addresses that follow need them. Without `user` the member
 * counts as signed in only once `fetchUser` has loaded the record.
 */
export async function beginSession(tokens: SessionTokens, user?: UserRecord) {
  await keepTokens(tokens);
  store.dispatch(userSlice.setTokens(tokens.token, tokens.permanentToken));
  if (user) store.dispatch(userSlice.setUser(user));
}
