import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { localizeString } from '#/core/texts/localizeString';
import { MODE_TYPE } from '#/orderState/orderTypes';
import type { ModeType } from '#/orderState/orderTypes';
import { Toggle } from '#/ui-kit/components/choices/Toggle';

type Props = { modeType: ModeType; changeModeType: (modeType: ModeType) => void };

/** Collection or delivery. */
export function LocationToggle({ modeType, changeModeType }: Props) {
  const { trackEvent } = useEventTracker();

  return (
    <Toggle<ModeType>
      options={[
        { value: MODE_TYPE.COLLECT, label: localizeString('locationToggle.collection') },
        { value: MODE_TYPE.DELIVERY, label: localizeString('locationToggle.delivery') },
      ]}
      value={modeType}
      onChange={(value) => {
        trackEvent(events.switchOrderMode, { selectedOrderMode: value });
        changeModeType(value);
      }}
    />
  );
}
