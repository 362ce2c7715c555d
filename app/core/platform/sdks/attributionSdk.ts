import { buildEnv } from '#/core/platform/app/buildEnv';
import { links } from '#/core/platform/otherApps/links';
import { recordSdkCall } from '#/core/platform/sdks/sdkCalls';

/** The parameters of a link, such as "$canonical_identifier" and the link's own data. */
export type AttributionParams = Record<string, unknown>;

type SharedLink = {
  canonicalPath: string;
  feature: string;
  image: string;
  /** The page that opens for people without the app. */
  desktopUrl: string;
  customMetadata: Record<string, string>;
  title: string;
  description: string;
};

const FOLLOWED = '+clicked_branch_link';

/**
 * The attribution SDK, which knows the parameters of the link that brought a customer here. This is
 * a stand-in whose links open the browser app and carry all parameters in the query; the real SDK
 * plugs in here.
 */
export const attributionSdk = {
  /** The parameters of the newest link. Not for iOS. */
  async latestParameters(): Promise<AttributionParams> {
    const [, query = ''] = (await links.getInitialURL())?.split('?') ?? [];
    const params = new URLSearchParams(query);
    return params.has(FOLLOWED) ? { ...Object.fromEntries(params), [FOLLOWED]: true } : {};
  },

  /** Calls back for each link that is followed while the app runs. Not for iOS. */
  subscribe(_listener: (message: { error?: string; params?: AttributionParams }) => void) {
    recordSdkCall('attribution', 'subscribe');
    return () => recordSdkCall('attribution', 'unsubscribe');
  },

  /** Like `subscribe`, for iOS, where the app's native module sends an event for each link. */
  onNativeEvent(name: string, _listener: (params: AttributionParams) => void) {
    recordSdkCall('attribution', 'onNativeEvent', name);
    return () => recordSdkCall('attribution', 'removeNativeEvent', name);
  },

  /** Creates a link to share; the app that opens it receives its data. */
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
