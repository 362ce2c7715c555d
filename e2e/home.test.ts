/*
 * Drives the home screen as a customer does, with links, offers, large pictures, quick taps and
 * swipes. Each test gets past the onboarding, as a guest or as a signed-in member, and then checks
 * what the customer ends up seeing. Where timing is the point, places on the screen are measured
 * beforehand and raw touch events are sent, as a locator's own click makes its checks first.
 */
import { skipOnboarding } from '../scripts/helpers/chromium';
import { signInAddress } from '../scripts/helpers/signInAddress';
import {
  getFinger,
  openAsMember,
  openLink,
  pull,
  tapTwice,
  typeInto,
} from './harness/customerSteps';
import { expect, test } from './harness/test';

test('a guest’s link to the offers opens them after the sign-in', async ({ page }) => {
  await skipOnboarding(page);
  await openLink(page, 'doduzar://offers');
  await page.getByTestId('Text:GoToLogin').click();
  await typeInto(page.getByLabel('Email'), 'member@example.test');
  await typeInto(page.getByLabel('Password'), 'Sandbox-1');
  await page.getByTestId('SignInEmail:LoginButton').click();
  await page.getByRole('tab', { name: 'Rewards', exact: true, selected: true }).waitFor();
  await page.getByText('Meal for Two').first().waitFor();
});

test('the home screen leads to its offers, wherever they have moved', async ({
  page,
  services,
}) => {
  services.addFault({ path: '/dev/experiments.json', delay: 3000 });
  await skipOnboarding(page);
  await page.goto(signInAddress(services.world().members[1]));
  await page.getByTestId('carousel:component').waitFor();
  const startOrder = page.getByTestId('YourPlaceOrOursHeader:HeaderButton');
  // `count()` doesn't wait: it shows that the button is still missing now, so the press below
  // comes before the screen changes.
  expect(await startOrder.count()).toBe(0);

  await page.getByText('Check out our latest offers').click();
  await startOrder.waitFor();
  // Waits out the scroll until the section lies 100 px below the top of the scroll view: tops of
  // 156.4 and 56 give 100.4, rounded to 100. With neither element there, 0 − 0 keeps it waiting.
  await page.waitForFunction(() => {
    const topOf = (id: string) =>
      document.querySelector(`[data-testid="${id}"]`)?.getBoundingClientRect().top ?? 0;
    return Math.round(topOf('OffersSection:View') - topOf('HomeScreenV2:ScrollView')) === 100;
  });
});

test('two quick taps on an offer open one screen', async ({ page, services, clock }) => {
  await openAsMember(page, services);
  const offer = page.getByTestId('SliderCard:SliderCardPressable').first();
  await offer.click();
  await page.getByText('Featured Offer').waitFor();
  await page.getByRole('tab', { name: 'Home' }).click();
  // There would be another offer under the finger by now.
  await tapTwice(offer, clock);
  // A locator that matches two elements makes `click()` fail, so a second offer screen in the
  // document would end the test here.
  await page.getByText('Featured Offer').click();
});

test('a screen reader is told of no picture by its address', async ({ page, services }) => {
  await openAsMember(page, services);
  // Without this wait, the count below could be 0 just because no picture has come yet.
  await page.getByTestId('SliderCard:SliderCardPressable').first().locator('img').waitFor();
  expect(await page.locator('img:not([alt])').count()).toBe(0);
});

test('a mouse pulls the large picture aside', async ({ page }) => {
  // The pictures would also move by themselves.
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await skipOnboarding(page);
  await page.goto('/');
  const card = page.getByTestId('HeroCarousel:Images').first();
  await pull(card, -150, 0);
  // Checked while `pull` still holds the button down. A card that starts at 0 and follows the
  // mouse gets to about −150, so −100 leaves some slack.
  await expect.poll(async () => (await card.boundingBox())?.x).toBeLessThan(-100);
  await page.mouse.up();
});

test('a press right after a finger’s quick swipe counts', async ({ page }) => {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await skipOnboarding(page);
  await page.goto('/');
  const card = page.getByTestId('HeroCarousel:Images').first();
  await card.click({ trial: true });
  const { x, y, width } = (await card.boundingBox())!;
  // Measured before the swipe, so that nothing but the tap itself has to follow the lift.
  const more = (await page.getByRole('tab', { name: 'More' }).boundingBox())!;
  const finger = await getFinger(page);
  await finger.down(x + width * 0.8, y + 50);
  for (const left of [0.7, 0.55, 0.4, 0.25, 0.1]) {
    await finger.move(x + width * left, y + 50);
    await page.waitForTimeout(10);
  }
  await finger.lift();
  await page.touchscreen.tap(more.x + more.width / 2, more.y + more.height / 2);
  await page.getByText('Message centre').waitFor();
});
