// Shows every piece of the UI kit on one page in the browser.
//   node scripts/gallery.mjs                       builds the page and serves it
//   node scripts/gallery.mjs --picture out.png button   takes a picture of what matches "button"
import path from 'node:path';
import { parseArgs } from 'node:util';
import { require as load } from 'tsx/cjs/api';

// As the helpers load it: the package refuses to be there twice.
const { chromium } = load('@playwright/test', import.meta.url);
const { browserOptions, phone } = load('./helpers/chromium.ts', import.meta.url);
const { serveBundle } = load('./helpers/serveBundle.ts', import.meta.url);

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: { picture: { type: 'string' } },
});
const picture = values.picture && path.resolve(values.picture);
process.chdir(path.join(import.meta.dirname, '..'));

const gallery = await serveBundle('app/stories/entry.tsx');
const address = `${gallery.address}/?${positionals.join(' ')}`;
if (picture) {
  await takePicture();
  await gallery.close();
} else {
  console.log(address);
}

async function takePicture() {
  const browser = await chromium.launch(browserOptions());
  const tab = await browser.newPage(phone);
  tab.on('console', (message) => console.log(message.text()));
  tab.on('pageerror', (error) => console.error(error));
  await tab.goto(address, { waitUntil: 'networkidle' });
  // The page scrolls inside itself, so the window grows to hold all of it.
  const height = await tab.evaluate(() =>
    Math.max(...[...document.querySelectorAll('*')].map((element) => element.scrollHeight)),
  );
  await tab.setViewportSize({ width: phone.viewport.width, height });
  // Pictures load when they come into view.
  await tab.waitForFunction(() => [...document.images].every((image) => image.complete));
  await tab.screenshot({ path: picture });
  await browser.close();
}
