import { countLongTasks } from './harness/countLongTasks';
import type { Measure } from './harness/figures';
import { openSlowPage } from './harness/openSlowPage';
import { signInAddress } from '../scripts/helpers/signInAddress';

const note = 'The green door';

/** How soon the checkout of a delivery answers each letter of a note for the rider. */
export const measureCheckout: Measure = async ({ browser, app, services }) => {
  const page = await openSlowPage(browser, app + signInAddress(services.world().members[0]));
  await page.getByText('Orders').waitFor();
  await page.goto(`${app}/?link=${encodeURIComponent('doduzar://delivery/menu/product/1003')}`);
  await page.getByText('12 High Street, Swansea').first().click();
  await page.getByText('Select this restaurant').click();
  await page.getByTestId('Counter:CounterIncrease').click();
  await page.getByText('Add to basket').click();
  await page.getByText('No, thanks').click();
  await page.getByText('View Basket').click();
  await page.getByText('Go to checkout').click();
  const field = page.getByTestId('CheckoutVEXADelivery:DriverMessage');
  await field.click();
  await page.waitForLoadState('networkidle');

  const value = await countLongTasks(page, async () => {
    await field.pressSequentially(note, { delay: 200 });
    await page.waitForTimeout(500);
  });
  await page.context().close();
  return [{ name: `${note.length} letters to the rider: tasks over 50 ms`, value, unit: 'tasks' }];
};
