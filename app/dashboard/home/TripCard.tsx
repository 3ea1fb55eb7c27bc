import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '../../components/buttons/Touchable';
import { Colors } from '../../components/styles/Colors';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { Constants } from '../../core/config/Constants';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { connectionManager } from '../../core/network/connectionManager';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { getCenterFromBound } from '../../map/shared/getBound';
import { mapManager } from '../../map/shared/mapManager';
import { getDataForTravelCard } from '../../travel/shared/itineraryValues';
import { setRITravelItinerary, setShowItineraryDetails } from '../../travel/shared/travelRIReducer';
import type { RIItinerary } from '../../travel/types';

const lookAt = ({ n, e, s, w }: NonNullable<RIItinerary['bounds']>): void => {
  const isOnePlace = n === s && e === w;
  mapManager.setZoom(isOnePlace ? Constants.ZOOM_LEVEL_CITY : Constants.ZOOM_LEVEL_FLIGHT_LINE);
  mapManager.setPosition(
    getCenterFromBound([
      { lat: n, lon: e },
      { lat: s, lon: w },
    ]),
  );
};

/** The trip that begins first; a press shows it on the map. */
export const TripCard = () => {
  const dispatch = useAppDispatch();
  const itineraries = useAppSelector((state) => state.travelRIReducer.itineraries);
  const trip = getDataForTravelCard(itineraries);
  const id = trip?.id;
  useEffect(() => {
    if (id !== undefined) dispatch(setRITravelItinerary(id));
  }, [dispatch, id, itineraries]);
  if (!trip) return null;
  const open = () => {
    const itinerary = itineraries.find((each) => String(each.id) === String(trip.id));
    if (itinerary?.bounds) lookAt(itinerary.bounds);
    dispatch(setShowItineraryDetails(connectionManager.isNetworkConnected));
    navigation.navigate(screenNames.ArdenixMap, { shouldNavigateBack: true });
  };
  return (
    <Touchable
      {...testProperties('conDashboardTripCard', true)}
      role="button"
      style={styles.card}
      onPress={open}
    >
      <View style={styles.texts}>
        <View style={styles.time}>
          <SVGImageAssets.FlightDetails width={20} height={20} />
          <Text kind="field" id="txtTripCardTime">
            {trip.time}
          </Text>
        </View>
        <Text kind="strong" id="txtTripCardName" numberOfLines={1}>
          {trip.name}
        </Text>
        <Text kind="detail" id="txtTripCardAddress" numberOfLines={1}>
          {trip.address}
        </Text>
      </View>
      <SVGImageAssets.Chevron />
    </Touchable>
  );
};

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: 10,
    backgroundColor: Colors.white,
  },
  /** In a mirrored layout a foreign name stands where the others begin. */
  texts: { flex: 1, alignItems: 'flex-start', gap: 4 },
  time: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
