import type { Browser } from '@playwright/test';

import type { Control } from '../../sandbox/control';

export type Figure = {
  name: string;
  value: number;
  unit: 'ms' | 'kB' | 'MB' | 'tasks';
  /** The same figure of an app that does nothing, where there is one. */
  emptyApp?: number;
};

export type Bench = {
  browser: Browser;
  /** Addresses of the app, with its services, and of the empty one. */
  app: string;
  emptyApp: string;
  /** The services behind the app. */
  services: Control;
};

/** Measures one group of rows of the table. */
export type Measure = (bench: Bench) => Promise<Figure[]>;

export function median(values: number[]) {
  return values.sort((a, b) => a - b)[Math.floor(values.length / 2)];
}
