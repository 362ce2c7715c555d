/*
 * Checks that faulty answers from the services don't stop a member from paying. Each walk lists
 * damages, which are applied to real answers on their way to the page, before a basket is filled
 * and paid for at the discounted price. The last test makes the discounts fail altogether, ends
 * the fault and presses for another try. Damage has to be set up before the app opens, as it only
 * touches requests made afterwards.
 */
import type { Page } from '@playwright/test';

import type { Control } from '../../sandbox/control';
import { payNow } from '../harness/checkoutSteps';
import { chooseRestaurantIn, openAsMember, openLink, press } from '../harness/customerSteps';
import { expect, test } from '../harness/test';

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- it may hold anything
type Answer = any;
/**
 * The path may stand anywhere in the address. The change alters the parsed answer in place, and
 * what it returns is ignored.
 */
type Damage = [path: string, change: (answer: Answer) => unknown];

const PROMOTIONS = '/graphql/promotions';
const DISCOUNTS = '/graphql/discounts';
const RESTAURANTS = '/restaurants/all';
const MENUS = '/menus/';

/** A record of a list that has a field. */
const having = (field: string, list: Answer) => list.find((each: Answer) => each[field]);

/**
 * Turns the value of each rule into text in place, so that 10 becomes '10'.
 */
const writeOutValues = (rules: Answer) =>
  rules.forEach((rule: Answer) => Object.assign(rule, { value: String(rule.value) }));

/**
 * Throws when the menu has no item of type Meal, so a changed sandbox menu shows up here and not
 * as damage that silently does nothing.
 */
const firstChoiceOfMeal = (items: Answer) =>
  items.find((item: Answer) => item.type === 'Meal').mealComponents[0].componentItemGroups[0]
    .componentItems[0];

/** Each walk meets several wrong records at once, as long as none hides another. */
const walks: [string, Damage[]][] = [
  [
    'a null in each list',
    [
      [PROMOTIONS, ({ data }) => data.activeRewards?.unshift(null)],
      [PROMOTIONS, ({ data }) => data.pastRewards?.records.unshift(null)],
      [DISCOUNTS, ({ data }) => data.viewDiscountDetails?.discountRules.unshift(null)],
      [DISCOUNTS, ({ data }) => data.viewDiscountDetails?.discountInstances.unshift(null)],
      ['/graphql/member', ({ data }) => data.getAddresses?.unshift(null)],
      ['/graphql/payments', ({ data }) => data.getSavedCards?.unshift(null)],
      ['/orders/', ({ records }) => records?.[0].items.unshift(null)],
      [RESTAURANTS, (all) => all.unshift(null)],
      [MENUS, ({ items }) => items.unshift(null)],
    ],
  ],
  [
    'records that lack a field, or hold a wrong one',
    [
      [
        PROMOTIONS,
        ({ data }) => Object.assign(data.activeRewards?.[0] ?? {}, { expiryDate: null }),
      ],
      [DISCOUNTS, ({ data }) => writeOutValues(data.viewDiscountDetails.discountRules)],
      [RESTAURANTS, (all) => (all[1].hours[0].monday.open = '10:30')],
      [RESTAURANTS, (all) => delete all[2].hours],
      [RESTAURANTS, (all) => delete all[3].geolocation],
      [MENUS, ({ items }) => delete having('disruptiveValue', items).disruptiveValue.schedules],
      [MENUS, ({ items }) => delete firstChoiceOfMeal(items).prices],
      [MENUS, ({ tradeups }) => delete tradeups.categoryTradeups[0].categories],
    ],
  ],
];

/** Changes what the services answer, on its way to the app. */
async function damage(page: Page, damages: Damage[]) {
  await page.route(/\/dev\/(graphql|api|menus)\//, async (route) => {
    const url = route.request().url();
    // One answer can meet several damages. They run in the order of the list, each on what the one
    // before has left.
    const changes = damages.filter(([path]) => url.includes(path));
    // A HEAD request has no body to parse. Like addresses without damage, it goes on to whichever
    // handler or server would have had it.
    if (changes.length === 0 || route.request().method() === 'HEAD') return route.fallback();
    const response = await route.fetch();
    const json: Answer = await response.json();
    for (const [, change] of changes) change(json);
    // Status and headers stay those of the real answer, and only the body is replaced.
    await route.fulfill({ response, json });
  });
}

/** From the home screen to a full basket. */
async function fillBasket(page: Page, services: Control) {
  await openAsMember(page, services);
  await page.getByRole('tab', { name: '1 Orders' }).waitFor();
  await chooseRestaurantIn(page, 'Swansea');
  await openLink(page, 'doduzar://menu/product/1003?add');
}

/** The order is a burger of 5.80, less the tenth that the member is given. */
async function pay(page: Page, services: Control) {
  await press(page, /Go to checkout/);
  await press(page, 'No, thanks');
  await page.getByText('Pay by Google Pay').click();
  await payNow(page);
  // A tenth of 5.80 is 0.58, which leaves 5.22. The list must also have exactly this one entry, so
  // a second payment would fail here.
  expect(services.world().payments).toMatchObject([{ amount: '5.22' }]);
}

for (const [name, damages] of walks) {
  test(`an order is paid for in spite of ${name}`, async ({ page, services }) => {
    await damage(page, damages);
    await fillBasket(page, services);
    await pay(page, services);
  });
}

test('discounts that can’t be loaded are told, and had at the next try', async ({
  page,
  services,
}) => {
  const path = `/dev${DISCOUNTS}`;
  // The high count keeps the fault in place through the app's own repeated requests, until it is
  // ended below.
  services.addFault({ path, answer: { status: 400 }, times: 999 });
  await fillBasket(page, services);
  await page.getByText('We couldn’t load any discounts').waitFor();
  services.endFaults();
  // The app may be asking once more by itself, and takes the button away with an answer.
  const sendAnswer = services.holdAnswer({ path, times: 999 });
  const tryAgain = page.getByText('Try again');
  await tryAgain.click();
  // The button goes while the answer is still held back, so it is the new attempt that removes it
  // and not the result.
  await tryAgain.waitFor({ state: 'detached' });
  sendAnswer();
  await page.getByText('Blue light discount Active').waitFor();
  // Expects 5.22 again, which shows that the discount loaded late is really taken off the price.
  await pay(page, services);
});
