import type { Feature, FeatureCollection } from 'geojson';
import type { ReactElement, ReactNode } from 'react';
import type { ImageSourcePropType, StyleProp, ViewStyle } from 'react-native';

/** [longitude, latitude] */
export type LonLat = [number, number];

/** A value computed by the map for each feature, for example ["get", "severity"] or ["interpolate", …]. */
export type MapExpression = readonly [string, ...unknown[]];
type Value<T> = T | MapExpression;

export interface LineStyle {
  lineColor: Value<string>;
  lineWidth: Value<number>;
  lineOpacity?: Value<number>;
  lineCap?: 'butt' | 'round' | 'square';
}

export interface FillStyle {
  fillColor: Value<string>;
  fillOpacity?: Value<number>;
  fillOutlineColor?: Value<string>;
  fillAntialias?: boolean;
}

export interface CircleStyle {
  circleColor: Value<string>;
  circleRadius: Value<number>;
  circleOpacity?: Value<number>;
}

export interface SymbolStyle {
  /** The key of a picture in `pictures`. */
  iconImage?: Value<string>;
  iconSize?: Value<number>;
  iconAnchor?: 'center' | 'bottom';
  /** Scaled with the icon; right and down are positive. */
  iconOffset?: [number, number];
  /** Points on the screen; right and down are positive. */
  iconTranslate?: [number, number];
  iconAllowOverlap?: boolean;
  iconIgnorePlacement?: boolean;
  textField?: Value<string>;
  textSize?: Value<number>;
  textColor?: Value<string>;
}

interface LayerOf<Kind extends string, Style> {
  id: string;
  kind: Kind;
  style: Style;
  /** Which features it draws; all when absent. */
  filter?: MapExpression;
  maxZoom?: number;
  visible?: boolean;
}

export type MapLayer =
  | LayerOf<'line', LineStyle>
  | LayerOf<'fill', FillStyle>
  | LayerOf<'circle', CircleStyle>
  | LayerOf<'symbol', SymbolStyle>;

export interface MapTap {
  /** The tapped features, the uppermost first. */
  features: Feature[];
  /** The zoom at which the cluster falls apart; only when the first feature is a cluster. */
  clusterZoom?: number;
}

/** Features with the layers that draw them, the lowest first. */
export interface MapSource {
  id: string;
  data: FeatureCollection;
  layers: MapLayer[];
  /**
   * Close points become one feature with `cluster`, `cluster_id` and `point_count`. By `most` it also has properties: the
   * highest value of such an expression among its points.
   */
  cluster?: { radius: number; maxZoom: number; most?: Record<string, MapExpression> };
  /** Names of the map are written over it. */
  isGround?: boolean;
  /** Tiles are cut up to this zoom and stretched beyond it. */
  tileMaxZoom?: number;
  tolerance?: number;
  onTap?(tap: MapTap): void;
}

export interface MapCamera {
  /** Absent: the camera stays where it is. */
  center?: LonLat;
  zoom: number;
  /** Milliseconds of the way to changed values. */
  animationMs?: number;
}

export interface MapPadding {
  top: number;
  right: number;
  bottom: number;
  left: number;
}

export interface CameraHandle {
  /** Without a zoom the map keeps its own. */
  flyTo(target: { center: LonLat; zoom?: number; durationMs: number }): void;
  fitBox(corners: [LonLat, LonLat], padding: MapPadding, durationMs: number): void;
}

/** What a map looks at. */
export interface MapLooksAt {
  center: LonLat;
  zoom: number;
}

export interface MapViewProps {
  testID: string;
  camera: MapCamera;
  style?: StyleProp<ViewStyle>;
  look?: 'default' | 'street';
  /** How the scale in the corner counts; metric when absent. */
  scaleUnit?: 'metric' | 'imperial';
  /** Both are on when absent; turning and tilting are always off. */
  canZoom?: boolean;
  canScroll?: boolean;
  pictures?: Record<string, ImageSourcePropType>;
  sources?: MapSource[];
  /** An element whose bottom centre stands at the place. */
  pin?: { at: LonLat; element: ReactElement };
  onTap?(): void;
  onLongPress?(at: LonLat): void;
  /** The person has moved the map and it has come to rest. Flights of the camera don't count. */
  onMoved?(view: MapLooksAt): void;
  /** While the camera moves and when it has come to rest, with the current zoom. */
  onFrameRendered?(zoom: number): void;
  /** Once for each map: everything has arrived and is drawn. */
  onFullyRendered?(): void;
  /** The handle at every drawing, so that somebody who dropped it has it again; null when the map goes. */
  onCamera?(camera: CameraHandle | null): void;
}

export type MapView = (props: MapViewProps) => ReactNode;

export interface MapService {
  /** To be called before the first map; nothing is loaded for it. */
  setAccessToken(token: string): void;
  accessToken(): string | null;
  /** The style that the deployment names, with streets. */
  styleUrl(): string | undefined;
}
