import { buildEnv } from '#/core/platform/app/buildEnv';
import { recordSdkCall } from '#/core/platform/sdks/sdkCalls';

type AnalyticsAttributes = Record<string, unknown>;

export type AnalyticsProduct = {
  name: string;
  sku: string;
  /** Undefined or false for a product without a price; NaN for an unreadable price. */
  price: number | false | undefined;
  quantity: number;
  category?: string;
};

type CommerceEvent = {
  action: 'purchase' | 'checkout' | 'addToCart' | 'viewDetail';
  products: AnalyticsProduct[];
  transactionAttributes?: AnalyticsAttributes;
  customAttributes?: AnalyticsAttributes;
  currency: string;
};

/** `linkParameters` is a record or its JSON text. */
type AttributionResults = Record<string, { linkParameters?: unknown } | undefined>;

/** The analytics SDK. This is a stand-in that records its calls; the real one plugs in here. */
export const analyticsSdk = {
  customEvent(name: string, type: 'other', attributes?: AnalyticsAttributes) {
    recordSdkCall('analytics', 'customEvent', name, type, attributes);
  },

  commerceEvent(event: CommerceEvent) {
    recordSdkCall('analytics', 'commerceEvent', event);
  },

  screenEvent(name: string) {
    recordSdkCall('analytics', 'screenEvent', name);
  },

  async login(request: { customerId: string }) {
    recordSdkCall('analytics', 'login', request);
  },

  async logout() {
    recordSdkCall('analytics', 'logout');
  },

  /** Reports the customer's answer to iOS's tracking question, as a code. */
  setTrackingStatus(code: number) {
    recordSdkCall('analytics', 'setTrackingStatus', code);
  },

  async modifyIdentity(identity: { iosAdvertiserIdentity: string }) {
    recordSdkCall('analytics', 'modifyIdentity', identity);
  },

  /** Whether the SDK has started the partner's kit with this id. */
  async isKitActive(_kitId: number): Promise<boolean> {
    return false;
  },

  /** What the kits know about the link that brought the customer here, by kit id. */
  async attributionResults(): Promise<AttributionResults | null> {
    return null;
  },
};

// Starts on import, so that the SDK runs before the first report.
if (buildEnv('ANALYTICS_KEY')) recordSdkCall('analytics', 'start');
