import type { EventParams } from '#/core/analytics/EventTracker';
import { platformName } from '#/core/platform/app/platformName';

/** The attributes without nulls, and on Android without lists, as the analytics SDK needs them. */
export function cleanParams(params?: EventParams): EventParams | undefined {
  if (!params) return undefined;
  const entries = Object.entries(params)
    .filter(([, value]) => value !== null)
    .map(([name, value]) => [name, platformName === 'android' ? listAsText(value) : value]);
  return Object.fromEntries(entries);
}

const listAsText = (value: unknown) => (Array.isArray(value) ? `( ${value.join(', ')} )` : value);
