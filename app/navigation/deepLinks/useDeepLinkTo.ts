import { links } from '#/core/platform/otherApps/links';
import { APP_DEEP_LINK_PREFIX } from '#/navigation/deepLinks/deepLinkPaths';

/** Opens links; one without the prefix gets it first. */
export function useDeepLinkTo(prefix: string) {
  return async function customLinkTo(link?: string | null) {
    if (!link) return;
    const path = link.startsWith('/') ? link.slice(1) : link;
    await links.openURL(link.startsWith(prefix) ? link : prefix + path);
  };
}

/** Opens the app's own links; any other text gets their prefix first. */
export const useAppDeepLinkTo = () => useDeepLinkTo(APP_DEEP_LINK_PREFIX);
