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
