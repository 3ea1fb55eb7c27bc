import type { CircleLayerStyle, FillLayerStyle, LineLayerStyle, SymbolLayerStyle } from '@rnmapbox/maps';
import { CircleLayer, FillLayer, LineLayer, ShapeSource, SymbolLayer } from '@rnmapbox/maps';
import type { Feature } from 'geojson';
import type { ComponentProps } from 'react';
import { memo, useRef } from 'react';
import { PixelRatio } from 'react-native';

import type { MapExpression, MapLayer, MapSource } from './MapView.types';

/** The library checks expressions word by word; ours are checked when the map draws them. */
const drawLayer = (layer: MapLayer, isGround = false) => {
  const filter = layer.filter as ComponentProps<typeof LineLayer>['filter'];
  // A style that knows no such place has it on top.
  const place = isGround && ({ slot: 'middle' } as const);
  const shared = { id: layer.id, maxZoomLevel: layer.maxZoom, filter, ...place };
  const style = { ...layer.style, visibility: layer.visible === false ? 'none' : 'visible' };
  switch (layer.kind) {
    case 'line':
      return <LineLayer key={layer.id} {...shared} style={style as LineLayerStyle} />;
    case 'fill':
      return <FillLayer key={layer.id} {...shared} style={style as FillLayerStyle} />;
    case 'circle':
      return <CircleLayer key={layer.id} {...shared} style={style as CircleLayerStyle} />;
    case 'symbol':
      return <SymbolLayer key={layer.id} {...shared} style={style as SymbolLayerStyle} />;
  }
};

const toClusterProperties = (most: Record<string, MapExpression>) =>
  Object.fromEntries(Object.entries(most).map(([name, value]) => [name, ['max', value]]));

/** What a finger covers, which the library wants in the screen's own dots. */
const finger = PixelRatio.getPixelSizeForLayoutSize(44);

/** Drawing turns all features into text: only what has changed is drawn. */
export const MapShapes = memo(function MapShapes({ source }: { source: MapSource }) {
  const shapes = useRef<ShapeSource>(null);
  const { id, data, layers, isGround, cluster, tileMaxZoom, tolerance, onTap } = source;
  const tap = async (features: Feature[]): Promise<void> => {
    const [first] = features;
    const clusterZoom = first?.properties?.cluster && (await shapes.current?.getClusterExpansionZoom(first));
    onTap?.(clusterZoom ? { features, clusterZoom } : { features });
  };
  return (
    <ShapeSource
      ref={shapes}
      id={id}
      shape={data}
      cluster={cluster !== undefined}
      clusterRadius={cluster?.radius}
      clusterMaxZoomLevel={cluster?.maxZoom}
      clusterProperties={cluster?.most && toClusterProperties(cluster.most)}
      // One zoom more than there are clusters: what lies closer is that zoom's tile, stretched.
      maxZoomLevel={cluster ? cluster.maxZoom + 1 : tileMaxZoom}
      tolerance={tolerance}
      hitbox={{ width: finger, height: finger }}
      onPress={onTap && (({ features }) => void tap(features).catch(() => undefined))}
    >
      {layers.map((layer) => drawLayer(layer, isGround))}
    </ShapeSource>
  );
});
