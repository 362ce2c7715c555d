import { filterByFacility, findFacilityOnRestaurant } from '#/restaurants/facilities';

const facility = (name: string) => ({ name, description: name });

test('the filter keeps restaurants that have all of the selected facilities', () => {
  const both = { facilities: ['Parking', 'Kiosk', 'Drive Thru'].map(facility) };
  const one = { facilities: [facility('Parking')] };
  const none = { facilities: null };
  expect(filterByFacility(['Drive Thru', 'Parking'], [one, both, none])).toEqual([both]);
  expect(filterByFacility([], [one, both, none])).toEqual([one, both, none]);
});

test('a facility is found by name on delivery restaurants and by description on others', () => {
  const vegan = { icon: 'vegan', description: 'Vegan' };
  const named = { facilities: [{ name: 'Vegan' }, { name: 'Sauna' }] };
  const find = (restaurant: Parameters<typeof findFacilityOnRestaurant>[0]) =>
    findFacilityOnRestaurant(restaurant, 'Vegan', 'Sauna');

  expect(find({ ...named, deliveryQuote: {} })).toEqual([vegan]);
  expect(find(named)).toEqual([]);
  expect(find({ facilities: [{ description: 'Vegan' }] })).toEqual([vegan]);
  expect(find({})).toBeUndefined();
});
