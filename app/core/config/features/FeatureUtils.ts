import { useFeaturesStore } from '#/core/config/features/featuresStore';
import type { RemoteFeatures } from '#/core/config/features/featuresStore';

/** Gives access to the remote feature flags, as `EnvUtils` does to the settings. */
export class Features {
  async updateFeatures(features: RemoteFeatures) {
    useFeaturesStore.getState().setFeatures(features);
  }

  subscribeToFeatureChanges(callback: (features: RemoteFeatures) => void) {
    return useFeaturesStore.subscribe(({ features }) => {
      if (features) callback(features);
    });
  }

  getFeatures() {
    return this.features;
  }

  get features() {
    return useFeaturesStore.getState().features;
  }
}

export const FeatureUtils = new Features();
