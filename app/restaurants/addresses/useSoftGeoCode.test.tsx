import { act, renderHook } from '@testing-library/react-native';

import { useSoftGeoCode } from '#/restaurants/addresses/useSoftGeoCode';

import { deliveryServices } from '../../../jest/deliveryServices';
import { openServices } from '../../../jest/openServices';
import type { Fault } from '../../../sandbox/control';

const PATH = '/dev/graphql/location';

const sandbox = openServices();

const answering = (softGeocode: unknown): Fault => ({
  path: PATH,
  answer: { body: { data: { softGeocode } } },
});

test.each<[string, Fault, unknown]>([
  ['a place at 0, 0', answering({ lat: 0, lng: 0, error: null }), { lat: 0, lng: 0 }],
  [
    'a place with an error',
    answering({ lat: 51.6, lng: -3.9, error: { message: 'PARTIAL' } }),
    { lat: 51.6, lng: -3.9 },
  ],
  ['no record', answering(null), null],
])('hands %s to the caller but keeps the last good one', async (_, fault, place) => {
  const { result } = renderHook(useSoftGeoCode, { wrapper: deliveryServices(sandbox) });
  const find = () => act(() => result.current.getSoftGeoCode({ summaryLine: 'Swansea' }));
  const found = await find();
  expect(found?.softGeocode?.lat).toBeCloseTo(51.62);

  sandbox.control.addFault(fault);
  const answer = await find();
  expect(answer?.softGeocode ?? null).toEqual(place && expect.objectContaining(place));
  expect(result.current.softGeoCodeResult).toEqual(found);
  expect(sandbox.control.requests(PATH)).toHaveLength(2);
});

test('answers nothing after a failure', async () => {
  const { result } = renderHook(useSoftGeoCode, { wrapper: deliveryServices(sandbox) });
  sandbox.control.addFault({ path: PATH, answer: { status: 400 } });
  expect(await act(() => result.current.getSoftGeoCode({ summaryLine: 'Swansea' }))).toBe(
    undefined,
  );
  expect(result.current.softGeoCodeError).toBeDefined();
});
