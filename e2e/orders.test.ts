/*
 * Checks the way from an order on the Orders tab to its handing over at the counter, above all
 * that a check-in is sent once and that its outcome is shown despite lost answers, reloads and
 * closing times. The tests work from both ends: they press in the page, and they change the
 * sandbox's world or add faults to it. What the services received is read with
 * `services.requests(CHECK_IN)`, which tells a check-in that was never sent from one whose answer
 * was lost.
 */
import type { Page } from '@playwright/test';

import type { Control } from '../sandbox/control';
import {
  atTheCounter,
  openAsMember,
  openLink,
  openMenuAsMember,
  tapTwice,
} from './harness/customerSteps';
import { expect, test } from './harness/test';

test.use(atTheCounter);

const CHECK_IN = '/dev/api/v3/baskets/W100234/recall';

/** Opens the Orders tab of a member with one order to collect. */
async function openOrders(page: Page, services: Control) {
  await openAsMember(page, services);
  await showOrders(page);
  // This text shows that the phone's place is known. The card is arranged anew at that moment, so
  // a press before it could miss the button.
  await page.getByText('We think you’re here!').waitFor();
}

const showOrders = (page: Page) => page.getByRole('tab', { name: 'Orders' }).click();
const checkIn = (page: Page) => page.getByRole('button', { name: 'Check in' });

/** Waits until the services have it: on a busy machine, that may take longer than what comes next. */
const checkInArrives = (services: Control) =>
  expect.poll(() => services.requests(CHECK_IN), { timeout: 60_000 }).not.toEqual([]);

test('two presses at the counter check an order in once, and tell its number', async ({
  page,
  services,
}) => {
  await openOrders(page, services);
  await checkIn(page).dblclick();
  await page.getByText('Check-in successful').waitFor();
  await page.getByText('#417', { exact: true }).waitFor();
  // Both clicks have been dealt with once the number shows, so a second request would be in this
  // list.
  expect(services.requests(CHECK_IN)).toHaveLength(1);

  // The phone remembers it.
  await page.reload();
  await showOrders(page);
  await page.getByText('Check-in successful').waitFor();
});

test('after closing time, a check-in takes the payment only if the customer insists', async ({
  page,
  services,
}) => {
  const { features, restaurants } = services.world();
  features.enableLiveOrderRestaurantDistance = 'false';
  // The restaurant of the order takes over the hours of Pier Kiosk, on which this test relies for
  // being closed.
  restaurants[0].hours = restaurants.find(({ name }) => name === 'Pier Kiosk')!.hours;
  // The press comes before the restaurant's hours.
  const sendHours = services.holdAnswer({ path: '/dev/api/v3/restaurants', times: 99 });
  await openAsMember(page, services);
  await showOrders(page);
  await checkIn(page).click();
  sendHours();
  await page.getByText('The order type you’ve chosen is closed right now').waitFor();
  // The press has been made, but the app must ask first: nothing may be sent until the customer
  // insists.
  expect(services.requests(CHECK_IN)).toHaveLength(0);
  await page.getByText('Yes, check in!').click();
  await page.getByText('Check-in successful').waitFor();
});

test('an order that is over stays so at a restaurant that doesn’t sell its product', async ({
  page,
  services,
}) => {
  const { menus, orders } = services.world();
  const { items } = menus.R101.ClickAndCollect.file;
  const burger = items.find(({ posItemId }) => posItemId === '1003')!;
  // Product and order are both changed before the app opens, so it doesn't see their earlier
  // state. The order then holds product 1003, which has no schedule left at R101.
  burger.disruptiveValue = { schedules: [] };
  Object.assign(orders[0].items[0], { posItemId: '1003', type: 'Single' });
  await openMenuAsMember(page, services);
  await showOrders(page);
  await page.getByText('Check in unavailable').waitFor();

  await openLink(page, 'doduzar://menu?modeType=ClickAndCollect&refid=R102');
  await page.getByText('Marina Quay').first().waitFor();
  // Waiting starts before the tab is opened, as an answer that came in between would be missed.
  // `finished()` then waits for the body, so the text is looked for after the new list has come.
  const list = page.waitForResponse(/\/orders\/M1001\//);
  await showOrders(page);
  await (await list).finished();
  await page.getByText('Check in unavailable').waitFor();
});

test('the second of two taps that close an alert presses nothing under it', async ({
  page,
  services,
  clock,
}) => {
  await openOrders(page, services);
  await page.context().setOffline(true);
  const pressed: string[] = [];
  // The listener calls this function by name, so it has to exist in the page first.
  await page.exposeFunction('notePress', (text: string) => pressed.push(text));
  // `root` is the element with that id, which browsers also offer as a global. Clicks rise to it
  // from whatever was hit inside, so an empty list means that neither tap pressed anything in the
  // app's own screens.
  await page.evaluate(
    `root.addEventListener('click', ({ target }) => notePress(target.innerText))`,
  );
  await tapTwice(page.getByRole('button', { name: 'Close' }), clock);
  expect(pressed).toEqual([]);
});

test('a check-in that loses its connection can be tried again once that is back', async ({
  page,
  services,
}) => {
  await openOrders(page, services);
  await page.context().setOffline(true);
  await page.getByText('Close').click();
  // Pressed while offline, so this try can't reach the services, and the second press below is the
  // one that counts.
  await checkIn(page).click();
  await page.getByText('We’re still checking you in').waitFor();
  await page.context().setOffline(false);
  // Only the restaurant can tell that the check-in never arrived.
  await page.getByText('we haven’t taken payment').waitFor();
  await page.getByText('Confirm').click();
  await checkIn(page).click();
  await page.getByText('Check-in successful').waitFor();
});

/** Lets the check-in arrive, and loses its answer with the connection. */
const loseAnswer = (page: Page) =>
  page.route(`**${CHECK_IN}`, async (route) => {
    // `fetch` lets the services receive and answer the request, but the page only sees it fail.
    // The connection goes before the abort, so the app is already offline when it learns of the
    // failure.
    await route.fetch();
    await page.context().setOffline(true);
    await route.abort();
    // Not awaited, so the route is done at once and the app spends about five seconds offline.
    setTimeout(() => void page.context().setOffline(false), 5000);
  });

/**
 * Each entry holds the end of a test's title, the trouble to set up before the press, and what
 * happens once the check-in has arrived. For the slow kitchen, `recall` is swapped for `status`,
 * which gives `/dev/api/v3/baskets/W100234/status`, and that address keeps telling `Recalling`.
 */
const troubles: [string, (page: Page, services: Control) => unknown, (page: Page) => unknown][] = [
  ['loses its answer', loseAnswer, () => {}],
  [
    'meets a slow kitchen',
    (_, services) =>
      services.addFault({
        path: CHECK_IN.replace('recall', 'status'),
        times: 999,
        answer: { body: { customerStatus: 'Recalling' } },
      }),
    () => {},
  ],
  [
    'ends with the app',
    (_, services) => services.addFault({ path: CHECK_IN, drop: 'answer' }),
    async (page) => {
      await page.reload();
      await showOrders(page);
    },
  ],
];

for (const [trouble, begin, goOn] of troubles) {
  test(`a check-in that ${trouble} leaves the order in sight, with its number`, async ({
    page,
    services,
  }) => {
    Object.assign(services.world().settings, { orderStatus: { timeout: '3000' } });
    await openOrders(page, services);
    await begin(page, services);
    await checkIn(page).click();
    // Without this wait, the reload of the last entry could cut the request off before the
    // services have it, and there would be no check-in to find again.
    await checkInArrives(services);
    await goOn(page);
    await page.getByText('Check-in successful').waitFor();
    await page.getByText('#417', { exact: true }).waitFor();
    // The check-in did arrive in all three cases, so telling the customer that no payment was
    // taken would be wrong.
    expect(await page.getByText('we haven’t taken payment').count()).toBe(0);
    expect(await page.getByTestId('RecentOrder:LiveOrderWrapper').count()).toBe(1);
  });
}

test('an app that was closed during a check-in shows what came of it', async ({
  page,
  services,
}) => {
  await openOrders(page, services);
  services.addFault({ path: CHECK_IN, delay: 60_000 });
  await checkIn(page).click();
  await checkInArrives(services);
  // The services have noted the request but hold it for a minute, so the reload comes before any
  // answer. The button must then be offered again.
  await page.reload();
  await showOrders(page);
  // The check-in never reached the restaurant.
  await checkIn(page).click();
  await page.getByText('Check-in successful').waitFor();
});

test('an order’s details stay open while it is handed over', async ({ page, services, clock }) => {
  await openOrders(page, services);
  await checkIn(page).click();
  await page.getByText('Check-in successful').waitFor();
  await page.getByText('View Complete Order Details').click();
  const total = page.getByText('Order Total');
  await total.waitFor();
  services.world().orders[0].customerStatus = 'Collected';
  // Set up before the clock moves, since the app's timers ask for the list while the 20 seconds
  // pass.
  const list = page.waitForResponse(/\/orders\/M1001\//);
  await clock.runFor(20_000);
  await (await list).finished();
  // Gives the app a further second of its own time to act on the new list. `isVisible()` answers
  // at once, so details that were going to close must have done so by then.
  await clock.runFor(1000);
  expect(await total.isVisible()).toBe(true);
  await page.getByRole('button', { name: 'Close' }).click();
  // Shows that the app did take in the collected order, and had only kept its details open.
  await page.getByText('No live orders').waitFor();
});
