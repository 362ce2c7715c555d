import type * as Features from '#/core/config/features/featuresStore';
import type * as Initialisation from '#/core/feedback/initialisationStore';
import type * as Feedback from '#/core/platform/sdks/feedbackSdk';
import type * as JourneyFixture from '#/journeyFixture';

import { buildSettings } from '../app.config';
import { wifiLogInPage } from '../sandbox/control';
import type { Fault } from '../sandbox/control';
import type { Sandbox } from '../sandbox/sandbox';
import { connectToNetwork, startSandbox } from '../sandbox/testServer';

const EMAIL = 'robin.ashdown@example.test';
const PHONE = '07700900123';
const TOKEN = 'eyJhbGciOiJIUzI1NiIsInR5cCI6IkpXVCJ9';

/** Secrets and personal details, as they are written in requests and on the phone. */
const privateTexts = [
  EMAIL,
  PHONE,
  TOKEN,
  'Robin',
  'Ashdown',
  '12 High Street',
  'SA1 1AA',
  buildSettings.API_KEY,
  buildSettings.AUTH_SECRET,
  buildSettings.AUTH_SALT,
];

let sandbox: Sandbox;
let phone: typeof JourneyFixture;
let app: Awaited<ReturnType<typeof JourneyFixture.openApp>>;

beforeAll(async () => {
  sandbox = await startSandbox();
  // The app reads the services' address when its modules load.
  process.env.SANDBOX_ORIGIN = sandbox.origin;
  jest.resetModules();
  phone = jest.requireActual<typeof JourneyFixture>('./journeyFixture');
  // The new modules have replaced `fetch` by the phone's.
  connectToNetwork();

  const [robin] = sandbox.control.world().members;
  robin.permanentToken = TOKEN;
  robin.user.email = EMAIL;
  // The trackers are chosen when the app starts, by the stored features.
  jest
    .requireActual<typeof Features>('#/core/config/features/featuresStore')
    .useFeaturesStore.getState()
    .setFeatures({ events: { usabilla: 'true' } });
  app = await phone.openApp();
  await app.signIn(robin);
  await phone.waitFor(() => expect(app.screen.current.member.addresses).not.toEqual([]));
});
afterAll(async () => {
  await phone.closeApp();
  await sandbox.close();
});

const DELIVERY = '/dev/graphql/delivery';
const MEMBER = '/dev/graphql/member';

const refusal = (message: string): Fault['answer'] => ({
  body: { data: null, errors: [{ errorType: 'ValidationException', message }] },
});

function breakFeedback() {
  const { feedbackSdk } = jest.requireActual<typeof Feedback>('#/core/platform/sdks/feedbackSdk');
  jest.spyOn(feedbackSdk, 'sendEvent').mockImplementationOnce(() => {
    throw new Error(`No campaign for ${EMAIL}`);
  });
  jest
    .requireActual<typeof Initialisation>('#/core/feedback/initialisationStore')
    .useUsabillaInitialisationStore.getState()
    .setIsInitialised();
}

const screen = () => app.screen.current;

test.each<[string, string, Fault | (() => unknown), () => Promise<unknown>]>([
  [
    'a REST call refused in words',
    'RestaurantLoadRequestFail',
    {
      path: '/dev/api/v3/restaurants',
      answer: { status: 400, body: { message: `${EMAIL} has no restaurant`, phone: PHONE } },
    },
    () => screen().restaurants.setRestaurantMenu('R102'),
  ],
  [
    'a menu whose download breaks off',
    'FailedToFetchRestaurantMenu',
    { path: '/dev/menus', drop: 'answer', times: 3 },
    () => screen().restaurants.setRestaurantMenu('R102'),
  ],
  [
    'a mutation whose variables are quoted',
    'MemberCreateError',
    {
      path: MEMBER,
      answer: refusal(
        'Variable "$input" got invalid value { firstName: "Robin", addressLine1: "12 High Street" }; Field "firstName" is not defined.',
      ),
    },
    () => screen().member.createAddress({ addressLine1: '12 High Street', metadata: {} }),
  ],
  [
    'a look-up that quotes what it looked for',
    'OTPCheckEmail',
    {
      path: MEMBER,
      answer: refusal(`Can't serialize value: Unable to serialize \`${EMAIL}\` as a valid e-mail.`),
    },
    () => screen().member.checkEmailExists(EMAIL),
  ],
  [
    'a search without a connection',
    'FindAddressRequestFail',
    { path: DELIVERY, drop: 'request' },
    () => screen().delivery.searchForAddress('SA1 1AA'),
  ],
  [
    'an answer that is no JSON',
    'FindAddressRequestFail',
    { path: DELIVERY, answer: { ...wifiLogInPage, body: 'Ashdown, Robin' } },
    () => screen().delivery.searchForAddress('SA1 1AA'),
  ],
  [
    'a discount refused to a member',
    'DiscountServiceAddDiscountInstanceError',
    { path: '/dev/graphql/discounts', answer: { status: 403, body: { token: TOKEN } } },
    () =>
      screen().discounts.addDiscountInstance({
        discountType: 'BLUELIGHT',
        countryCode: 'GB',
        discountId: '1',
        surname: 'Ashdown',
      }),
  ],
  [
    'a saved address with a broken record',
    'MemberGetError',
    () => {
      sandbox.control.world().savedAddresses.M1001[0].metadata = 'Robin Ashdown';
    },
    () => screen().member.refetchAddresses(),
  ],
  [
    'an SDK that fails',
    'UsabillaUnknown',
    breakFeedback,
    () => screen().delivery.searchForAddress('Nowhere at all'),
  ],
  [
    'a guest for whom there is no access token',
    'OTPCheckEmail',
    async () => {
      await app.signOut();
      sandbox.control.addFault({ path: '/dev/api/v1/util/auth/token', answer: { status: 401 } });
    },
    () => screen().member.checkEmailExists(EMAIL),
  ],
])('%s reaches monitoring as %s, without a private detail', async (_, code, fault, act) => {
  const sdkCalls = globalThis.sdkCalls ?? [];
  const told = (since = 0) =>
    JSON.stringify(sdkCalls.slice(since).filter(({ sdk }) => sdk === 'monitoring'));
  const before = sdkCalls.length;
  if (typeof fault === 'function') await fault();
  else sandbox.control.addFault(fault);

  await phone.act(() => act().catch(() => {}));

  await phone.waitFor(() => expect(told(before)).toContain(`{"custom_error_code":"${code}"}`));
  expect(privateTexts.filter((text) => told().includes(text))).toEqual([]);
});
