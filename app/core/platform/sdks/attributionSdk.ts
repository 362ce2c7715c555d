import { buildEnv } from '#/core/platform/app/buildEnv';
import { links } from '#/core/platform/otherApps/links';
import { recordSdkCall } from '#/core/platform/sdks/sdkCalls';

/** What the service attaches to a link, such as "$canonical_identifier" and the link's own data. */
export type AttributionParams = Record<string, unknown>;

export type SharedLink = {
  canonicalPath: string;
  feature: string;
  image: string;
  /** The page for those who open the link without the app. */
  desktopUrl: string;
  customMetadata: Record<string, string>;
  title: string;
  description: string;
};

const FOLLOWED = '+clicked_branch_link';

/**
 * The attribution SDK, which knows what was attached to the link that led a customer here. A stand-in
 * whose links lead to the browser app and carry everything in their query; the real one plugs in here.
 */
export const attributionSdk = {
  /** What was attached to the newest link. Not on iOS. */
  async latestParameters(): Promise<AttributionParams> {
    const [, query = ''] = (await links.getInitialURL())?.split('?') ?? [];
    const params = new URLSearchParams(query);
    return params.has(FOLLOWED) ? { ...Object.fromEntries(params), [FOLLOWED]: true } : {};
  },

  /** Calls back for each link that is followed while the app runs. Not on iOS. */
  subscribe(_listener: (message: { error?: string; params?: AttributionParams }) => void) {
    recordSdkCall('attribution', 'subscribe');
    return () => recordSdkCall('attribution', 'unsubscribe');
  },

  /** The same on iOS, where the app's native module tells it as an event. */
  onNativeEvent(name: string, _listener: (params: AttributionParams) => void) {
    recordSdkCall('attribution', 'onNativeEvent', name);
    return () => recordSdkCall('attribution', 'removeNativeEvent', name);
  },

  /** A link to share, which brings its data back when it is opened. */
  async createLink(link: SharedLink): Promise<string> {
    recordSdkCall('attribution', 'createLink', link);
    const params = new URLSearchParams({
      ...link.customMetadata,
      '~feature': link.feature,
      $og_image_url: link.image,
      $og_title: link.title,
      $og_description: link.description,
      $canonical_identifier: link.canonicalPath,
      $desktop_url: link.desktopUrl,
      [FOLLOWED]: 'true',
    });
    return `${buildEnv('LINKS_SHARED')}?${params}`;
  },
};
