import type { BrowserContextOptions, Locator } from '@playwright/test';

import { goToCollectCheckout } from './harness/checkoutSteps';
import {
  findNewAddress,
  getFinger,
  openAsMember,
  press,
  pull,
  typeInto,
} from './harness/customerSteps';
import { expect, test } from './harness/test';

const at = (latitude: number, longitude: number, height: number): BrowserContextOptions => ({
  viewport: { width: 320, height },
  geolocation: { latitude, longitude },
  permissions: ['geolocation'],
});

/** While the order waits in Swansea. */
const inLondon = at(51.5148, -0.1334, 320);

test.describe(() => {
  test.use(inLondon);

  test('a question that is higher than the screen can be answered', async ({ page, services }) => {
    await openAsMember(page, services);
    await page.getByRole('tab', { name: 'Orders' }).click();
    await page.getByRole('button', { name: 'Check in' }).click();
    await page.getByRole('button', { name: 'Yes, check in!' }).click();
    await page.getByText('Check-in successful').waitFor();
  });
});

test.describe(() => {
  test.use(at(51.6214, -3.9436, 568));

  test('the chosen restaurant lies on top of the map, also where the customer stands', async ({
    page,
  }) => {
    await page.goto('/');
    await page.getByText('Use my location').click();
    await page.getByRole('button', { name: '1, High Street' }).click();
  });

  test('whoever pays without a way to pay sees what is missing', async ({ page, services }) => {
    await goToCollectCheckout(page, services);
    await press(page, 'Pay now');
    await expect(page.getByText('Please select a payment method')).toBeInViewport();
  });
});

test.describe(() => {
  test.use({ viewport: { width: 640, height: 360 } });

  /** Turns the wheel until something is in sight, as the screen may still grow. */
  async function scrollTo(target: Locator, x = 320, y = 270) {
    await target.waitFor();
    await target.page().mouse.move(x, y);
    await expect(async () => {
      await target.page().mouse.wheel(0, 1000);
      await expect(target).toBeInViewport({ ratio: 1, timeout: 500 });
    }).toPass({ timeout: 10_000 });
  }

  /** `click()` alone would scroll what no hand can. */
  async function scrollToAndClick(button: Locator) {
    await scrollTo(button);
    await button.click();
  }

  test('a phone held sideways shows each button on the way to a verified number', async ({
    page,
    services,
  }) => {
    await openAsMember(page, services);
    await page.getByRole('tab', { name: 'More' }).click();
    await page.getByText('Account information').click();
    await page.getByText('Edit number').click();
    await typeInto(page.getByPlaceholder('Phone number'), '7700900456');
    await scrollToAndClick(page.getByRole('button', { name: 'Send verification code' }));
    await typeInto(page.getByPlaceholder('Verification code'), '900456');
    await press(page, 'Verify');
    await page.getByText('Your phone number has been verified').waitFor();
    await scrollToAndClick(page.getByRole('button', { name: 'Continue' }));
    await page.getByText('+44 7700900456').waitFor();
  });

  test('a wheel and a finger scroll the app from beside its column', async ({ page, services }) => {
    await openAsMember(page, services);
    await page.getByRole('tab', { name: 'More' }).click();
    await scrollTo(page.getByText('Nutrition Information'), 600, 200);
    const finger = await getFinger(page);
    await finger.down(40, 100);
    for (let y = 110; y < 350; y += 10) await finger.move(40, y);
    await finger.lift();
    await expect(page.getByText('Nutrition Information')).not.toBeInViewport();
  });

  test('a product has its name below its picture', async ({ page, services }) => {
    const product = 'doduzar://menu/product/1003?modeType=ClickAndCollect&refid=R101';
    await openAsMember(page, services, product);
    const name = page.getByRole('heading', { name: 'Smokestack Burger' });
    await name.waitFor();
    await expect(name).toBeInViewport({ ratio: 1 });
  });

  test('an order type and a product are seen above the buttons that stay', async ({
    page,
    services,
  }) => {
    const top = async (target: Locator) => (await target.boundingBox())!.y;
    const product = 'doduzar://menu/product/1003?modeType=ClickAndCollect&refid=R101';
    await openAsMember(page, services, product);
    await press(page, /Add to basket/);
    await press(page, 'No, thanks');
    const orderType = page.getByText('Take away', { exact: true });
    const select = page.getByRole('button', { name: 'Select' });
    await orderType.waitFor();
    expect((await top(select)) - (await top(orderType))).toBeGreaterThan(30);

    await orderType.click();
    await select.click();
    const basket = page.getByRole('button', { name: /View Basket/ });
    await basket.waitFor();
    const categories = page.getByTestId('MenuScrollButtonList');
    // The categories and a product.
    expect((await top(basket)) - (await top(categories))).toBeGreaterThan(150);
  });

  test('a discount card shows what is missing', async ({ page, services }) => {
    services.world().discountInstances.length = 0;
    await openAsMember(page, services);
    await page.getByRole('tab', { name: 'More' }).click();
    await page.getByText('Discounts').click();
    await page.getByText('Apply Blue Light Card discount').click();
    await typeInto(page.getByPlaceholder('Enter your Blue Light Card ID*'), 'BLUE0001');
    await press(page, 'Submit');
    await expect(page.getByText('Please enter your last name')).toBeInViewport({ ratio: 1 });
  });

  test('it has room for the map of a new address', async ({ page, services }) => {
    await findNewAddress(page, services);
    await page.getByRole('option', { name: '7 Orchard Rise' }).click();
    await pull(page.getByTestId('MapPinScreen:Map'), 5, 5);
    await page.mouse.up();
    await typeInto(page.getByPlaceholder('e.g. work'), 'Den');
    await scrollToAndClick(page.getByRole('button', { name: 'Confirm location and save address' }));
    await scrollToAndClick(page.getByRole('button', { name: 'Back to my addresses' }));
  });
});

test.describe(() => {
  test.use({ ...inLondon, viewport: { width: 375, height: 667 } });

  test('the longest alert shows its button', async ({ page, services }) => {
    services.addFault({ path: '/dev/api/v3/baskets/W100234/recall', answer: { status: 500 } });
    await openAsMember(page, services);
    await page.getByRole('tab', { name: 'Orders' }).click();
    await page.getByRole('button', { name: 'Check in' }).click();
    // A click here would be taken for the second one of a double click.
    await page.getByRole('button', { name: 'Yes, check in!' }).press('Enter');
    const button = page.getByRole('button', { name: 'Confirm' });
    await button.waitFor();
    await expect(button).toBeInViewport({ ratio: 1 });
  });
});
