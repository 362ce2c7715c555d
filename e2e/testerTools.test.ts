import { openAsMember, typeInto } from './harness/customerSteps';
import { expect, test } from './harness/test';

test('a tester switches a feature off on this phone alone, and takes that back after a restart', async ({
  page,
  services,
}) => {
  const rewards = page.getByRole('tab', { name: 'VEXA Rewards' });
  const openOverrides = async () => {
    await page.getByText('Developer', { exact: true }).click();
    await page.getByText('Feature flag override').click();
  };
  await openAsMember(page, services);
  await rewards.waitFor();
  await page.getByRole('tab', { name: 'More' }).click();
  await page.getByText(/^v\d+/).click({ clickCount: 10 });

  await openOverrides();
  await typeInto(page.getByPlaceholder('Add new override...'), 'offers');
  await page.keyboard.press('Enter');
  await page.getByRole('button', { name: 'offers', exact: true, pressed: true }).click();
  await rewards.waitFor({ state: 'detached' });

  await page.reload();
  await page.getByRole('tab', { name: 'More' }).click();
  await openOverrides();
  await page.getByRole('button', { name: 'offers', exact: true, pressed: false }).waitFor();
  expect(await rewards.count()).toBe(0);
  page.once('dialog', (dialog) => void dialog.accept());
  await page.getByText('Remove All').click();
  await rewards.waitFor();
});
