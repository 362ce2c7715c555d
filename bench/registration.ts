import { typeInto } from '../e2e/harness/customerSteps';
import { countLongTasks } from './harness/countLongTasks';
import type { Measure } from './harness/figures';
import { openSlowPage } from './harness/openSlowPage';

const name = 'Bartholomew';

/** How soon the registration form answers each letter of a name. */
export const measureRegistration: Measure = async ({ browser, app }) => {
  const page = await openSlowPage(browser, app);
  const press = (text: string) => page.getByRole('button', { name: text, exact: true }).click();
  await page.getByRole('tab', { name: 'More' }).click();
  await press('Account information');
  await press('Register with email');
  await typeInto(page.getByTestId('Input:emailAddress'), 'bart@example.test');
  await press('Continue');
  await typeInto(page.getByTestId('Input:phoneNumber'), '07700900777');
  await press('Send verification code');
  await typeInto(page.getByTestId('Input:verificationCode'), '900777');
  await press('Verify');
  await press('Continue');
  const field = page.getByTestId('TextInput:FirstName');
  await field.click();
  await page.waitForLoadState('networkidle');

  const value = await countLongTasks(page, async () => {
    await field.pressSequentially(name, { delay: 200 });
    await page.waitForTimeout(500);
  });
  await page.context().close();
  return [{ name: `${name.length} letters of a new name: tasks over 50 ms`, value, unit: 'tasks' }];
};
