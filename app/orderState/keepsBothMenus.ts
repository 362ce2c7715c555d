import { useConfig } from '#/core/config/ConfigProvider';
import { FeatureUtils } from '#/core/config/features/FeatureUtils';
import { mapFeatureToBool } from '#/core/config/settingConverters';

/**
 * Whether collection and delivery keep a menu and a restaurant each, for code outside components. It
 * asks the synced flag alone: an override by a developer reaches only `useKeepsBothMenus`.
 */
export function keepsBothMenus(): boolean {
  return mapFeatureToBool(FeatureUtils.getFeatures()?.enableMenuStateSaving);
}

/** The same for components and hooks. */
export const useKeepsBothMenus = () => useConfig().enableMenuStateSaving;
