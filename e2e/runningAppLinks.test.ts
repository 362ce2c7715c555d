/*
 * Hands links to the app while it runs, without loading the page anew, and checks where they lead.
 * A script put in before the app starts catches the app's own listener for links, and `follow`
 * calls it from then on. The tests follow links from several states of an order, over open
 * dialogs, during loading and around an expired session. They watch two things above all: that a
 * link opens what it names, and that a basket isn't lost without the customer's consent.
 */
import type { Page } from '@playwright/test';

import type { Control } from '../sandbox/control';
import { reward } from '../sandbox/data/rewards';
import { goToCollectCheckout, startDelivery } from './harness/checkoutSteps';
import { openAsMember, openLink, openMenuAsMember, press, typeInto } from './harness/customerSteps';
import { expect, test } from './harness/test';

/** What only the page of each link says. The first leads to a tab that nobody has opened yet. */
const links = {
  'offers/loyalty/offer/O2': 'Lemon & Herb Wrap with a side and a drink.',
  'offers/loyalty/reward/R2': 'A regular portion with your next order.',
  'more/message_centre/MC-2': /^From next month a few of the rules/,
  'more/help': /^Got a question or query about our menu/,
  'menu/category/40': 'Sweet Potato Fries',
  'menu/product/1001': 'Beef, cheddar and house sauce in a toasted bun',
  recents: '#W100201',
};

/** Has the phone hand links to the running app, which browsers can't. */
const catchListener = (page: Page) =>
  page.addInitScript(() => {
    // Kept before it is replaced, as the new method needs it to do the real work.
    const { add } = Set.prototype;
    Object.assign(Set.prototype, {
      add(this: Set<unknown>, value: unknown) {
        // The listener is recognised by its function name as it is added to a set, so renaming
        // that function leaves `openLink` unset. `Object(value)` lets null and undefined through
        // without an error, and a listener added later replaces the earlier one.
        if (Object(value).name === 'onReceiveURL') Object.assign(window, { openLink: value });
        // Passes on the set itself, so that the app's own listeners stay registered and chained
        // calls still work.
        return add.call(this, value);
      },
    });
  });

/**
 * Throws if the app hasn't registered its listener yet, so a page has to be open before a link is
 * followed.
 */
const follow = (page: Page, link: string) =>
  page.evaluate((url) => Reflect.get(window, 'openLink')({ url }), `doduzar://${link}`);

/**
 * Screens that lie behind may keep their text in the document, so hidden matches are passed over.
 */
const inSight = (page: Page, text: string | RegExp) =>
  page.getByText(text).filter({ visible: true }).first();

const see = (page: Page, text: string | RegExp) => inSight(page, text).waitFor({ timeout: 20_000 });

/**
 * Returns only when the basket's button shows, so that a link followed next meets an order that is
 * already begun.
 */
async function fillDelivery(page: Page, services: Control) {
  await startDelivery(page, services);
  await press(page, 'Increase quantity');
  await press(page, /Add to basket/);
  await press(page, 'No, thanks');
  await page.getByRole('button', { name: /View Basket/ }).waitFor();
}

type State = [bringAbout: (page: Page, services: Control) => Promise<unknown>, basket: string];

/** How to get there, and what the basket says then. */
const states: Record<string, State> = {
  'a restaurant is chosen': [openMenuAsMember, 'There are no items in your basket'],
  'a delivery is in the basket': [fillDelivery, 'Your delivery order'],
  'the checkout is open': [goToCollectCheckout, 'People also added'],
  'both order modes share a menu': [
    (page, services) => {
      // Must be set before the delivery is started, as that opens the app.
      Object.assign(services.world().features, { enableMenuStateSaving: 'false' });
      return fillDelivery(page, services);
    },
    'Your delivery order',
  ],
};

// An init script only affects pages loaded after it, so it goes in before a test opens the app.
test.beforeEach(({ page }) => catchListener(page));

for (const [state, [bringAbout, basket]] of Object.entries(states)) {
  test(`while ${state}, each link opens what it names`, async ({ page, services }) => {
    await bringAbout(page, services);
    // The links run one after another in the same app, each from the page that the one before has
    // opened. The basket comes last, and so also shows that none of them has changed the order.
    for (const [link, text] of Object.entries({ ...links, 'menu/basket': basket })) {
      await test.step(link, async () => {
        await follow(page, link);
        await see(page, text);
      });
    }
  });
}

test('a link to a tab that is switched off opens the home tab', async ({ page, services }) => {
  services.world().features.offers = 'false';
  await openMenuAsMember(page, services);
  await follow(page, 'offers/loyalty');
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
});

test('a friend’s reward is claimed while an order is begun', async ({ page, services }) => {
  const shared = reward('S1', '2600000000001', 'Free Shake', '1301', 'shake', { isOnOffer: true });
  services.world().rewards.M1002 = [shared];
  await fillDelivery(page, services);
  // The leading slash gives three slashes after the scheme, a form that must be understood, too.
  // The code is the one given to the reward above.
  await follow(page, '/offers/loyalty/share-received?promotionCode=2600000000001');
  await see(page, 'Free Shake');
});

test('a link to a collection without a restaurant leaves a filled delivery as it is', async ({
  page,
  services,
}) => {
  await fillDelivery(page, services);
  await follow(page, 'menu/product/1001?modeType=ClickAndCollect');
  // Waits for the product's page, so that the next link doesn't overtake this one.
  await see(page, 'Make it yours');
  await follow(page, 'menu/basket');
  await see(page, 'Your delivery order');
});

test('a link that adds food asks for the basket first, and keeps no other waiting', async ({
  page,
  services,
}) => {
  await goToCollectCheckout(page, services);
  // Without a page, it leaves the checkout open.
  await follow(page, 'nowhere');
  await follow(page, 'menu/product/1001/add');
  // Refusing must leave the customer in the checkout with the basket as it was.
  await press(page, 'Back to my order');
  await see(page, 'Pay by Google Pay');
  await follow(page, 'menu/product/1001/add');
  await see(page, 'Yes clear my order');
  // Followed while the question is still open. The basket has to appear with its old burger, and
  // the question must not come back over it.
  await follow(page, 'menu/basket');
  await see(page, 'Smokestack Burger');
  await expect(page.getByText('Yes clear my order')).toHaveCount(0);

  await follow(page, 'menu/product/1001/add');
  await press(page, 'Yes clear my order');
  await see(page, 'House Burger');
  // Here the customer has agreed, so the former order has to be gone and not merely joined by the
  // new product.
  await expect(inSight(page, 'Smokestack Burger')).toHaveCount(0);
});

for (const [modeType, fillBasket] of [
  ['ClickAndCollect', goToCollectCheckout],
  ['Delivery', fillDelivery],
] as const) {
  test(`a link to a product waits for the restaurant that it names: ${modeType}`, async ({
    page,
    services,
  }) => {
    const { items } = services.world().menus.R103[modeType].file;
    // Both restaurants sell the same products, so those of R103 get a name of their own: 'House
    // Burger' becomes 'Cross Lanes House Burger'.
    for (const item of items) item.name = `Cross Lanes ${item.name}`;
    // Holds back only the menu of R103 in this mode, so the basket can be filled from the other
    // restaurant in the meantime.
    const release = services.holdAnswer({ path: `/dev/menus/R103-${modeType}.json` });
    await fillBasket(page, services);
    await follow(page, 'menu/product/1001?refid=R103');
    await press(page, 'Yes clear my order');
    await see(page, /Hold tight/);
    // Text is matched in part, so this rules out the product under its old name as well as its new
    // one while the menu is still on its way.
    await expect(inSight(page, 'House Burger')).toHaveCount(0);
    release();
    await see(page, 'Cross Lanes House Burger');
  });
}

/** What floats over the page of a category, and how it gets there. */
const floating: Record<string, (page: Page) => Promise<unknown>> = {
  'Make it a meal?': (page) => press(page, /^House Burger/),
  'Customise House Burger': async (page) => {
    await follow(page, 'menu/product/1001');
    await press(page, 'Customise');
  },
  'Popular with orders like yours': async (page) => {
    await follow(page, 'menu/product/1001');
    await press(page, /Add to basket/);
  },
  'Show your QR code': async (page) => {
    await follow(page, 'home');
    await press(page, 'Show your QR code');
  },
};

test('a link closes what would cover its page', async ({ page, services }) => {
  await openMenuAsMember(page, services);
  for (const [name, open] of Object.entries(floating)) {
    await test.step(name, async () => {
      // Brings each step back to the same page, whatever the step before has left open.
      await follow(page, 'menu/category/10');
      await open(page);
      const dialog = page.getByRole('dialog', { name });
      await dialog.waitFor();
      await follow(page, 'more/help');
      // Also satisfied when the dialog is removed from the document altogether.
      await dialog.waitFor({ state: 'hidden' });
      await see(page, links['more/help']);
    });
  }
});

test('a link waits while a restaurant is being chosen', async ({ page, services }) => {
  await openAsMember(page, services, 'doduzar://delivery/menu/product/1003');
  await page.getByText('12 High Street, Swansea').first().click();
  // Held before the restaurant is selected, so that the link below surely arrives while its menu
  // is loading.
  const release = services.holdAnswer({ path: '/dev/menus' });
  await press(page, 'Select this restaurant');
  await see(page, /Hold tight/);
  await follow(page, 'more/help');
  release();
  await page.getByText(/Hold tight/).waitFor({ state: 'hidden' });
  // The link isn't followed a second time, so the app must have kept it until the restaurant was
  // ready.
  await see(page, links['more/help']);
});

test('an unfinished link to a delivery doesn’t lead the next one', async ({ page, services }) => {
  services.world().orders = [];
  await openAsMember(page, services, 'doduzar://menu/product/1003?modeType=Delivery');
  // Leaves the link before a restaurant is chosen, so its product was never reached.
  await press(page, 'Go back');
  await page.getByRole('tab', { name: 'Menu' }).click();
  await press(page, 'Order for delivery');
  await page.getByText('12 High Street, Swansea').first().click();
  await press(page, 'Select this restaurant');
  // The new order has to end at the menu. Opening product 1003 here would mean that the abandoned
  // link still leads.
  await see(page, 'VEXA Delivery Menu');
});

test('a link outlives the session that ends while it opens', async ({ page, services }) => {
  await openMenuAsMember(page, services);
  // Changed behind the app's back, so it learns of the ended session only with its next request.
  services.world().members[0].permanentToken = 'another';
  await openLink(page, 'doduzar://offers/loyalty/offer/O2');
  await press(page, 'OK');
  await page.getByTestId('Text:GoToLogin').click();
  await typeInto(page.getByLabel('Email'), 'member@example.test');
  await typeInto(page.getByLabel('Password'), 'Sandbox-1');
  await page.getByTestId('SignInEmail:LoginButton').click();
  // Nothing follows the link again after signing in, so the app has to have carried it through the
  // log-in.
  await see(page, links['offers/loyalty/offer/O2']);
});

test('a link that is followed after the session has ended takes the place of the one before', async ({
  page,
  services,
}) => {
  await openMenuAsMember(page, services);
  services.world().members[0].permanentToken = 'another';
  await openLink(page, 'doduzar://offers/loyalty/offer/O2');
  // The session must be seen to have ended before the second link comes, or the order of the two
  // events would be left to chance.
  await page.getByText('Session Expired').waitFor();
  await follow(page, 'more/help');
  await press(page, 'OK');
  // Clicked and not just seen, as a click fails while a dialog or another page covers the text.
  await inSight(page, links['more/help']).click();
});
