import { setTimeout as wait } from 'node:timers/promises';

import { store } from '#/core/globalStore/store';
import { fetchUser, removeUserAuth } from '#/core/member/memberCalls';
import { sendPendingLogout } from '#/core/member/pendingLogout';
import { getPermanentToken, setTokens } from '#/core/member/sessionStorage';
import { userSlice } from '#/core/member/userSlice';
import { RestClient } from '#/core/rest/RestClient';
import { restGet, restPost } from '#/core/rest/restRequest';

import { openServices } from '../../../jest/openServices';
import { wifiLogInPage } from '../../../sandbox/control';
import type { Fault } from '../../../sandbox/control';
import { createWorld } from '../../../sandbox/world';

const API = '/dev/api/v1';
const PING = `${API}/ping`;
const TOKEN_REQUEST = `${API}/util/auth/token`;

const sandbox = openServices();

beforeAll(() => restGet('/ping'));

const refusal = (status: number, message: string): Fault['answer'] => ({
  status,
  body: { message },
});
const page = (status: number): Fault['answer'] => ({ ...wifiLogInPage, status });

test.each<[string, Omit<Fault, 'path'>, unknown, number]>([
  ['no network', { drop: 'request' }, { error: true, message: '500.error' }, 0],
  [
    'a failure of the service',
    { answer: { status: 500, body: { message: 'x', field: 'email' } } },
    { error: true, status: 500, message: 'x', field: 'email' },
    0,
  ],
  [
    'a failure without a body',
    { answer: { status: 503, body: '' } },
    { error: true, message: '500.error' },
    0,
  ],
  [
    'an error page',
    { answer: page(403) },
    { error: true, status: 403, message: 'global.accessDenied' },
    0,
  ],
  [
    "a Wi-Fi's log-in page",
    { answer: page(200) },
    { error: true, status: 200, message: 'global.accessDenied' },
    0,
  ],
  ['an access token refused once', { answer: refusal(401, '401.invalidToken') }, {}, 1],
  ['an access token run out', { answer: refusal(403, '403.tokenExpired') }, {}, 1],
  [
    'an access token refused for good',
    { answer: refusal(401, '401.invalidToken'), times: 9 },
    { error: true, status: 401, message: '401.invalidToken' },
    1,
  ],
  [
    'another refusal',
    { answer: refusal(401, '401.other') },
    { error: true, status: 401, message: '401.other' },
    0,
  ],
])('%s', async (_, fault, result, renewals) => {
  sandbox.control.addFault({ path: PING, ...fault });

  expect(await restGet('/ping')).toEqual(result);
  expect(sandbox.control.requests(TOKEN_REQUEST)).toHaveLength(renewals);
});

test.each<[string, Fault['answer'], string]>([
  ['refused', refusal(401, '401.invalidToken'), '401.invalidToken'],
  ["answered by a Wi-Fi's log-in page", wifiLogInPage, '500.error'],
])('a renewal that is %s fails the call, once', async (_, answer, message) => {
  sandbox.control.addFault({ path: PING, answer: refusal(403, '403.tokenExpired') });
  sandbox.control.addFault({ path: TOKEN_REQUEST, answer, times: 9 });

  expect(await restGet('/ping')).toMatchObject({ error: true, message });
  expect(sandbox.control.requests().map(({ path }) => path)).toEqual([PING, TOKEN_REQUEST]);
});

test('the first requests wait for an access token', async () => {
  delete RestClient.httpInstance.defaults.headers.common.auth;
  expect(await Promise.all([restGet('/ping'), restGet('/ping')])).toEqual([{}, {}]);
  const paths = sandbox.control.requests().map(({ path }) => path);
  expect(paths).toEqual([TOKEN_REQUEST, PING, PING]);
});

test('a phone whose clock is on another day gets an access token, too', async () => {
  const yesterday = new Date(Date.now() - 24 * 60 * 60 * 1000).toUTCString();
  const answer = { ...refusal(401, '401.invalidCredentials'), headers: { Date: yesterday } };
  sandbox.control.addFault({ path: PING, answer: refusal(403, '403.tokenExpired') });
  sandbox.control.addFault({ path: TOKEN_REQUEST, answer });
  expect(await restGet('/ping')).toEqual({});
});

test('requests refused together share one renewal, even with a late one', async () => {
  // Each path is refused once, so that a repeated call can't use up the refusal of another.
  const answer = refusal(401, '401.invalidToken');
  sandbox.control.addFault({ path: PING, answer });
  sandbox.control.addFault({ path: `${API}/util/features`, answer });
  sandbox.control.addFault({ path: `${API}/util/upsells`, answer, delay: 100 });

  const calls = ['/ping', '/util/features', '/util/upsells'].map((path) => restGet(path));

  expect(await Promise.all(calls)).toMatchObject([{}, { collect: 'true' }, expect.any(Array)]);
  expect(sandbox.control.requests(TOKEN_REQUEST)).toHaveLength(1);
});

test('a repeated request carries the new token and the same body', async () => {
  const path = `${API}/members/activation`;
  sandbox.control.addFault({ path, answer: refusal(401, '401.invalidToken') });

  await restPost('/members/activation', { email: 'sam@example.com' });

  const [first, second] = sandbox.control.requests(path);
  expect(second?.body).toEqual({ email: 'sam@example.com' });
  expect(second?.headers.auth).not.toBe(first?.headers.auth);
});

test.each([
  [
    'both session headers',
    { token: 'a', permanenttoken: 'b' },
    { token: 'a', permanentToken: 'b' },
  ],
  ['only one of them', { token: 'a' }, {}],
])('a sign-in answered with %s', async (_, headers, session) => {
  sandbox.control.addFault({ path: PING, method: 'POST', answer: { headers, body: { id: 1 } } });
  expect(await restPost('/ping', {})).toEqual({ id: 1, ...session });
});

test('a cancelled call never calls its callback, but its promise settles', async () => {
  const callback = jest.fn();
  const options = { signal: AbortSignal.abort() };

  await RestClient.get('/ping', options, callback);

  expect(callback).not.toHaveBeenCalled();
  expect(await restGet('/ping', options)).toMatchObject({ error: true });
});

test('a refused token without a member is removed, and requests work without it', async () => {
  await setTokens({ token: 'short', permanentToken: 'refused' });

  const answers = await Promise.all([restGet('/util/settings'), restGet('/util/features')]);
  expect(answers).not.toContainEqual(expect.objectContaining({ error: true }));

  await restGet('/ping');
  expect(sandbox.control.requests(PING)).toHaveLength(1);
  expect(await getPermanentToken()).toBeNull();
});

describe('a member', () => {
  const [{ user, token, permanentToken }] = createWorld().members;
  const record = `${API}/members/${user.externaluserid}`;

  beforeEach(async () => {
    await setTokens({ token, permanentToken });
    store.dispatch(userSlice.setUser(user));
  });
  afterEach(() => void store.dispatch(userSlice.logout()));

  test('who signs out without a connection leaves no open session', async () => {
    const path = `${API}/members/logout`;
    const sentTokens = () =>
      sandbox.control.requests(path).map(({ headers }) => headers.authorization);
    sandbox.control.addFault({ path, drop: 'request' });
    await removeUserAuth();
    while (sentTokens().length === 0) await wait(10);
    await wait(50);

    await sendPendingLogout();
    await sendPendingLogout();
    expect(sentTokens()).toEqual([permanentToken, permanentToken]);
    expect(sandbox.control.world().members[0].permanentToken).not.toBe(permanentToken);
  });

  test('is signed out with their token, which no later call carries', async () => {
    await restGet('/ping');
    await removeUserAuth();
    await restGet('/ping');

    const sent = sandbox.control
      .requests()
      .map(({ path, headers }) => [path, headers.authorization]);
    expect(sent).toContainEqual([`${API}/members/logout`, permanentToken]);
    expect(sent.filter(([path]) => path === PING)).toEqual([
      [PING, permanentToken],
      [PING, undefined],
    ]);
    expect(userSlice.getUser(store.getState())).toBeNull();
  });

  test('whose token is refused is reported after the caller has heard', async () => {
    sandbox.control.addFault({ path: PING, answer: refusal(401, '401.invalidUserToken') });
    const heard: unknown[] = [];

    await RestClient.get('/ping', {}, (result) => {
      heard.push(result, userSlice.getTokenIsInvalid(store.getState()));
    });

    expect(heard).toEqual([{ error: true, status: 401, message: '401.invalidUserToken' }, false]);
    expect(userSlice.getTokenIsInvalid(store.getState())).toBe(true);
  });

  test('who signed in since is not troubled by the refusal of an older token', async () => {
    const answer = refusal(401, '401.invalidUserToken');
    sandbox.control.addFault({ path: PING, answer, delay: 100 });
    const late = restGet('/ping');
    while (sandbox.control.requests(PING).length === 0) await wait(10);
    await setTokens({ token: 'short', permanentToken: 'newer' });
    await late;
    await wait(10);
    expect(userSlice.getTokenIsInvalid(store.getState())).toBe(false);
  });

  test('keeps a session that begins while a request of the last member still waits', async () => {
    delete RestClient.httpInstance.defaults.headers.common.auth;
    sandbox.control.addFault({ path: TOKEN_REQUEST, delay: 100 });
    sandbox.control.addFault({ path: PING, answer: refusal(401, '401.invalidUserToken') });
    const late = restGet('/ping');
    await removeUserAuth();
    await setTokens({ token: 'short', permanentToken: 'newer' });
    await late;
    expect(await getPermanentToken()).toBe('newer');
  });

  test.each<[string, Fault['answer'], string | undefined]>([
    ['a new record', { body: { user: { ...user, firstName: 'Alex' } } }, 'Alex'],
    ['a failure', { status: 500, body: { user: { ...user, firstName: 'Alex' } } }, user.firstName],
    ['no record', { body: {} }, user.firstName],
  ])('refreshed with %s', async (_, answer, firstName) => {
    sandbox.control.addFault({ path: record, answer });
    await fetchUser(user);
    expect(userSlice.getUser(store.getState())?.firstName).toBe(firstName);
  });

  test('does not come back with an answer that arrives after the sign-out', async () => {
    sandbox.control.addFault({
      path: record,
      delay: 50,
      answer: { body: { user } },
    });
    const refresh = fetchUser(user);
    await removeUserAuth();
    await refresh;
    expect(userSlice.getUser(store.getState())).toBeNull();
  });
});
