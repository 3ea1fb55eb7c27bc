import { useCallback, useState } from 'react';

import { checkIsNotificationExpired, expiredEvent } from '../../alerts/shared/handleRedirectHalvernEvent';
import { showToast } from '../../components/toast/toasts';
import { Constants } from '../../core/config/Constants';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { currentStore } from '../../core/store/currentStore';
import { useAppDispatch } from '../../core/store/useAppSelector';
import { createTurns } from '../../core/utils/createTurns';
import type { LngLat } from '../../core/utils/geodesy';
import { withTimeout } from '../../core/utils/withTimeout';
import { localeStrings } from '../../localization/localeStrings';
import { loadReportDetails } from '../events/loadReportDetails';
import type { MapEventTap } from '../markers/mapSources';
import { mapManager } from '../shared/mapManager';
import { selectEventDetails } from '../shared/mapReducer';
import { closePlace, type OpenedEvent, openEvent } from '../shared/openEvent';
import { AlertTypes, type EventSelection, type MapFeature, type MapFeatureProperties } from '../types';
import { flyTo } from './flights';
import type { MapCamera, useFlightToSelection } from './useMapCamera';

const { COUNTRY_MARKER, COUNTRY_POLYGON } = Constants;
const flightMs = 1000;
/** A tapped marker brings the map a little closer. */
const closer = 1.005;
/** So long the person waits for what a service knows of an event. */
const patienceMs = 15_000;

const placeOf = ({ geometry }: MapEventTap['feature']): LngLat =>
  (geometry.type === 'Point' ? geometry.coordinates : [0, 0]) as LngLat;

/** Goes a little beyond the zoom at which the cluster falls apart. */
const openCluster = ({ feature, clusterZoom = 0 }: MapEventTap) =>
  flyTo(placeOf(feature), clusterZoom + 1.03 ** clusterZoom + 0.65, flightMs);

const isReportKnown = (id: string): boolean => {
  const { events, proximityFeedEvents } = currentStore.getState().eventsRIReducer;
  return 'details' in { ...events[id] } || proximityFeedEvents.some((report) => report.id === id);
};

/**
 * What was tapped: null when it is gone, nothing without an answer. A report of the feed can be read at once, also on a weak
 * network.
 */
const findEvent = async ({
  id = '',
  isRIEvent,
}: MapFeatureProperties): Promise<OpenedEvent | null | undefined> => {
  if (!isRIEvent) {
    const event = currentStore.getState().eventFeedReducer.feedEvents[id];
    return event && { ...event, list: 'feed' };
  }
  const loading = () => withTimeout(currentStore.dispatch(loadReportDetails(id)), patienceMs);
  const found = isReportKnown(id) || (await loading().catch(() => undefined));
  return found && { id, detailKey: id, isRIEvent, list: 'reports' };
};

/** Another text when the person has gone on: to another screen, or to a searched place. */
const describeView = (): string =>
  [navigation.currentScreen, currentStore.getState().riskLineReducer.selectedCountry?.name].join(' ');

const isPast = ({ expireTimeLocal: date, isRIEvent }: EventSelection): boolean =>
  !isRIEvent &&
  checkIsNotificationExpired({
    dispatch: currentStore.dispatch,
    navigation,
    date,
    type: AlertTypes.Weather,
    callback: expiredEvent,
  });

interface Options extends Pick<MapCamera, 'fly'> {
  isDashboardScreen: boolean;
  /** The map shows a trip: its events are there to be seen only. */
  isViewItineraryPage: boolean;
  keepView: ReturnType<typeof useFlightToSelection>;
}

/**
 * Opens what is tapped on the map: an event, a cluster; a searched country goes away. Tells whether the person waits for an
 * event.
 */
export const useEventTaps = ({ fly, keepView, isDashboardScreen, isViewItineraryPage }: Options) => {
  const dispatch = useAppDispatch();
  const [beginTurn] = useState(createTurns);
  const [isOpening, setIsOpening] = useState(false);
  const closeCountry = useCallback((): void => {
    dispatch(closePlace());
    dispatch(selectEventDetails(null));
  }, [dispatch]);

  const select = useCallback(
    async (tap: MapEventTap, properties: MapFeatureProperties): Promise<void> => {
      const isNewest = beginTurn();
      const view = describeView();
      setIsOpening(true);
      const event = await findEvent(properties);
      // The event of a later tap may have come first.
      if (!isNewest()) return;
      setIsOpening(false);
      if (view !== describeView()) return;
      const { unavailableEventSubtitle: gone, genericErrorMessage: failure } = localeStrings;
      if (!event && properties.isRIEvent) showToast('error', event === null ? gone : failure);
      if (!event || isPast(event)) return;
      if (isDashboardScreen) navigation.navigate(screenNames.ArdenixMap);
      else {
        // While a trip is shown, `mapManager` has the zoom of the next map, which would lead far away.
        const isFlying =
          tap.kind === 'Marker' && !currentStore.getState().travelRIReducer.isItineraryDetailsShown;
        const flight = flyTo(placeOf(tap.feature), closer * mapManager.zoom, flightMs);
        keepView(event.detailKey, isFlying ? flight : undefined);
      }
      dispatch(openEvent(event));
    },
    [beginTurn, dispatch, isDashboardScreen, keepView],
  );

  const onPressMapEvent = useCallback(
    (tap: MapEventTap): void => {
      if (isViewItineraryPage) return;
      if (tap.kind === 'Cluster') return fly(openCluster(tap));
      const properties = (tap.feature.properties ?? {}) as NonNullable<MapFeature['properties']>;
      const { id, severity, collectionType } = properties;
      if (tap.kind === 'Marker' && collectionType === COUNTRY_MARKER) return closeCountry();
      const isNoEvent = !id || severity === 'travel' || collectionType === COUNTRY_POLYGON;
      if (isNoEvent || (tap.kind === 'Area' && isDashboardScreen)) return;
      void select(tap, properties);
    },
    [closeCountry, fly, isDashboardScreen, isViewItineraryPage, select],
  );
  return { onPressMapEvent, isOpening };
};
