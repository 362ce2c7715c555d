import { getAggregatorOptions } from '#/ordering/serviceType/aggregatorOptions';
import { getOfferedServiceTypes } from '#/ordering/serviceType/offeredServiceTypes';

import { createRestaurants } from '../../../sandbox/data/restaurants';

const [aroundTheClock] = createRestaurants();
const allHours = ['Standard', 'Collect', 'Drivethru'];

function restaurant(modes: string[], hours = allHours) {
  return {
    ...aroundTheClock,
    orderModes: modes.map((serviceType) => ({ modeType: 'ClickAndCollect', serviceType })),
    hours: hours.map((type) => ({ ...aroundTheClock.hours[0], type })),
  };
}

test.each([
  ['all that it takes', ['TakeAway', 'DineIn'], allHours, [], ['DineIn', 'TakeAway']],
  [
    'eating in where only tables are served',
    ['TableService'],
    allHours,
    [],
    ['(DineIn)', 'TableService'],
  ],
  ['nothing without hours', ['TakeAway', 'DineIn'], ['Standard'], [], ['DineIn']],
  ['no kerbside', ['Kerbside'], [...allHours, 'Takeaway'], [], []],
  [
    'the order that is asked for',
    ['TakeAway', 'DineIn', 'Drivethru'],
    allHours,
    ['drivethru', ' takeaway'],
    ['Drivethru', 'TakeAway', 'DineIn'],
  ],
])('a restaurant offers %s', (_, modes, hours, order, expected) => {
  const offered = getOfferedServiceTypes(restaurant(modes, hours), order, Date.now());
  expect(offered.map(({ key, available }) => (available ? key : `(${key})`))).toEqual(expected);
});

test('aggregators come in the order of the table', () => {
  const orderModes = ['UberEats', 'Delivery', 'JustEat'].map((modeType) => ({
    modeType,
    serviceType: 'Delivery',
  }));
  const options = getAggregatorOptions({ ...aroundTheClock, orderModes });
  expect(options.map(({ key }) => key)).toEqual(['JustEat', 'UberEats']);
});
