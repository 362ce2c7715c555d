import type { Map, Marker } from 'maplibre-gl';
import { createContext, use, useEffect, useState, type ReactNode } from 'react';
import { createPortal } from 'react-dom';

import type { MapPoint } from '#/core/platform/map/mapTypes';

type OpenMap = { map: Map; Marker: typeof Marker };

export const OpenMapContext = createContext<OpenMap | undefined>(undefined);

type Props = MapPoint & {
  /** Drawings in a higher layer cover those in a lower one. */
  layer?: number;
  children: ReactNode;
};

/** Keeps a drawing at its place while the map moves. */
export function OnMap({ latitude, longitude, layer = 0, children }: Props) {
  const openMap = use(OpenMapContext);
  const [element] = useState(() => document.createElement('div'));

  useEffect(() => {
    if (!openMap) return;
    const marker = new openMap.Marker({ element })
      .setLngLat([longitude, latitude])
      .addTo(openMap.map);
    return () => void marker.remove();
  }, [openMap, element, latitude, longitude]);

  useEffect(() => {
    element.style.setProperty('z-index', String(layer));
  }, [element, layer]);

  return createPortal(children, element);
}
