import { issueAccessToken } from './checks';
import type { Sandbox } from './sandbox';
import { startSandbox } from './testServer';

let sandbox: Sandbox;

beforeAll(async () => {
  sandbox = await startSandbox();
});
beforeEach(() => sandbox.control.reset());
afterAll(() => sandbox.close());

async function post(path: string, body: object) {
  const answer = await fetch(`${sandbox.origin}/dev${path}`, {
    method: 'POST',
    headers: {
      auth: issueAccessToken(),
      // GraphQL services take a guest's token here, REST calls only a member's.
      ...(path.startsWith('/graphql') && { authorization: issueAccessToken() }),
      'content-type': 'application/json',
      countrycode: 'IE',
    },
    body: JSON.stringify(body),
  });
  return { status: answer.status, body: await answer.json() };
}

async function sendCode(phoneNumber: string) {
  const query = `mutation($phoneNumber: String!) {
    generateOTP(phoneNumber: $phoneNumber, sessionId: "device-1") { success translationKey wait }
  }`;
  return (await post('/graphql/authorizer', { query, variables: { phoneNumber } })).body.data;
}

async function checkCode(phoneNumber: string, otpToken: string) {
  const query = `mutation($phoneNumber: String!, $otpToken: String!) {
    verifyOTP(phoneNumber: $phoneNumber, otpToken: $otpToken) { success retryRemaining }
  }`;
  const { body } = await post('/graphql/authorizer', {
    query,
    variables: { phoneNumber, otpToken },
  });
  return body.data.verifyOTP;
}

const ana = {
  firstName: 'Ana',
  lastName: 'Ward',
  email: 'Ana@example.test',
  password: 'Secret-12',
};

test('a new member registers with a verified number and confirms the address by e-mail', async () => {
  const phone = '+447700900777';
  const details = { ...ana, phone, sessionId: 'device-1' };
  expect(await post('/api/v1/members/register', details)).toMatchObject({
    status: 400,
    body: { message: { msg: 'otp.invalidRequest' } },
  });

  await sendCode(phone);
  expect(await checkCode(phone, '000000')).toEqual({ success: false, retryRemaining: 2 });
  expect(await checkCode(phone, '900777')).toMatchObject({ success: true });
  const { body } = await post('/api/v1/members/register', details);
  expect(body.user).toMatchObject({ checkEmail: false, phone, countrycode__c: 'IE' });
  expect(await post('/api/v1/members/register', details)).toMatchObject({
    body: { message: { msg: 'signUp.registrationFailedMessage' } },
  });

  const [activation] = sandbox.control.world().inbox;
  await fetch(activation.link!);
  const signIn = await post('/api/v1/members/login', ana);
  expect(signIn.body.user).toMatchObject({ externaluserid: 'M1101', checkEmail: true });
});

test('a forgotten password is replaced through a link in the inbox', async () => {
  const email = 'member@example.test';
  await post('/api/v1/members/forgotpassword', { email });
  const [{ link = '' }] = sandbox.control.world().inbox;
  const choose = (password: string) =>
    fetch(link, { method: 'POST', body: new URLSearchParams({ password }) });
  expect((await choose('short')).status).toBe(400);
  expect((await choose('Better & longer')).status).toBe(200);
  const signIn = (password: string) => post('/api/v1/members/login', { email, password });
  expect((await signIn('Sandbox-1')).status).toBe(401);
  expect((await signIn('Better & longer')).status).toBe(200);
});

test('a provider vouches for its people, and Apple tells their names once', async () => {
  const choose = (choice: string) => post('/pages/people/apple', { choice });
  const { body: nia } = await choose('nia');
  expect(nia).toMatchObject({ firstName: 'Nia', email: 'nia@example.test' });
  expect((await choose('nia')).body).not.toHaveProperty('firstName');

  const identity = { provider: 'apple', providerToken: nia.token, providerUserId: nia.userId };
  expect((await post('/api/v3/members/login', identity)).status).toBe(404);
  const stolen = { ...identity, providerToken: 'made-up' };
  expect((await post('/api/v3/members/login', stolen)).status).toBe(401);

  const { body } = await post('/api/v3/members/register', { ...nia, ...identity });
  expect(body.user.checkEmail).toBe(true);
  expect((await post('/api/v3/members/login', identity)).body.user).toEqual(body.user);
});

test('the fourth code for one number is refused', async () => {
  const answers = [1, 2, 3, 4].map(() => sendCode('+353850000999'));
  const refused = (await Promise.all(answers)).filter(({ generateOTP }) => !generateOTP.success);
  expect(refused).toMatchObject([{ generateOTP: { translationKey: 'otp.errorOTPExceedLimit' } }]);
});
