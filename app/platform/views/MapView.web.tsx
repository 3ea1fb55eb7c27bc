import type { RefObject } from 'react';
import { useEffect, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import { StyleSheet, View } from 'react-native';

import type { OpenMap } from '../browser/map/openMap';
import type { MapView as PlatformMapView, MapViewProps } from './MapView.types';

const retryMs = 2000;

/** Asks again for what a weak network hasn't brought. */
const loadLibrary = async (isWanted: () => boolean): Promise<typeof import('../browser/map/openMap')> => {
  for (;;) {
    try {
      return await import('../browser/map/openMap');
    } catch (error) {
      if (!isWanted()) throw error;
      await new Promise((resolve) => setTimeout(resolve, retryMs));
    }
  }
};

/** The map library and the countries come with the first map. */
const useOpenMap = (container: RefObject<HTMLElement | null>, props: MapViewProps): OpenMap | undefined => {
  const latest = useRef(props);
  const [map, setMap] = useState<OpenMap>();
  useEffect(() => {
    latest.current = props;
    map?.update(props);
  });
  useEffect(() => {
    const element = container.current;
    if (!element) return;
    let isGone = false;
    const opening = loadLibrary(() => !isGone).then(({ openMap }) => openMap(element, () => latest.current));
    // Where maps can't be drawn at all, what lies over them works all the same.
    const run = (use: (map: OpenMap) => void): void => void opening.then(use, () => undefined);
    run(setMap);
    return () => {
      isGone = true;
      run(({ close }) => close());
    };
  }, [container]);
  return map;
};

export const MapView: PlatformMapView = (props) => {
  const container = useRef<HTMLDivElement | null>(null);
  const map = useOpenMap(container, props);
  return (
    <View testID={props.testID} style={[styles.view, props.style]}>
      <div ref={container} style={fill} />
      {map && props.pin && createPortal(props.pin.element, map.pinPlace)}
    </View>
  );
};

const fill = { position: 'absolute', inset: 0 } as const;
const styles = StyleSheet.create({ view: { flex: 1 } });
