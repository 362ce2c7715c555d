import { buildEnv } from '#/core/platform/app/buildEnv';
import { recordSdkCall } from '#/core/platform/sdks/sdkCalls';

export type AnalyticsAttributes = Record<string, unknown>;

export type AnalyticsProduct = {
  name: string;
  sku: string;
  /** Absent or false for a product without a price, and not-a-number for one that can't be read. */
  price: number | false | undefined;
  quantity: number;
  category?: string;
};

export type CommerceEvent = {
  action: 'purchase' | 'checkout' | 'addToCart' | 'viewDetail';
  products: AnalyticsProduct[];
  transactionAttributes?: AnalyticsAttributes;
  customAttributes?: AnalyticsAttributes;
  currency: string;
};

/** The parameters come as a record or as its JSON text. */
export type AttributionResults = Record<string, { linkParameters?: unknown } | undefined>;

/** The analytics SDK. A stand-in that remembers what it was told; the real one plugs in here. */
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

  /** How iOS answered whether the customer may be followed across apps, as its code. */
  setTrackingStatus(code: number) {
    recordSdkCall('analytics', 'setTrackingStatus', code);
  },

  async modifyIdentity(identity: { iosAdvertiserIdentity: string }) {
    recordSdkCall('analytics', 'modifyIdentity', identity);
  },

  /** Whether the SDK has started the partner's kit of that id. */
  async isKitActive(_kitId: number): Promise<boolean> {
    return false;
  },

  /** What the kits know of the link that led the customer here, by their ids. */
  async attributionResults(): Promise<AttributionResults | null> {
    return null;
  },
};

// Started with the app, so that nothing is reported to an SDK that doesn't run yet.
if (buildEnv('ANALYTICS_KEY')) recordSdkCall('analytics', 'start');
