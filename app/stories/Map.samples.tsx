import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { MapMarker } from '#/core/platform/map/MapMarker';
import type { MapRegion } from '#/core/platform/map/mapTypes';
import { MapView } from '#/core/platform/map/MapView';
import type { Samples } from '#/stories/samples';
import { RoundText } from '#/ui-kit/components/texts/RoundText';
import { Text } from '#/ui-kit/components/texts/Text';

const highStreet = { latitude: 51.6214, longitude: -3.9436 };

function DeliveryArea() {
  const [region, setRegion] = useState<MapRegion>();
  return (
    <>
      <MapView
        initialView={{ ...highStreet, zoom: 16 }}
        zoomGestures="aroundCenter"
        minZoom={5}
        maxZoom={19}
        circle={{
          ...highStreet,
          radius: 200,
          fillColor: '#3366CC33',
          strokeColor: '#3366CC',
          strokeWidth: 1,
        }}
        onRegionChange={setRegion}
        style={styles.map}
      >
        <MapMarker {...highStreet} name="1, High Street" onPress={() => {}}>
          <RoundText label="1" />
        </MapMarker>
      </MapView>
      <Text>{region ? `${region.latitude.toFixed(4)}, ${region.longitude.toFixed(4)}` : ''}</Text>
    </>
  );
}

export const samples: Samples = {
  title: 'Map',
  pieces: { 'A marker in a circle of 200 metres': DeliveryArea },
};

const styles = StyleSheet.create({ map: { height: 400 } });
