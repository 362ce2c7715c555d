/**
 * Writes the app's icons and the picture that phones show while it starts into assets/, out of the
 * kit's drawings. Run: npx tsx scripts/writeAppIcons.ts
 */
import { mkdirSync } from 'node:fs';
import path from 'node:path';

import { chromium } from '@playwright/test';

import { drawnGlyphs } from '../app/ui-kit/icons/drawnGlyphs';
import { colors } from '../app/ui-kit/theme/theme';
import { browserOptions } from './helpers/chromium';
import { at, box, disc, draw, svg } from './helpers/svg';

const { secondary: red, white } = colors;

const badge = disc(white, 0, 0, 50) + at(0, 5, draw(drawnGlyphs.quillon.paths), 0.84);
const wordmark = draw(drawnGlyphs.vexa.paths, white);

const pictures: Record<string, { side: number; body: string }> = {
  icon: { side: 1024, body: box(red, 0, 0, 1024, 1024) + at(512, 512, badge, 8.5) },
  // Launchers cut this one to a shape of their own and show two thirds of it at least.
  'adaptive-icon': { side: 1024, body: at(512, 512, badge, 6) },
  favicon: { side: 96, body: at(48, 48, badge, 0.96) },
  splash: { side: 1024, body: at(107, 386, wordmark, 6) },
};

async function write() {
  const folder = path.join(__dirname, '../assets');
  mkdirSync(folder, { recursive: true });
  const browser = await chromium.launch(browserOptions());
  const page = await browser.newPage();
  for (const [name, { side, body }] of Object.entries(pictures)) {
    await page.setViewportSize({ width: side, height: side });
    await page.setContent(`<body style="margin:0">${svg({ size: [side, side], body })}`);
    await page.screenshot({ path: path.join(folder, `${name}.png`), omitBackground: true });
  }
  await browser.close();
}

void write();
