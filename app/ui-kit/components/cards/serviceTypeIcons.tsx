import type { ReactElement } from 'react';

import { Icon } from '#/ui-kit/components/drawings/Icon';
import { scale, verticalScale } from '#/ui-kit/theme/scale';

/** The artworks of the option cards, whose test ids end in these names. */
export const ServiceType = {
  TAKE_AWAY: 'takeaway',
  DRIVE_THROUGH: 'drive thru',
  TABLE_SERVICE: 'table service',
  DINE_IN: 'dine in',
} as const;

type ServiceTypeValue = (typeof ServiceType)[keyof typeof ServiceType];

export function isServiceType(text: string): text is ServiceTypeValue {
  return Object.values<string>(ServiceType).includes(text);
}

/** The colour of artwork that is black unless it is disabled. */
export function artworkColor(disabled: boolean): string {
  return disabled ? '#B6B6B6' : 'black';
}

/** The artwork of each service type. */
export function serviceTypeIcons(disabled: boolean): Record<ServiceTypeValue, ReactElement> {
  const color = artworkColor(disabled);
  return {
    takeaway: <Icon name="artworkOne" color={color} width={scale(62)} height={verticalScale(67)} />,
    'drive thru': (
      <Icon name="artworkThree" color={color} width={scale(66)} height={verticalScale(58)} />
    ),
    'table service': (
      <Icon name="artwork" color={color} width={scale(73)} height={verticalScale(67)} />
    ),
    'dine in': (
      <Icon name="artworkTwo" color={color} width={scale(66)} height={verticalScale(42)} />
    ),
  };
}
