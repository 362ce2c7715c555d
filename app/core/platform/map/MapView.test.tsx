import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, useImperativeHandle } from 'react';
import type { ReactNode, Ref } from 'react';
import { View } from 'react-native';

import type { MapHandle } from '#/core/platform/map/mapTypes';
import { MapView } from '#/core/platform/map/MapView';

type Props = { ref: Ref<object>; children?: ReactNode };

const mockFitBounds = jest.fn();

// As on Android, where a map without a style is at 0°, 0°.
function MockMap({ ref, ...props }: Props) {
  useImperativeHandle(ref, () => ({ getCenter: async () => [0, 0] }));
  return <View {...props} />;
}

function MockCamera({ ref }: Props) {
  useImperativeHandle(ref, () => ({ fitBounds: mockFitBounds }));
  return null;
}

jest.mock('@maplibre/maplibre-react-native', () => ({
  Map: (props: Props) => <MockMap {...props} />,
  Camera: (props: Props) => <MockCamera {...props} />,
}));

jest.unmock('#/core/platform/map/MapView');

test('until the map has its style, it has no centre, and the last move waits', async () => {
  const map = createRef<MapHandle>();
  const onReady = jest.fn();
  const swansea = { latitude: 51.62, longitude: -3.94, latitudeDelta: 0.02, longitudeDelta: 0.02 };
  render(<MapView ref={map} initialView={swansea} onReady={onReady} testID="map" />);

  map.current?.moveToRegion(swansea, 0);
  map.current?.moveToRegion({ ...swansea, latitude: 51.5 }, 0);

  expect(await map.current?.getCenter()).toBeUndefined();
  expect(mockFitBounds).not.toHaveBeenCalled();

  act(() => void fireEvent(screen.getByTestId('map'), 'didFinishLoadingStyle'));

  expect(onReady).toHaveBeenCalledTimes(1);
  expect(mockFitBounds.mock.calls.map(([bounds]) => bounds[1])).toEqual([51.49]);
  expect(await map.current?.getCenter()).toEqual({ latitude: 0, longitude: 0 });
});
