import { buildSetting } from '../buildSetting';
import { isDailyProof, issueAccessToken } from '../checks';
import { refuse, type Route } from '../service';

/** The one REST call that needs no access token, since it hands them out. */
export const authTokenRoute: Route = {
  method: 'POST',
  path: '/api/v1/util/auth/token',
  handle: ({ headers, body }) => {
    const isOurs =
      isDailyProof(headers.auth) &&
      headers.userid === buildSetting('AUTH_USER_ID') &&
      headers.secret === buildSetting('AUTH_SECRET') &&
      isCredentialsGrant(body);
    if (!isOurs) return refuse(401, '401.invalidCredentials');
    return { headers: { access_token: issueAccessToken() }, body: {} };
  },
};

function isCredentialsGrant(body: unknown): boolean {
  const { scope, clientId, grantType } = Object(body);
  return (
    scope === 'app' && clientId === buildSetting('AUTH_CLIENT_ID') && grantType === 'credentials'
  );
}
