import { createContext, createElement, type PropsWithChildren, type Ref, useContext } from 'react';
import { useEffect, useImperativeHandle, useRef } from 'react';

import { phone } from './phone';

let token = '';

/** On a phone the application ends with it: nobody can catch it there. */
const openMap = (): void => {
  if (!token) throw new Error('Using MapView, MapSurface or Snapshotter requires a valid access token');
  phone.openMaps += 1;
};

/** Whether the map takes flights. */
const StyleLoaded = createContext({ current: false });

type MapProps = PropsWithChildren<{ onDidFinishLoadingStyle?(): void }>;

const MapView = ({ children, ...props }: MapProps) => {
  const isLoaded = useRef(false);
  const latest = useRef(props);
  useEffect(() => {
    openMap();
    const timer = setTimeout(() => {
      isLoaded.current = true;
      latest.current.onDidFinishLoadingStyle?.();
    });
    return () => {
      clearTimeout(timer);
      phone.openMaps -= 1;
    };
  }, []);
  return <StyleLoaded value={isLoaded}>{createElement('Map', props, children)}</StyleLoaded>;
};

interface CameraProps {
  ref?: Ref<object>;
  centerCoordinate?: number[];
  defaultSettings?: Pick<CameraProps, 'centerCoordinate'>;
}

/** It goes from its first place to where it should look. A flight that comes before the style is lost without a word. */
const Camera = ({ ref, ...props }: CameraProps) => {
  const { centerCoordinate, defaultSettings } = props;
  const at = useRef(String(defaultSettings?.centerCoordinate ?? [0, 0]));
  useEffect(() => {
    if (!centerCoordinate || at.current === String(centerCoordinate)) return;
    at.current = String(centerCoordinate);
    phone.flights.push([{ centerCoordinate }]);
  }, [centerCoordinate]);
  const isLoaded = useContext(StyleLoaded);
  useImperativeHandle(ref, () => {
    const fly = (...flight: unknown[]) => void (isLoaded.current && phone.flights.push(flight));
    return { setCamera: fly, fitBounds: fly };
  });
  return createElement('Camera', props);
};

const ShapeSource = (props: { id: string }) => createElement('ShapeSource', { ...props, testID: props.id });

/** The phone's maps, as strict as the true library is. Their parts are drawn as elements of the same names. */
export const mapLibrary = {
  __esModule: true,
  default: {
    setAccessToken: (value: string) => Promise.resolve((token = value)),
    /** It makes a map to find the switch, and never closes it. */
    setTelemetryEnabled: openMap,
    MapView,
  },
  Camera,
  Images: 'Images',
  MarkerView: 'MarkerView',
  ShapeSource,
  CircleLayer: 'CircleLayer',
  FillLayer: 'FillLayer',
  LineLayer: 'LineLayer',
  SymbolLayer: 'SymbolLayer',
};
