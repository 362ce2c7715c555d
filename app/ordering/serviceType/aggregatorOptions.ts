import { buildEnv } from '#/core/platform/app/buildEnv';
import type { MaybeRestaurant } from '#/restaurants/restaurantTypes';
import type { AggregatorName } from '#/ui-kit/components/texts/DictionaryUtils';

/** An aggregator that customers may choose; orders are made in its app or on its page. */
export type AggregatorOption = {
  /** The order mode of the restaurants that it delivers from. */
  key: string;
  aggregatorName: AggregatorName;
  /** Key of a text, like `description` and `buttonText`. */
  label: string;
  description: string;
  buttonText: string;
  /** Ends its card's test id. */
  cardName: string;
  appScheme: string;
  webAddress?: string;
};

const options: AggregatorOption[] = [
  {
    key: 'JustEat',
    aggregatorName: 'Justeat',
    label: 'serviceTypeSelect.justEatLabel',
    description: 'serviceTypeSelect.justEatDesc',
    buttonText: 'serviceTypeSelect.justEatButton',
    cardName: 'just eat',
    appScheme: 'justeat://',
    webAddress: buildEnv('LINKS_JUST_EAT'),
  },
  {
    key: 'Deliveroo',
    aggregatorName: 'Deliveroo',
    label: 'serviceTypeSelect.deliverooLabel',
    description: 'serviceTypeSelect.deliverooDesc',
    buttonText: 'serviceTypeSelect.deliverooButton',
    cardName: 'deliveroo',
    appScheme: 'deliveroo://',
    webAddress: buildEnv('LINKS_DELIVEROO'),
  },
  {
    key: 'UberEats',
    aggregatorName: 'Uber',
    label: 'serviceTypeSelect.uberEatsLabel',
    description: 'serviceTypeSelect.uberEatsDesc',
    buttonText: 'serviceTypeSelect.uberEatsButton',
    cardName: 'uber eats',
    appScheme: 'ubereats://',
    webAddress: buildEnv('LINKS_UBER_EATS'),
  },
];

/** The aggregators that take orders for a restaurant. */
export function getAggregatorOptions(restaurant: MaybeRestaurant): AggregatorOption[] {
  const modes = restaurant?.orderModes ?? [];
  return options.filter(({ key }) => modes.some(({ modeType }) => modeType === key));
}
