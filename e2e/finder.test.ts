import { skipOnboarding } from '../scripts/helpers/chromium';
import { atTheCounter, findRestaurantsIn, getFinger, pull } from './harness/customerSteps';
import { expect, test } from './harness/test';

test('restaurants are narrowed on the map as in the list, and one hands over to its delivery partner', async ({
  page,
}) => {
  await skipOnboarding(page);
  await page.goto('/');
  await findRestaurantsIn(page, 'London');
  await page.getByRole('button', { name: "1, Cutler's Yard" }).waitFor();

  const cards = page.getByTestId('restaurantList:Card');
  const driveThru = page.getByRole('checkbox', { name: 'Drive Thru' });
  await page.getByRole('button', { name: 'Filter' }).click();
  await driveThru.click();
  await page.getByRole('button', { name: '2, Marsh Lane' }).waitFor();
  expect(await page.getByRole('button', { name: /^\d, / }).count()).toBe(2);
  expect(await cards.count()).toBe(2);
  await driveThru.click();

  await cards.filter({ hasText: 'Lantern Market' }).getByText('Select this restaurant').click();
  await page.getByRole('tab', { name: 'Menu' }).click();
  await page.getByRole('button', { name: 'Order for Pickup' }).click();
  await page.getByRole('radio', { name: 'Just Eat' }).click();
  const opening = page.context().waitForEvent('page');
  await page.getByRole('button', { name: 'Take me to Just Eat' }).click();
  await (await opening).getByText('Just Eat delivers').waitFor();
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
});

test.describe(() => {
  test.use(atTheCounter);

  test('a location that is allowed for this visit only can be used again', async ({ page }) => {
    // Some browsers don't count such a permission.
    await page.addInitScript(() => {
      navigator.permissions.query = async () => ({ state: 'prompt' }) as PermissionStatus;
    });
    await skipOnboarding(page);
    await page.goto('/');
    await page.getByRole('tab', { name: 'More' }).click();
    await page.getByText('Find a restaurant').click();
    await page.getByText('Select this restaurant').first().waitFor();
    await page.getByPlaceholder('Enter a location').click();
    await page.getByRole('menuitem', { name: 'Use my location' }).waitFor();
  });
});

test('a map is drawn though its first request failed', async ({ page, services }) => {
  services.addFault({ path: '/dev/maps/style.json', answer: { status: 500 } });
  await skipOnboarding(page);
  await page.goto('/');
  const pieces = page.waitForRequest('**/dev/maps/areas.json');
  await findRestaurantsIn(page, 'Swansea');
  await pieces;
});

test('a mouse pulls the list down by a button without pressing it, and its wheel shows the last restaurant, which a finger chooses', async ({
  page,
}) => {
  await skipOnboarding(page);
  await page.goto('/');
  await findRestaurantsIn(page, 'Swansea');

  const select = page.getByRole('button', { name: /^Select this restaurant/ });
  const isAt = (index: number) =>
    page
      .getByRole('slider', { name: 'List view' })
      .and(page.locator(`[aria-valuenow="${index}"]`))
      .waitFor();
  await pull(select.first(), 0, 300);
  await page.mouse.up();
  await isAt(0);
  // All the way, so that nothing is left to move once the button is let go.
  await pull(select.first(), 0, -500);
  await page.mouse.up();
  await isAt(1);
  await pull(select.first(), 0, 300);
  await page.mouse.up();
  await isAt(0);
  await select.first().hover();
  await page.mouse.wheel(0, 1000);
  await expect(select.last()).toBeInViewport();

  // Another one slides under the finger that holds the last.
  const { x, y } = (await select.last().boundingBox())!;
  const above = (await select.nth(-2).boundingBox())!.y;
  const finger = await getFinger(page);
  await finger.down(x + 20, y + 20);
  await page.mouse.wheel(0, above - y);
  await expect.poll(async () => (await select.nth(-2).boundingBox())?.y).toBeCloseTo(y, 0);
  await finger.lift();

  await page.mouse.wheel(0, 1000);
  await select.last().tap();
  await page.getByRole('button', { name: 'Uplands Rise', exact: true }).first().waitFor();
});
