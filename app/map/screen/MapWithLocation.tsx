import { memo, useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';

import { LazyScreen } from '../../components/screen/LazyScreen';
import type { PanelMotion } from '../../components/sheets/PanelMotion';
import { Constants } from '../../core/config/Constants';
import { useScreenMemory } from '../../core/navigation/screenMemory';
import { useAppSelector } from '../../core/store/useAppSelector';
import { images } from '../markers/EventCardIcons';
import { toSources } from '../markers/mapSources';
import { useMapLists } from '../markers/useMapLists';
import type { EventFilterConfig } from '../shared/EventFilter';
import { Mapbox } from '../shared/Mapbox';
import { mapManager } from '../shared/mapManager';
import { PositionNotFound } from '../shared/PositionNotFound';
import type { PersonOnMap } from '../shared/usePersonPosition';
import { EventLoadNotice } from './EventLoadNotice';
import { flyTo } from './flights';
import { LocationSharingDialog } from './LocationSharingDialog';
import { MapControls } from './MapControls';
import { OverMap } from './OverMap';
import { useEventTaps } from './useEventTaps';
import {
  hasSubject,
  hasTripCarousel,
  useFlightToBounds,
  useFlightToPerson,
  useFlightToSelection,
  useFlightToTrip,
  useMapCamera,
} from './useMapCamera';

interface Props {
  panel: PanelMotion;
  /** Nothing while the phone looks for it: there is the whole world, with everything that happens. */
  person?: PersonOnMap;
  /** The person is told that it isn't found. */
  isPositionLate: boolean;
  /** The map lies behind the cards of the home screen. */
  isDashboardScreen?: boolean;
  /** The map shows a trip. */
  isViewItineraryPage?: boolean;
}

const locateMs = 2000;
const tripCarousel = { load: () => import('../../travel/shared/MapCarousel').then((m) => m.MapCarousel) };

/** Each map starts with the zoom of the last one, but for that of the home screen, which keeps its own. */
const useZoom = (isHome: boolean) => {
  const { recall, keep } = useScreenMemory<number>('zoom');
  const [homeZoom] = useState(() => (isHome ? (recall() ?? Constants.ZOOM_LEVEL_CITY) : undefined));
  const isTripShown = useAppSelector((state) => state.travelRIReducer.isItineraryDetailsShown);
  const onZoom = (zoom: number): void => {
    if (isHome) keep(zoom);
    // While a trip is shown, the next map starts with the whole of it.
    mapManager.setZoom(isTripShown ? Constants.ZOOM_LEVEL_FLIGHT_LINE : zoom);
  };
  return { homeZoom, onZoom };
};

/** The map around the person, with the events there. */
export const MapWithLocation = memo(function MapWithLocation(props: Props) {
  const { panel, person, isPositionLate, isDashboardScreen = false, isViewItineraryPage = false } = props;
  const position = person?.position;
  const hasTrips = useAppSelector(hasTripCarousel) && !isDashboardScreen;
  const { homeZoom, onZoom } = useZoom(isDashboardScreen);
  const { view, onCamera, ...camera } = useMapCamera({ position, panel, hasTrips, homeZoom });
  const { fly, stay } = camera;
  const keepView = useFlightToSelection(camera, !isDashboardScreen);
  const { onPressMapEvent, isOpening } = useEventTaps({
    fly,
    keepView,
    isDashboardScreen,
    isViewItineraryPage,
  });
  const [filterConfig, setFilterConfig] = useState<EventFilterConfig>({});
  const lists = useMapLists(filterConfig.distance);
  const isElsewhere = useAppSelector(hasSubject);
  const leaveAlone = useFlightToPerson(fly, position, isDashboardScreen);
  const onMoved = (): void => {
    leaveAlone();
    stay();
  };
  useFlightToTrip(fly, lists, !isDashboardScreen);
  const onFrameTrip = useFlightToBounds(fly);
  const sources = useMemo(() => toSources(lists, person, onPressMapEvent), [lists, person, onPressMapEvent]);
  return (
    <Mapbox
      {...view}
      position={position}
      pictures={images}
      sources={sources}
      onCamera={onCamera}
      onMoved={onMoved}
      onZoom={onZoom}
    >
      <MapControls
        panel={panel}
        isDashboardScreen={isDashboardScreen}
        filterConfig={filterConfig}
        onFilter={setFilterConfig}
        onLocate={position && (() => fly(flyTo(position, Constants.ZOOM_LEVEL_CITY, locateMs)))}
      />
      <OverMap panel={panel} style={[styles.notices, isDashboardScreen && styles.homeNotices]}>
        {isPositionLate && !isElsewhere && <PositionNotFound />}
        {(!isDashboardScreen || isOpening) && <EventLoadNotice isOpening={isOpening} />}
      </OverMap>
      <LocationSharingDialog />
      {hasTrips && <LazyScreen entry={tripCarousel} placeholder={null} onFrame={onFrameTrip} />}
    </Mapbox>
  );
});

const styles = StyleSheet.create({
  /** Below the buttons. */
  notices: { position: 'absolute', top: 172, start: 16, end: 16, gap: 12, pointerEvents: 'box-none' },
  /** Beside them: on a small phone the cards reach far up. */
  homeNotices: { top: 120, end: 64 },
});
