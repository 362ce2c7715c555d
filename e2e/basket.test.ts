import { skipOnboarding } from '../scripts/helpers/chromium';
import { customerTest } from './harness/customerTest';

const toLink = (link: string) => `/?link=${encodeURIComponent(link)}`;

customerTest('recommendations stay under the finger while the basket grows', async ({ page }) => {
  await skipOnboarding(page);
  await page.goto(toLink('doduzar://menu?modeType=ClickAndCollect&refid=R101'));
  await page.getByText('House Burger').first().waitFor();
  await page.goto(toLink('doduzar://menu/product/?posItemIds=[1501,1002]&add'));

  const title = page.getByText('People also added');
  await title.waitFor();
  const place = await title.boundingBox();
  await page.getByRole('button', { name: 'Add', exact: true }).first().click();
  await page.getByRole('button', { name: /^3.*Go to checkout/ }).waitFor();
  expect(await title.boundingBox()).toEqual(place);
});

customerTest('two quick taps on "View Basket" don’t skip the basket', async ({ page }) => {
  await skipOnboarding(page);
  await page.goto(toLink('doduzar://menu?modeType=ClickAndCollect&refid=R101'));
  await page.getByText('House Burger').first().waitFor();
  await page.goto(toLink('doduzar://menu/product/1003?add'));
  await page.getByRole('button', { name: /Go to checkout/ }).waitFor();
  await page.getByRole('button', { name: /back/i }).click();
  await page.getByRole('button', { name: /View Basket/ }).dblclick();
  // It would lie under the next screen.
  await page.getByRole('button', { name: 'Remove' }).click();
});
