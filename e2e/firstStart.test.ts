/*
 * Tests that the app gets through a bad start: requests that fail or come late, and a browser that
 * refuses storage. Two tables of faults each feed a loop that makes one test per entry, with the
 * entry's key in its title, and hands the fault to the services before the page opens. The last
 * test sets no fault; it breaks the browser's storage instead and goes from a guest's first screen
 * to a paid order.
 */
import type { Fault } from '../sandbox/control';
import { payNow } from './harness/checkoutSteps';
import { openAsMember, press, typeInto } from './harness/customerSteps';
import { test } from './harness/test';

const UTIL = '/dev/api/v1/util';
const failure = { status: 500 };
/**
 * A GraphQL refusal sits in the body, as `data: null` beside `errors`, so the app has to notice it
 * there.
 */
const refusal = { body: { data: null, errors: [{ message: 'Try later' }] } };

const lost: Record<string, Fault> = {
  'the first access token': { path: `${UTIL}/auth/token`, answer: failure },
  'the settings': { path: `${UTIL}/settings`, answer: failure },
  'the features': { path: `${UTIL}/features`, answer: failure },
  'each picture': { path: '/dev/assets', times: 9, answer: failure },
  'the experiments': { path: '/dev/experiments.json', answer: failure },
  'the offers': { path: '/dev/graphql/promotions', operation: 'GetRewards', answer: refusal },
};

for (const [name, fault] of Object.entries(lost)) {
  test(`all is there though ${name} failed once`, async ({ page, services }) => {
    services.addFault(fault);
    await openAsMember(page, services);
    // An `img` whose download failed stays in the document with a `naturalWidth` of 0, so waiting
    // for the element alone would pass with a broken picture.
    await page.waitForFunction(() => {
      const picture = document.querySelector<HTMLImageElement>(
        '[data-testid="carousel:component"] img',
      );
      return picture && picture.naturalWidth > 0;
    });
    await page.getByRole('button', { name: 'Order now' }).first().waitFor();
    await page.getByText('Meal for Two').first().waitFor();
    await page.getByRole('tab', { name: 'Rewards' }).waitFor();
  });
}

const troubles: Record<string, Fault> = {
  'before the settings have come': { path: `${UTIL}/settings`, delay: 4000 },
  'while one look-up fails': { path: '/dev/graphql/location', answer: failure },
};

for (const [trouble, fault] of Object.entries(troubles)) {
  test(`a place that is typed ${trouble} is found`, async ({ page, services }) => {
    services.addFault(fault);
    await page.goto('/');
    await page.getByText('Enter a location').click();
    await typeInto(page.getByPlaceholder('Enter a location'), 'Swansea');
    await page.getByRole('menuitem', { name: 'Swansea' }).waitFor();
  });
}

test('who refuses all cookies can order', async ({ page }) => {
  // Runs before the page's own scripts, so it has to be added before `goto`. The harness disposes
  // of it after the test, before it clears the tab's storage, which would throw otherwise.
  await page.addInitScript(() => {
    const refuse = () => {
      throw new DOMException('No access', 'SecurityError');
    };
    // With a getter that throws, the mere mention of `localStorage` fails, not only a call such as
    // `getItem`.
    for (const name of ['localStorage', 'sessionStorage'])
      Object.defineProperty(window, name, { get: refuse });
    IDBFactory.prototype.open = refuse;
    // A lock request returns a promise, so this one is async and rejects, where `open` above
    // throws at once.
    LockManager.prototype.request = async () => refuse();
  });
  await page.goto('/');
  await page.getByText('Enter a location').click();
  await typeInto(page.getByPlaceholder('Enter a location'), 'Swansea');
  await page.getByRole('menuitem', { name: 'Swansea' }).click();
  await press(page, 'Select this restaurant');

  await page.getByRole('tab', { name: 'Menu' }).click();
  await press(page, 'Order for Pickup');
  await page.getByRole('radio', { name: 'Take away' }).click();
  await press(page, 'Select');
  await page.getByText('House Burger Meal').first().click();
  await press(page, /^Add to basket/);
  await press(page, 'No, thanks');
  await press(page, /View Basket/);
  await press(page, /Go to checkout/);

  await page.getByText('Login', { exact: true }).click();
  await typeInto(page.getByTestId('SignInEmail:EmailInput'), 'member@example.test');
  await typeInto(page.getByTestId('SignInEmail:PasswordInput'), 'Sandbox-1');
  await page.getByTestId('SignInEmail:LoginButton').click();
  await press(page, /Go to checkout/);
  await press(page, 'No, thanks');
  await page.getByText('Pay by Google Pay').click();
  await payNow(page);
});
