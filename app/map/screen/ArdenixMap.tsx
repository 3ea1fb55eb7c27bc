import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { LazyScreen } from '../../components/screen/LazyScreen';
import { PanelMotion } from '../../components/sheets/PanelMotion';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { useAppDispatch } from '../../core/store/useAppSelector';
import { attempt } from '../../core/utils/attempt';
import { getWeathers } from '../events/getWeathers';
import { MapEventDetails } from '../panel/MapEventDetails';
import { EventMap } from '../shared/EventMap';
import { useEventsNearby } from '../shared/useEventsNearby';
import { useIsOwnTripShown } from './MenuOptionsButton';

const tripPanel = {
  load: () => import('../../travel/shared/ItineraryDetailPanel').then((m) => m.ItineraryDetailPanel),
};

/** The whole screen is the map of what happens around the person, or of a trip that they have entered. */
export const ArdenixMap = ({ isViewItinerary, ...params }: ScreenProps<'ArdenixMap'>) => {
  const dispatch = useAppDispatch();
  useEventsNearby();
  useEffect(() => void attempt('MAP: weather', () => dispatch(getWeathers())), [dispatch]);
  const isOwnTripShown = useIsOwnTripShown();
  const [panel] = useState(() => new PanelMotion(0));
  return (
    <View style={{ flex: 1 }}>
      <EventMap panel={panel} isViewItineraryPage={isViewItinerary} />
      {isOwnTripShown || isViewItinerary ? (
        <LazyScreen entry={tripPanel} placeholder={null} panel={panel} />
      ) : (
        <MapEventDetails {...params} panel={panel} />
      )}
    </View>
  );
};
