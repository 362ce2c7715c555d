import type { LaunchArgumentTexts } from '#/core/platform/app/launchArguments';

/** In a browser the launch arguments are the query of the page's address. */
export function launchArguments(): LaunchArgumentTexts {
  return Object.fromEntries(new URLSearchParams(window.location.search));
}
