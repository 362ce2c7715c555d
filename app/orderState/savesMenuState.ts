import { FeatureUtils } from '#/core/config/features/FeatureUtils';
import { mapFeatureToBool } from '#/core/config/settingConverters';

/**
 * Whether collect and delivery keep a menu and a restaurant each, for code outside components. It
 * asks the synced flag alone: an override by a developer reaches only `useConfig`.
 */
export function savesMenuState(): boolean {
  return mapFeatureToBool(FeatureUtils.getFeatures()?.enableMenuStateSaving);
}
