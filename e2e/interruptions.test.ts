/*
 * Drives the app in a browser through lost connections, scripts and fonts that fail to load, and
 * sessions that the services no longer accept, and checks that it recovers or leads the customer
 * on. Where a fault has to meet the start, it is set before the page opens, as a route only
 * catches requests made after it. The session tests change the member's `permanentToken` in the
 * sandbox's world, so the token that the app got at sign-in no longer fits. `memberPresses` brings
 * the app to one press before the request to be refused, and the loop below it makes a test of
 * each entry.
 */
import type { Page } from '@playwright/test';

import { skipOnboarding } from '../scripts/helpers/chromium';
import { signInAddress } from '../scripts/helpers/signInAddress';
import { openAsMember, press, typeInto } from './harness/customerSteps';
import { failFirst } from './harness/failFirst';
import { expect, test } from './harness/test';

const homeTab = (page: Page) => page.getByRole('tab', { name: 'Home' });

/** Opens the app as a customer who has been here before. */
async function openAgain(page: Page, address = '/') {
  await skipOnboarding(page);
  await page.goto(address);
}

test('a lost connection is told until it is back, or closed', async ({ page }) => {
  const notice = page.getByText('connection issues');
  await openAgain(page);
  // The connection must drop under a running app here, not during its start, which the next test
  // covers.
  await homeTab(page).waitFor();

  await page.context().setOffline(true);
  await notice.waitFor();
  await page.context().setOffline(false);
  await notice.waitFor({ state: 'hidden' });

  // The connection stays lost from here on, so only the press on Close can hide the notice this
  // time.
  await page.context().setOffline(true);
  await page.getByText('Close').click();
  await notice.waitFor({ state: 'hidden' });
});

test('a start that loses its connection goes on once it is back', async ({ page }) => {
  // The first scripts that are asked for after the start.
  await failFirst(page, /(__common|MainStack)-/, 2);
  await openAgain(page);
  await homeTab(page).waitFor();
});

test('a page that loses one of its own scripts starts once it can be had', async ({ page }) => {
  await page.route(/index-/, (route) => route.abort());
  await openAgain(page);
  // `goto` returns after the page's load event, by which time the first request has been aborted.
  // The test doesn't reload, so the page itself has to ask again.
  await page.unrouteAll();
  await homeTab(page).waitFor();
});

test('texts that lost their fonts have them once they can be had', async ({ page }) => {
  await page.route(/woff2/, (route) => route.abort());
  await openAgain(page);
  await homeTab(page).waitFor();
  await page.unrouteAll();
  // A face that failed keeps the status `error`, so a later success may belong to a second face.
  // Hence each face only needs one of its family and weight that is loaded: a failed one of weight
  // 700 passes once another 700 of that family is there.
  await page.waitForFunction(() => {
    const faces = [...document.fonts];
    const isLoaded = (face: FontFace) =>
      faces.some(
        ({ family, weight, status }) =>
          family === face.family && weight === face.weight && status === 'loaded',
      );
    return faces.every(isLoaded);
  });
});

test('the app goes on where another site was, though Firefox loses what React tells itself', async ({
  page,
}) => {
  await openAgain(page);
  // React's scheduler goes on with its work by posting itself a message. `click()` runs its
  // handlers at once, while `postMessage` does nothing, so a message sent for this press is lost.
  await page.getByRole('tab', { name: 'More' }).evaluate((tab: HTMLElement) => {
    const { postMessage } = MessagePort.prototype;
    MessagePort.prototype.postMessage = () => {};
    tab.click();
    setTimeout(() => {
      // The real method has to be back before the event, or the work that the event sets off would
      // be lost too. `persisted` is what a browser sets when it shows a page from its back/forward
      // cache.
      MessagePort.prototype.postMessage = postMessage;
      window.dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true }));
    }, 100);
  });
  await page.getByText('Message centre').waitFor();
});

test('a screen that loses its connection shows once it is back', async ({ page }) => {
  await failFirst(page, /RecentOrdersScreen-/, 2);
  await openAgain(page);
  await page.getByRole('tab', { name: 'Orders' }).click();
  await page.getByText('Log in to see your orders here').waitFor();
});

test('a screen whose script never comes is asked for anew', async ({ page, clock }) => {
  // Only the first address is silent.
  await page.route(/RecentOrdersScreen-\w+\.js$/, () => {});
  await openAgain(page);
  await page.getByRole('tab', { name: 'Orders' }).click();
  // An unanswered request brings no error, so only time can tell that it is lost, and the clock is
  // moved instead of waiting a minute. A second request gets through if its address no longer ends
  // in `.js`, for example because of a query.
  await clock.fastForward(60_000);
  await page.getByText('Log in to see your orders here').waitFor();
});

test('a member whom the services refuse during the splash is signed out and goes on from the home tab', async ({
  page,
  services,
}) => {
  const [member] = services.world().members;
  await openAgain(page, signInAddress(member));
  await homeTab(page).waitFor();

  member.permanentToken = 'another';
  await page.goto('/');
  await page.getByText('Session Expired').waitFor();
  // The alert about a lost connection waits for its turn.
  await page.context().setOffline(true);
  // The alert may only be closed once the page itself knows that it is offline, or the next notice
  // might not be due yet.
  await page.waitForFunction(() => !navigator.onLine);
  await page.getByText('OK').click();
  await page.getByText('connection issues').waitFor();
  await page.context().setOffline(false);
  await page.getByText('connection issues').waitFor({ state: 'hidden' });
  expect(await homeTab(page).getAttribute('aria-selected')).toBe('true');
  // The session ends once the internet can be reached again, which the app finds out a little later.
  const logouts = () => services.requests('/dev/api/v1/members/logout');
  while (logouts().length === 0) await page.waitForTimeout(100);
  expect(logouts()).toHaveLength(1);

  await page.reload();
  await homeTab(page).waitFor();
  // `count()` doesn't wait, so a refusal that comes late is given time to show before the alert is
  // counted.
  await page.waitForLoadState('networkidle');
  expect(await page.getByText('Session Expired').count()).toBe(0);
});

test('a session that ends during onboarding leads back to it', async ({ page, services }) => {
  const [member] = services.world().members;
  await page.goto(signInAddress(member));
  await page.getByText('Use my location').waitFor();

  member.permanentToken = 'another';
  await page.goto('/');
  await page.getByText('Session Expired').waitFor();
  await page.getByText('OK').click();
  await page.getByText('Session Expired').waitFor({ state: 'hidden' });
  await page.getByText('Use my location').click();
});

/** Presses that only members can make, up to the last one. */
const memberPresses: Record<string, (page: Page) => Promise<void>> = {
  'Save changes': async (page) => {
    await page.getByText('Account information').click();
    await typeInto(page.getByTestId('TextInput:FirstName'), 'x');
  },
  Submit: async (page) => {
    await page.getByText('Discounts').click();
    await page.getByText('Apply Staff discount').click();
    await typeInto(page.getByPlaceholder('Enter your Staff ID'), 'STAFF01');
  },
  'Share reward': async (page) => {
    await page.getByRole('tab', { name: 'VEXA Rewards' }).click();
    await press(page, /Free Fries/);
    // Else the request for the code would be the first to be refused.
    await page.getByTestId('QrCode:DisplayedCode').waitFor();
  },
};

// The key serves twice, in the test's title and as the name of the button to press.
for (const [name, prepare] of Object.entries(memberPresses)) {
  test(`a session that has ended is all that “${name}” tells`, async ({ page, services }) => {
    await openAsMember(page, services);
    await page.getByRole('tab', { name: 'More' }).click();
    await prepare(page);
    // Changed only after the preparation, so that the requests made on the way there are still
    // accepted.
    services.world().members[0].permanentToken = 'another';
    await press(page, name);
    await page.getByText('Session Expired').waitFor();
    await press(page, 'OK');
    // An alert of the failed press itself would be a second dialog, left over after OK.
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
  });
}
