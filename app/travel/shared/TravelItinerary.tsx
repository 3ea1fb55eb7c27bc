import { useMemo } from 'react';

import { Button } from '../../components/buttons/Button';
import { PanelCard, type PanelCardProps } from '../../components/cards/PanelCard';
import { Text } from '../../components/text/Text';
import { useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { FlightDetails, LodgingDetails } from '../map/TripPartCards';
import type { RIItineraryItem } from '../types';
import { convertToItineraryItems } from './itineraryValues';
import { getShownItinerary } from './travelRIReducer';

const keyOf = (item: RIItineraryItem, index: number): string =>
  `${item.type === 'hotel' ? item.stay.id : (item.flight.id ?? '')} ${index}`;

/** The flights and stays of the trip on the map, in the order of time. */
export const TravelItinerary = (card: PanelCardProps) => {
  const itinerary = useAppSelector((state) => getShownItinerary(state.travelRIReducer));
  const items = useMemo(() => (itinerary ? convertToItineraryItems(itinerary) : []), [itinerary]);
  return (
    <PanelCard name="RIDetails" {...card}>
      {!!itinerary?.name && (
        <Text kind="heading" id="txtRIDetailsName" style={{ marginBottom: 12 }}>
          {itinerary.name}
        </Text>
      )}
      {items.map((item, index) =>
        item.type === 'hotel' ? (
          <LodgingDetails key={keyOf(item, index)} item={item} />
        ) : (
          <FlightDetails key={keyOf(item, index)} item={item} />
        ),
      )}
      <Button
        automationId="RIDetailsDone"
        text={localeStrings.doneButtonText}
        buttonStyle={{ marginTop: 0 }}
        handlePress={card.onClose}
      />
    </PanelCard>
  );
};
