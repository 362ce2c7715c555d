import { customerTest } from './harness/customerTest';

customerTest('the app opens at phone size', async ({ page }) => {
  await page.goto('/');
  await page.getByText('Vexa').waitFor();
});

customerTest(
  'a wide window shows the app as a phone-wide column in its middle',
  async ({ page }) => {
    await page.goto('/');
    await page.getByText('Vexa').waitFor();
    expect(await page.locator('#root > *').first().boundingBox()).toEqual({
      x: 485,
      y: 0,
      width: 430,
      height: 900,
    });
  },
  { viewport: { width: 1400, height: 900 } },
);
