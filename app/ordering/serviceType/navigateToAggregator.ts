import { debugLogger } from '#/core/logging/debugLogger';
import { links } from '#/core/platform/otherApps/links';
import type { AggregatorOption } from '#/ordering/serviceType/aggregatorOptions';

/** Opens an aggregator's app, or its web page where the app is missing. */
export async function navigateToAggregator({ appScheme, webAddress }: AggregatorOption) {
  // Nothing else may be waited for: browsers open a page only right after a press.
  const hasApp = await canOpen(appScheme);
  const address = hasApp ? appScheme : webAddress;
  if (address) await links.openURL(address);
}

async function canOpen(appScheme: string): Promise<boolean> {
  try {
    return await links.canOpenURL(appScheme);
  } catch (error) {
    debugLogger.log(`Caught error with canOpenUrl ${appScheme}`, error);
    return false;
  }
}
