import type { ImageRequireSource } from 'react-native';

import type { IconName } from '#/ui-kit/icons/iconNames';

const clockIconNames = [
  'clock12',
  'clock1',
  'clock2',
  'clock3',
  'clock4',
  'clock5',
  'clock6',
  'clock7',
  'clock8',
  'clock9',
  'clock10',
  'clock11',
] as const satisfies readonly IconName[];

const aggregatorIconNames = new Map<string, IconName>([
  ['uber', 'ubereats'],
  ['justeat', 'justeat'],
]);

/** The clock icon for the hour of `now`, by default the current time. */
export function getClockIconName(now = Date.now()): IconName {
  return clockIconNames[new Date(now).getHours() % 12];
}

/** The icon of an aggregator; spaces and capitals in the name don't matter. */
export function getAggregatorIconName(aggregatorName: string): IconName | undefined {
  return aggregatorIconNames.get(aggregatorName.toLowerCase().replace(/ /g, ''));
}

export type AggregatorName = 'Uber' | 'Deliveroo' | 'Justeat';

/** The logo of each aggregator. */
export const getAggregatorImage: Record<AggregatorName, ImageRequireSource> = {
  Uber: require('../../assets/images/new_uber_eats.svg'),
  Deliveroo: require('../../assets/images/new_deliveroo.svg'),
  Justeat: require('../../assets/images/new_just_eat.svg'),
};

export const DictionaryUtils = {
  getClockIconName,
  getAggregatorIconName,
  getAggregatorImage,
} as const;
