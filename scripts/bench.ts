import { chromium } from '@playwright/test';

import type { Figure } from '../bench/harness/figures';
import { measureBasket } from '../bench/basket';
import { measureBrowsing } from '../bench/browsing';
import { measureCheckout } from '../bench/checkout';
import { measureFinder } from '../bench/finder';
import { measureHome } from '../bench/home';
import { measureInbox } from '../bench/inbox';
import { measureMenu } from '../bench/menu';
import { measureOpening } from '../bench/opening';
import { measureOrders } from '../bench/orders';
import { measureRegistration } from '../bench/registration';
import { measureRewards } from '../bench/rewards';
import { measureRules } from '../bench/rules';
import { measureScrolling } from '../bench/scrolling';
import { openSandbox } from '../sandbox/sandbox';
import { browserOptions } from './helpers/chromium';
import { Failure } from './helpers/processes';
import { serveBundle } from './helpers/serveBundle';
import { buildWebApp } from './helpers/webApp';

const groups = {
  opening: measureOpening,
  browsing: measureBrowsing,
  home: measureHome,
  finder: measureFinder,
  menu: measureMenu,
  basket: measureBasket,
  checkout: measureCheckout,
  orders: measureOrders,
  rewards: measureRewards,
  inbox: measureInbox,
  registration: measureRegistration,
  scrolling: measureScrolling,
  rules: measureRules,
};

/** Prints what the named groups measure, or all; pages open at a processor slowed down four times. */
export async function main(...names: string[]) {
  const measures = Object.entries(groups).filter(([name]) => !names[0] || names.includes(name));
  if (!measures[0]) throw new Failure(`There is only: ${Object.keys(groups).join(', ')}`);
  await buildWebApp();
  const emptyApp = await serveBundle('bench/emptyApp.tsx');
  const sandbox = await openSandbox(0);
  // Without its handler Ctrl-C ends this process at once, and the browser with it.
  const browser = await chromium.launch({ ...browserOptions(), handleSIGINT: false });

  printRow('', 'app', 'empty app', 'ratio');
  for (const [, measure] of measures) {
    const bench = {
      browser,
      app: sandbox.origin,
      emptyApp: emptyApp.address,
      services: sandbox.control,
    };
    for (const figure of await measure(bench)) printFigure(figure);
  }

  await browser.close();
  await sandbox.close();
  emptyApp.close();
}

function printFigure({ name, value, unit, emptyApp }: Figure) {
  const places = (amount: number) => (amount < 10 && !Number.isInteger(amount) ? 1 : 0);
  const text = (amount: number) => `${amount.toFixed(places(amount))} ${unit}`;
  if (emptyApp === undefined) return printRow(name, text(value));
  printRow(name, text(value), text(emptyApp), (value / emptyApp).toFixed(1));
}

function printRow(name: string, ...cells: string[]) {
  console.log(name.padEnd(44) + cells.map((cell) => cell.padStart(11)).join(''));
}
