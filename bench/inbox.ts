import { message } from '../sandbox/data/contentCards';
import { countLongTasks } from './harness/countLongTasks';
import { median, type Measure } from './harness/figures';
import { openSlowPage } from './harness/openSlowPage';
import { signInAddress } from '../scripts/helpers/signInAddress';

const runs = 5;
const messages = 200;

/** How smoothly a long inbox passes by. */
export const measureInbox: Measure = async ({ browser, app, services }) => {
  const { members, contentCards } = services.world();
  const [member] = members;
  contentCards[member.user.externaluserid] = Array.from({ length: messages }, (_, day) =>
    message(`M${day}`, -day, { title: `Message ${day + 1}`, clicked: day % 2 > 0 }),
  );

  const counts: number[] = [];
  for (let run = 0; run < runs; run++) {
    const page = await openSlowPage(browser, app + signInAddress(member));
    await page.getByRole('tab', { name: 'More' }).click();
    await page.getByText('Message centre').click();
    const list = page.getByTestId('MessageCentre:flatList');
    await list.getByText('Message 1', { exact: true }).waitFor();
    await page.waitForLoadState('networkidle');
    const last = `Message ${messages}`;
    counts.push(await countLongTasks(page, () => list.evaluate(scrollTo, last)));
    await page.context().close();
  }
  services.reset();

  const name = `scrolling ${messages} messages: tasks over 50 ms`;
  return [{ name, value: median(counts), unit: 'tasks' }];
};

/** Runs in the page: the list grows while it is scrolled, so that its end says little. */
async function scrollTo(list: Element, text: string) {
  while (!list.textContent?.includes(text)) {
    list.scrollTop += 50;
    await new Promise(requestAnimationFrame);
  }
}
