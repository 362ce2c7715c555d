import type { EventTracker } from '#/core/analytics/EventTracker';
import { DataDogEventTracker } from '#/core/analytics/trackers/DataDogEventTracker';
import { MparticleEventTracker } from '#/core/analytics/trackers/MparticleEventTracker';
import { UsabillaEventTracker } from '#/core/analytics/trackers/UsabillaEventTracker';
import { useFeaturesStore } from '#/core/config/features/featuresStore';
import { debugLogger } from '#/core/logging/debugLogger';
import { getParamFromObject } from '#/core/records/getParamFromObject';

/** The trackers whose features are on at this moment; monitoring is always among them. */
export function getEventTrackers(): EventTracker[] {
  const features = useFeaturesStore.getState().getFeatures();
  const isOn = ({ name }: EventTracker) =>
    getParamFromObject(features, `events.${name}`) === 'true';

  const trackers = [
    ...[new MparticleEventTracker(), new UsabillaEventTracker()].filter(isOn),
    new DataDogEventTracker(),
  ];
  trackers.forEach(({ name }) => debugLogger.log(`Events: ${name} tracker enabled`));
  return trackers;
}
