import type { LaunchArgumentTexts } from '#/core/platform/app/launchArguments';

/** A browser starts the app with nothing but an address, so they are its query. */
export function launchArguments(): LaunchArgumentTexts {
  return Object.fromEntries(new URLSearchParams(window.location.search));
}
