import { act, renderHook } from '@testing-library/react-native';

import { sdkCalls } from '#/core/platform/sdks/sdkCalls';
import { useLatLng } from '#/restaurants/addresses/addressGeocode';

import { deliveryServices } from '../../../jest/deliveryServices';
import { openServices } from '../../../jest/openServices';
import type { Fault } from '../../../sandbox/control';

const PATH = '/dev/graphql/location';

const sandbox = openServices();

const renderLatLng = () => renderHook(useLatLng, { wrapper: deliveryServices(sandbox) }).result;

const highStreet = { summaryLine: '12 High Street, Swansea', postCode: 'SA1 1AA' };
const weaverLane = { summaryLine: '8 Weaver Lane, Dublin', postCode: 'D02 ZZ99' };
const swansea = { latitude: 51.6221, longitude: -3.9429 };
const dublin = { latitude: 53.3436, longitude: -6.2661 };
const nowhere = { latitude: 0, longitude: 0 };

const failing: Fault['answer'] = { status: 400 };
const notFound: Fault['answer'] = { body: { data: { findAddressGeoCode: { lat: 0, lng: 0 } } } };

test.each<[string, Fault['answer'], object, object]>([
  [
    'its own coordinates when the service fails',
    failing,
    { latitude: '51.5', longitude: '-3.5' },
    { latitude: 51.5, longitude: -3.5 },
  ],
  [
    'its own coordinates when the service finds nothing',
    notFound,
    { latitude: 51.5, longitude: -3.5 },
    { latitude: 51.5, longitude: -3.5 },
  ],
  ['no place when it has none either', failing, { latitude: '', longitude: '' }, nowhere],
])('an address gets %s, never the place before', async (_, answer, coordinates, place) => {
  const latLng = renderLatLng();
  await act(() => latLng.current.findLatLong(weaverLane));
  expect(latLng.current.userGeoLocation).toEqual(dublin);

  sandbox.control.addFault({ path: PATH, answer });
  await act(() => latLng.current.findLatLong({ ...highStreet, ...coordinates }));
  expect(latLng.current.userGeoLocation).toEqual(place);

  const logged = JSON.stringify(sdkCalls.filter(({ operation }) => operation === 'addError'));
  expect(logged).toContain('FindAddressGeoCode');
  expect(logged).not.toMatch(/SA1|High Street/);
});

test('a place that is found late does not replace a newer one', async () => {
  const latLng = renderLatLng();
  sandbox.control.addFault({ path: PATH, delay: 100 });
  await act(() =>
    Promise.all([latLng.current.findLatLong(highStreet), latLng.current.findLatLong(weaverLane)]),
  );
  expect(latLng.current.userGeoLocation).toEqual(dublin);

  await act(async () => {
    const found = latLng.current.findLatLong(weaverLane);
    latLng.current.setLatLng(swansea);
    await found;
  });
  expect(latLng.current.userGeoLocation).toEqual(swansea);
});
