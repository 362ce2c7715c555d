/*
 * Checks the list menu at a collection restaurant: jumping to a category, searching, opening a
 * product and coming back, and whether the button for another restaurant can really be pressed.
 * Both tests reach the menu through the same link, without a choice of restaurant.
 */
import { skipOnboarding } from '../scripts/helpers/chromium';
import { openLink } from './harness/customerSteps';
import { expect, test } from './harness/test';

const link = 'doduzar://menu?modeType=ClickAndCollect&refid=R101';

test('the list menu leads to a category, to a product and back', async ({ page }) => {
  await skipOnboarding(page);
  await openLink(page, link);

  // A product far down the list, which starts with the restaurant instead of a category.
  await page.getByText('Slow Burn Burger', { exact: true }).scrollIntoViewIfNeeded();
  await page.getByRole('button', { name: 'Treats' }).click();
  // By these names of react-native-web's, `index.html` gives rows a scroll bar for mice.
  await expect(page.getByTestId('MenuScrollButtonList')).toHaveClass(/r-lltvgl .*r-2eszeu/);
  const treats = await page.getByRole('heading', { name: 'Treats' }).elementHandle();
  // Asked again until it holds, as scrolling takes time. In a window 900 high, the heading's top
  // has to be above 450.
  await page.waitForFunction(
    (heading) => heading && heading.getBoundingClientRect().top < innerHeight / 2,
    treats,
  );

  await page.getByPlaceholder('Search our menu').pressSequentially('doughnut');
  await page.getByText('House Burger', { exact: true }).waitFor({ state: 'hidden' });
  // The name may also stand in a part of the page that is out of sight, so only a visible one is
  // pressed.
  await page.getByText('Iced Doughnut', { exact: true }).filter({ visible: true }).click();
  await page.getByRole('heading', { name: 'Order now' }).waitFor();
  await page.getByRole('button', { name: 'Go back' }).click();
  await page.getByRole('heading', { name: 'High Street' }).first().waitFor();
});

test('nothing unseen covers the way to other restaurants', async ({ page }) => {
  await skipOnboarding(page);
  await openLink(page, link);
  const change = page.getByRole('button', { name: 'Change restaurant' });
  // `click()` would scroll until the button is free.
  const isFree = () =>
    change.evaluate((button) => {
      // Looks up what lies topmost at the button's middle: with a left of 20 and a width of 100,
      // that is 70 across. The button itself or something inside it counts as free, anything else
      // covers it.
      const { left, top, width, height } = button.getBoundingClientRect();
      return button.contains(document.elementFromPoint(left + width / 2, top + height / 2));
    });
  await expect.poll(isFree, { timeout: 60_000 }).toBe(true);
});
