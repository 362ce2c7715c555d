import { createHash } from 'node:crypto';
import { once } from 'node:events';
import { get, type OutgoingHttpHeaders } from 'node:http';
import { setTimeout as wait } from 'node:timers/promises';
import { ApolloClient, gql, InMemoryCache } from '@apollo/client';
import { AUTH_TYPE } from 'aws-appsync-auth-link';

import { createRealTimeLink } from '#/core/graphql/realTimeLink';

import { buildSetting } from './buildSetting';
import { issueAccessToken } from './checks';
import { wifiLogInPage } from './control';
import type { SampleMember } from './data/members';
import type { Sandbox } from './sandbox';
import { startSandbox } from './testServer';

const SETTINGS = '/dev/api/v1/util/settings';

const robin: SampleMember = {
  user: {
    externaluserid: 'M1',
    firstName: 'Robin',
    lastName: 'Sample',
    email: 'robin@example.test',
    phone: null,
    isPhoneVerified: false,
    checkEmail: true,
    optIn: false,
    OptinNotification_pc: false,
    qrCode: '1',
    countrycode__c: 'GB',
  },
  password: 'Pass1234',
  identities: {},
  token: 'robins-token',
  permanentToken: 'robins-permanent-token',
  profile: {
    createdDate: '2026-01-01T00:00:00.000Z',
    updatedDate: '2026-01-01T00:00:00.000Z',
    orderChannelHistory: { ClickAndCollect: 1, Kiosk: 0, Delivery: 0, POS: 0, Drivethru: 0 },
  },
};

let sandbox: Sandbox;

beforeAll(async () => {
  sandbox = await startSandbox();
});

beforeEach(() => {
  sandbox.control.reset();
  sandbox.control.world().members.push(structuredClone(robin));
});

afterAll(() => sandbox.close());

const ask = (path: string, options: RequestInit = {}) =>
  fetch(sandbox.origin + path, {
    ...options,
    headers: { auth: issueAccessToken(), 'content-type': 'application/json', ...options.headers },
  });

function askForToken(day: number, secret = buildSetting('AUTH_SECRET')) {
  const midnight = new Date().setUTCHours(0, 0, 0, 0) + day * 24 * 60 * 60 * 1000;
  const proof = createHash('sha1')
    .update(midnight + buildSetting('AUTH_SALT') + secret)
    .digest('hex');
  return ask('/dev/api/v1/util/auth/token', {
    method: 'POST',
    headers: { auth: proof, userId: buildSetting('AUTH_USER_ID'), secret },
    body: JSON.stringify({
      scope: 'app',
      clientId: buildSetting('AUTH_CLIENT_ID'),
      grantType: 'credentials',
    }),
  });
}

describe('access', () => {
  test.each([
    ['no access token', { auth: '' }, 401, '401.invalidToken'],
    ['one that ran out', { auth: issueAccessToken(0) }, 403, '403.tokenExpired'],
    ['an unknown member', { authorization: 'stolen' }, 401, '401.invalidUserToken'],
    ['a known member', { authorization: robin.permanentToken }, 200, undefined],
  ])('%s', async (_, headers, status, message) => {
    const answer = await ask(SETTINGS, { headers });
    expect([answer.status, (await answer.json()).message]).toEqual([status, message]);
  });

  test("today's proof buys a token that opens the API, whatever side of midnight", async () => {
    for (const day of [-1, 0, 1]) {
      const auth = (await askForToken(day)).headers.get('access_token') ?? '';
      expect((await ask(SETTINGS, { headers: { auth } })).status).toBe(200);
    }
    expect((await askForToken(3)).status).toBe(401);
    expect((await askForToken(0, 'guessed')).status).toBe(401);
  });

  test('a sign-out ends the session', async () => {
    const body = JSON.stringify({ email: robin.user.email, password: robin.password });
    const signIn = await ask('/dev/api/v1/members/login', { method: 'POST', body });
    const headers = { authorization: signIn.headers.get('permanenttoken') ?? '' };
    expect((await ask('/dev/api/v1/members/M1', { headers })).status).toBe(200);

    const externaluserid = JSON.stringify({ externaluserid: 'M1' });
    await ask('/dev/api/v1/members/logout', { method: 'POST', headers, body: externaluserid });
    expect((await ask('/dev/api/v1/members/M1', { headers })).status).toBe(401);
  });

  test.each(['/..%2f..%2fpackage.json', '/dev/assets/fit-in/1x1/..%2fsandbox.ts'])(
    'no file outside the served folders: %s',
    async (path) => expect((await ask(path)).status).toBe(404),
  );
});

test('the settings name the services by the address that the caller used', async () => {
  const origin = sandbox.origin.replace('localhost', '127.0.0.1');
  const answer = await fetch(origin + SETTINGS, { headers: { auth: issueAccessToken() } });
  const { baseMenuURL, graphql } = await answer.json();
  expect(baseMenuURL).toBe(`${origin}/dev/menus`);
  expect(graphql.memberEndpoint).toBe(`${origin}/dev/graphql/member`);
});

test.each([
  ['features', { discounts: { student: 'true' } }, { employee: 'true', student: 'true' }],
  ['settings', { discounts: { student: '5' } }, { student: '5' }],
])('changed %s leave the others as they were', async (name, changes, discounts) => {
  const path = `/dev/api/v1/util/${name}`;
  const before = await (await ask(path)).json();
  await ask(`/dev/control/${name}`, { method: 'PUT', body: JSON.stringify(changes) });
  const after = await (await ask(path)).json();
  expect(after).toEqual({ ...before, discounts: { ...before.discounts, ...discounts } });
});

test("a menu's date reads the same in its record and in the file's header", async () => {
  const [{ refid }] = sandbox.control.world().restaurants;
  const body = JSON.stringify({ lastModified: '2026-03-01T10:20:30.456Z' });
  await ask(`/dev/control/menus/${refid}/Delivery`, { method: 'PUT', body });

  const record = await ask(`/dev/api/v3/restaurants/${refid}/menu?modeType=Delivery`);
  const { lastModifiedDate, menuUrl } = await record.json();
  const header = (await fetch(menuUrl, { method: 'HEAD' })).headers.get('last-modified') ?? '';
  expect(lastModifiedDate).toBe('2026-03-01T10:20:30.000Z');
  expect(new Date(header).toISOString()).toBe(lastModifiedDate);
});

test('an address is found step by step, and a restaurant quotes for it', async () => {
  const askDelivery = async (query: string) => {
    const headers = { 'x-api-key': buildSetting('DELIVERY_ENDPOINT_KEY') };
    const body = JSON.stringify({ query });
    const answer = await ask('/dev/graphql/delivery', { method: 'POST', headers, body });
    return (await answer.json()).data;
  };

  const found = await askDelivery('{ findAddress(address: "sa11aa") { id type count } }');
  const [{ id: group, count }] = found.findAddress;
  const { findAddress: rows } = await askDelivery(
    `{ findAddress(address: "sa11aa", pathfilter: "${group}") { id type } }`,
  );
  expect(rows).toHaveLength(count);

  const { retrieveAddress } = await askDelivery(
    `{ retrieveAddress(id: "${rows[0].id}", query: "") { latitude longitude } }`,
  );
  const [{ latitude, longitude }] = retrieveAddress;
  const { searchRestaurants } = await askDelivery(
    `{ searchRestaurants(search: { location: { lat: ${latitude}, lon: ${longitude} } }) {
      deliveryQuote { success { id } failure { code } }
    } }`,
  );
  expect(searchRestaurants[0].deliveryQuote).toEqual({
    success: { id: expect.any(String) },
    failure: null,
  });
});

test("another site's page learns nothing of what the services were asked", async () => {
  // `fetch` doesn't take the name of a host.
  async function askAs(headers: OutgoingHttpHeaders) {
    const [answer] = await once(
      get(`${sandbox.origin}/dev/control/requests`, { headers }),
      'response',
    );
    answer.resume();
    return answer.statusCode;
  }
  expect(await askAs({ origin: 'https://elsewhere.test' })).toBe(403);
  // Its owner can lead a name to this machine.
  expect(await askAs({ host: 'elsewhere.test' })).toBe(403);
  expect(await askAs({ host: '192.168.1.20:4000' })).toBe(200);
  expect(await askAs({ origin: sandbox.origin })).toBe(200);
});

describe('faults', () => {
  test('meet as many requests as they say, then the service answers again', async () => {
    sandbox.control.addFault({ path: SETTINGS, times: 2, answer: { status: 500 } });
    const states = [await ask(SETTINGS), await ask(SETTINGS), await ask(SETTINGS)];
    expect(states.map(({ status }) => status)).toEqual([500, 500, 200]);
  });

  test('a Wi-Fi page answers in the place of the service', async () => {
    sandbox.control.addFault({ path: '/dev/api', answer: wifiLogInPage });
    const answer = await ask(SETTINGS);
    expect([answer.status, answer.headers.get('content-type')]).toEqual([
      200,
      'text/html; charset=utf-8',
    ]);
  });

  test.each([
    ['request', 'Robin'],
    ['answer', 'Kim'],
  ] as const)('a lost %s leaves the name %s', async (drop, firstName) => {
    sandbox.control.addFault({ path: '/dev/api/v1/members', drop });
    const headers = { authorization: robin.permanentToken };
    const body = JSON.stringify({ firstName: 'Kim' });
    await expect(ask('/dev/api/v1/members/M1', { method: 'PUT', headers, body })).rejects.toThrow();
    const { user } = await (await ask('/dev/api/v1/members/M1', { headers })).json();
    expect(user.firstName).toBe(firstName);
  });
});

describe('real-time events', () => {
  const subscribe = (token: string) => {
    const link = createRealTimeLink({
      url: `${sandbox.origin}/dev/graphql/member`,
      region: 'eu-west-1',
      auth: { type: AUTH_TYPE.AWS_LAMBDA, token: () => token },
    });
    const devtools = { enabled: false };
    return new ApolloClient({ link, cache: new InMemoryCache(), devtools }).subscribe({
      query: gql`
        subscription MemberProfileUpdated($userId: ID!) {
          memberProfileUpdated(userId: $userId) {
            userId
            payload {
              updatedDate
            }
          }
        }
      `,
      variables: { userId: 'M1' },
    });
  };

  test("reach the app's own client, and only whom they are for", async () => {
    const push = (userId: string, updatedDate: string) =>
      sandbox.control.publish('member', 'memberProfileUpdated', {
        userId,
        payload: { updatedDate },
      });

    const heard = new Promise((resolve) => {
      const subscription = subscribe(robin.permanentToken).subscribe(({ data }) => {
        subscription.unsubscribe();
        resolve(data);
      });
    });
    while (push('M1', 'today') === 0) await wait(10);
    expect(push('M2', 'today')).toBe(0);
    expect(await heard).toMatchObject({
      memberProfileUpdated: { userId: 'M1', payload: { updatedDate: 'today' } },
    });
  });

  test.each([
    ['credentials', '?header=nonsense', undefined],
    ['a message', '', 'nonsense'],
  ])('%s that nobody can read end the connection, not the services', async (_, query, message) => {
    const address = `${sandbox.origin.replace('http', 'ws')}/dev/graphql/member/realtime${query}`;
    const socket = new WebSocket(address);
    await new Promise((resolve) => {
      if (message) socket.onopen = () => socket.send(message);
      socket.onerror = () => {};
      socket.onclose = resolve;
    });
    expect((await ask(SETTINGS)).status).toBe(200);
  });

  test('are refused to a stranger', async () => {
    const failure = await new Promise<Error | undefined>((resolve) => {
      subscribe('stolen').subscribe(({ error }) => resolve(error));
    });
    expect(JSON.stringify(failure?.cause)).toContain('UnauthorizedException');
  });
});
