import type { Map, Marker } from 'maplibre-gl';
import { createContext, use, useEffect, useState, type ReactNode } from 'react';
import { createPortal } from 'react-dom';

import type { MapPoint } from '#/core/platform/mapTypes';

type OpenMap = { map: Map; Marker: typeof Marker };

export const OpenMapContext = createContext<OpenMap | undefined>(undefined);

/** Keeps a drawing at its place while the map moves. */
export function OnMap({ latitude, longitude, children }: MapPoint & { children: ReactNode }) {
  const openMap = use(OpenMapContext);
  const [element] = useState(() => document.createElement('div'));

  useEffect(() => {
    if (!openMap) return;
    const marker = new openMap.Marker({ element })
      .setLngLat([longitude, latitude])
      .addTo(openMap.map);
    return () => void marker.remove();
  }, [openMap, element, latitude, longitude]);

  return createPortal(children, element);
}
