import type { Page, Route } from '@playwright/test';

/**
 * Has the first requests for an address fail. `page.route` can end by itself after some `times`, but
 * loses a request that comes just then.
 */
export async function failFirst(
  page: Page,
  address: string | RegExp,
  times: number,
  fail = (route: Route) => route.abort(),
) {
  let failures = 0;
  await page.route(address, (route) => {
    failures += 1;
    return failures > times ? route.fallback() : fail(route);
  });
}
