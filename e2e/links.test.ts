/*
 * Opens the app through links of its own scheme and of the website, and checks which screen they
 * lead to, that a reload doesn't follow them again, and that foreign addresses lead nowhere. Some
 * links can't be followed at once, because a restaurant, an address or an answer of the services
 * is lacking. Those tests supply what is lacking and then expect the screen of the link without
 * opening it again.
 */
import { skipOnboarding } from '../scripts/helpers/chromium';
import { openAsMember, openLink, press, typeInto } from './harness/customerSteps';
import { expect, test } from './harness/test';

test('a link in the address opens its screen, and only once', async ({ page }) => {
  await skipOnboarding(page);
  await openLink(page, 'doduzar://more/help');
  await page.getByRole('heading', { name: 'help' }).waitFor();
  await page.getByRole('button', { name: 'Go back' }).click();
  await page.getByRole('heading', { name: 'more' }).waitFor();

  // A reload must start on the Home tab, so the link may not be left where the next start would
  // find it.
  await page.reload();
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
});

test('the website’s link to a menu opens it, and only once', async ({ page }) => {
  await skipOnboarding(page);
  await page.goto('/order-online/choose-your-food?modeType=ClickAndCollect&refid=R101');
  await page.getByRole('tab', { name: 'Menu', selected: true }).waitFor();

  await page.reload();
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
});

test('a link to a category that the menu lacks opens the menu', async ({ page }) => {
  await skipOnboarding(page);
  await openLink(page, 'doduzar://menu/category/99999');
  await page.getByText('Enter a location to find your nearest restaurant').waitFor();

  // Now a restaurant's menu is chosen, so the same unknown category is tried again with products
  // to fall back on.
  await openLink(page, 'doduzar://menu?modeType=ClickAndCollect&refid=R101');
  await page.getByText('House Burger').first().waitFor();
  await openLink(page, 'doduzar://menu/category/99999');
  await page.getByText('House Burger').first().waitFor();
});

test('a menu that is slower than the features still opens', async ({ page, services }) => {
  // Asked for at the same moment, the features would come after 1.5 seconds and the menus after 3,
  // so there is a while in which the app has the one without the other.
  services.addFault({ path: '/dev/api/v1/util/features', delay: 1500 });
  services.addFault({ path: '/dev/menus', delay: 3000 });
  await skipOnboarding(page);
  await openLink(page, 'doduzar://menu?modeType=ClickAndCollect&refid=R101');
  await page.getByText('House Burger').first().waitFor();
});

test('a link to a reward opens it before the features have come', async ({ page, services }) => {
  // The answers are held until `release()` at the very end, so everything expected before that has
  // to show without the features.
  const release = services.holdAnswer({ path: '/dev/api/v1/util/features', times: 2 });
  await openAsMember(page, services, 'doduzar://offers/loyalty/reward/R2');
  await page.getByText('A regular portion with your next order.').waitFor();
  await page.getByText('Your QR Code is expiring in').waitFor();
  // With three slashes the link has no host and `offers` begins its path, while in the link above
  // `offers` is the host. Both forms have to be understood.
  await openLink(page, 'doduzar:///offers/loyalty/share-received?promotionCode=1');
  await page.getByText('See my offers').waitFor();
  release();
});

for (const link of ['javascript:alert(1)', 'https://evil.example', 'doduzar://web?uri=/']) {
  test(`${link} opens nothing but the app`, async ({ page }) => {
    await skipOnboarding(page);
    await openLink(page, link);
    await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
    // A link that opened a tab of its own would leave the Home tab selected here, so the tabs of
    // the browser are counted as well.
    expect(page.context().pages()).toHaveLength(1);
  });
}

test('a new customer chooses a restaurant before any link opens', async ({ page }) => {
  // `skipOnboarding` is left out on purpose: the link has to give way to the question for a
  // location.
  await openLink(page, 'doduzar://more/help');
  await page.getByText('Use my location').waitFor();
});

test('a link to a product has a restaurant chosen first', async ({ page }) => {
  await skipOnboarding(page);
  await openLink(page, 'doduzar://menu/product/1003?add');
  await typeInto(page.getByPlaceholder('Enter a location'), 'London');
  await page.getByRole('menuitem', { name: 'London' }).click();
  await page.getByText('Select this restaurant').first().click();
  // The link isn't opened again after the choice, so the app must have kept it meanwhile.
  await page.getByRole('heading', { name: 'Smokestack Burger' }).waitFor();
});

test('the second of two links to a delivery leads to its own product', async ({
  page,
  services,
}) => {
  // This link stops at the choice of an address. The second one arrives while that is still open,
  // and the heading tells which was kept: 1001 is the House Burger, 1003 the Smokestack Burger.
  await openAsMember(page, services, 'doduzar://menu/product/1003?modeType=Delivery');
  const address = page.getByText('12 High Street, Swansea').first();
  await address.waitFor();
  await openLink(page, 'doduzar://delivery/menu/product/1001');
  await address.click();
  await press(page, 'Select this restaurant');
  await page.getByRole('heading', { name: 'House Burger' }).waitFor();
});
