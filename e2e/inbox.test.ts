/*
 * Follows a member's messages through reading, deleting, signing out and a lost connection. The
 * number on the More tab serves as the running check: it goes from 4 to 3 when a message is read,
 * isn't lowered by deleting that same message, and goes to 2 when an unread one is swiped away.
 * The second test has the message service drop its requests, takes the phone offline, and then
 * lets both recover.
 */
import { getFinger, openAsMember } from './harness/customerSteps';
import { expect, test } from './harness/test';

test('a member reads a message, deletes two, and leaves nothing behind at the sign-out', async ({
  page,
  services,
}) => {
  await openAsMember(page, services);
  const more = page.getByRole('tab', { name: 'More' });
  const hasUnread = (count: number) => more.getByText(String(count)).waitFor();
  await hasUnread(4);
  await more.click();
  await page.getByText('Message centre').click();

  await page.getByText('We have changed our terms').click();
  await hasUnread(3);
  await page.getByRole('button', { name: 'Delete', exact: true }).click();
  await page.getByText('We have changed our terms').waitFor({ state: 'detached' });

  // A swipe by mouse ends in a click, which must not open the message.
  const unread = (await page.getByText('Treats are back').boundingBox())!;
  await page.mouse.move(unread.x + 200, unread.y);
  await page.mouse.down();
  await page.mouse.move(unread.x + 20, unread.y, { steps: 10 });
  await page.mouse.up();

  // The next message comes to lie under the finger, which must not open it.
  const row = await page.getByText('Meet the new Lemon & Herb Wrap').boundingBox();
  const y = row?.y ?? 0;
  const finger = await getFinger(page);
  await finger.down(340, y);
  for (let x = 330; x > 100; x -= 10) await finger.move(x, y);
  await finger.lift();
  await page.waitForTimeout(500);
  await finger.down(360, y);
  await page.getByText('Meet the new Lemon & Herb Wrap').waitFor({ state: 'detached' });
  await finger.lift();
  // Opening a message lowers the number too, so had the mouse's swipe opened 'Treats are back',
  // this would come to 1.
  await hasUnread(2);
  await page.waitForTimeout(300);
  await page.getByText('Treats are back').waitFor();

  // Marketing counts who has seen a message, not how often.
  const seen = services
    .requests('/dev/marketing/cards')
    .map(({ path }) => path)
    .filter((path) => path.endsWith('/impression'));
  // Also keeps the next check from passing on an empty list.
  expect(seen).toContain('/dev/marketing/cards/MC-3/impression');
  expect(seen).toHaveLength(new Set(seen).size);

  await page.getByTestId('NavBackButton:BackBtnPressable').last().click();
  await page.getByText('Sign out').click();
  await more.getByText('2').waitFor({ state: 'detached' });
});

test('messages that lack a connection come once it is back', async ({ page, services }) => {
  const cards = { path: '/dev/marketing/cards' };
  services.addFault({ ...cards, drop: 'request', times: 99 });
  await openAsMember(page, services);
  await page.getByRole('tab', { name: 'More' }).click();
  await page.getByText('Message centre').click();
  await page.getByRole('progressbar').waitFor();
  await page.context().setOffline(true);
  await page.getByText('Close').click();
  await page.getByText('We couldn’t load your messages').waitFor();

  // Uses up what is left of the 99 faults by offering them the requests already recorded, until
  // none takes one any more. This has to come before the phone is online again, or the app's new
  // requests would be dropped as well. With no request recorded, the loop would end at once and
  // leave the faults in place.
  while (services.requests(cards.path).some((request) => services.takeFault(request)));
  await page.context().setOffline(false);
  await page.getByText('We have changed our terms').waitFor();
});
