import { Icon } from '#/ui-kit/components/drawings/Icon';
import { useClockIconName } from '#/ui-kit/components/drawings/useClockIconName';
import type { IconName } from '#/ui-kit/icons/iconNames';
import { DetailSection } from '#/ui-kit/restaurants/DetailSection';
import {
  OpeningHoursSingle,
  type OpeningHoursSingleProps,
} from '#/ui-kit/restaurants/OpeningHoursSingle';

export type OpeningHoursDetailProps = {
  details?: OpeningHoursSingleProps[];
  /** By default the icon with the current hour. */
  clockIcon?: IconName;
  openingHoursLabel?: string;
  /** Whether the clock shows before the title. */
  showOpeningHoursLabel?: boolean;
};

export const testIds = {
  openingHoursLabel: 'openingHoursLabel',
} as const;

/** The opening hours for each service type. */
export function OpeningHoursDetail({
  details,
  clockIcon,
  openingHoursLabel = 'restaurant Opening hours',
  showOpeningHoursLabel = true,
}: OpeningHoursDetailProps) {
  const currentClockIcon = useClockIconName();
  return (
    <DetailSection
      icon={
        showOpeningHoursLabel ? (
          <Icon name={clockIcon ?? currentClockIcon} testID={testIds.openingHoursLabel} />
        ) : null
      }
      title={openingHoursLabel}
    >
      {details?.map((hours) => (
        <OpeningHoursSingle key={hours.type} {...hours} />
      ))}
    </DetailSection>
  );
}
