import { findNewAddress, openAsMember, press, tapTwice, typeInto } from './harness/customerSteps';
import { expect, test } from './harness/test';

test('a new address is saved once, whatever is pressed twice, and a delivery there begins', async ({
  page,
  services,
}) => {
  await findNewAddress(page, services);
  await page.getByRole('option', { name: '7 Orchard Rise' }).dblclick();
  await typeInto(page.getByPlaceholder('e.g. work'), 'Den');
  await page.getByText('Confirm location and save address').dblclick();

  await page.getByText('Start a delivery order').click();
  await page.getByText('Select this restaurant').first().waitFor();
  await page.goBack();
  await page.getByText('DEN', { exact: true }).waitFor();
  const saved = services
    .requests('/dev/graphql/member')
    .filter(({ body }) => Object(body).operationName === 'createAddress');
  expect(saved).toHaveLength(1);
});

test('two quick taps leave the news of a failed deletion', async ({ page, services, clock }) => {
  services.addFault({ path: '/dev/graphql/member', operation: 'deleteAddress', drop: 'request' });
  await openAsMember(page, services);
  await page.getByRole('tab', { name: 'More' }).click();
  await page.getByText('My Addresses').click();
  await page.getByText('Delete address').first().click();
  await tapTwice(page.getByRole('button', { name: 'Delete', exact: true }), clock);
  await press(page, 'Back to my addresses');
});
