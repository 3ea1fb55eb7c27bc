import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { DisableDoubleTap } from '../../components/buttons/DisableDoubleTap';
import { Touchable } from '../../components/buttons/Touchable';
import { Colors } from '../../components/styles/Colors';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { useAppDispatch } from '../../core/store/useAppSelector';
import { formatClockTime, formatZone } from '../../core/utils/dateTimeUtils';
import { dayjs, TimeFormat } from '../../core/utils/dayjs';
import { joinDays } from '../../core/utils/joinDays';
import { localeStrings } from '../../localization/localeStrings';
import type { CalendarEntry } from '../../platform/device/deviceCalendar.types';
import { findZone, toPlaceClock } from '../time/placeClock';
import type { RIItineraryItem } from '../types';
import { addToCalendar, copyAddress } from './keepTripPart';

const showDay = (time: number, zone?: string): string =>
  dayjs(toPlaceClock(time, zone)).format(TimeFormat.LOCALE_DATE_FORMAT);
const showTime = (time: number, zone?: string): string =>
  `${formatClockTime(toPlaceClock(time, zone))} ${formatZone(time, zone)}`;
const joined = (...parts: (string | undefined)[]): string => parts.filter(Boolean).join(' - ');

interface RowProps {
  label: string;
  value?: string;
  /** Takes half of the card, so that two stand side by side. */
  isHalf?: boolean;
  /** What can be done with the value. */
  children?: ReactNode;
}

/** What nobody has told leaves no gap. */
const Row = ({ label, value, isHalf, children }: RowProps) =>
  value ? (
    <View style={[styles.row, isHalf && styles.half]}>
      <View style={styles.texts}>
        <Text kind="field">{label}</Text>
        <Text kind="detail" color="blackBoldText">
          {value}
        </Text>
      </View>
      {children}
    </View>
  ) : null;

interface IconButtonProps {
  id: string;
  label: string;
  icon: ReactNode;
  onPress: () => Promise<void>;
}

const IconButton = ({ id, label, icon, onPress }: IconButtonProps) => (
  <DisableDoubleTap>
    <Touchable {...testProperties(id, { label })} role="button" style={styles.button} onPress={onPress}>
      {icon}
    </Touchable>
  </DisableDoubleTap>
);

const CalendarButton = ({ entry }: { entry: CalendarEntry }) => {
  const dispatch = useAppDispatch();
  return (
    <IconButton
      id="calendarButton"
      label={localeStrings.saveInCalendar}
      icon={<SVGImageAssets.Calendar width={22} height={22} />}
      onPress={() => dispatch(addToCalendar(entry))}
    />
  );
};

const CopyButton = ({ address }: { address: string }) => {
  const dispatch = useAppDispatch();
  return (
    <IconButton
      id="copyButton"
      label={localeStrings.copyAddress}
      icon={<SVGImageAssets.CopyIcon width={22} height={22} />}
      onPress={() => dispatch(copyAddress(address))}
    />
  );
};

interface PartProps {
  icon: ReactNode;
  title: string;
  children: ReactNode;
}

/** A stop on the way: the line along the icons joins it with the next one. */
const TripPart = ({ icon, title, children }: PartProps) => (
  <View style={styles.part}>
    <View style={styles.rail}>
      <View style={styles.icon}>{icon}</View>
      <View style={styles.line} />
    </View>
    <View style={styles.content}>
      <Text kind="strong" role="heading" style={styles.title}>
        {title}
      </Text>
      <Text kind="caption">{localeStrings.viewTravelDetails}</Text>
      <View style={styles.rows}>{children}</View>
    </View>
  </View>
);

type ItemOf<Type> = Extract<RIItineraryItem, { type: Type }>;

export const FlightDetails = memo(function FlightDetails({ item }: { item: ItemOf<'airport'> }) {
  const { flight, start, end } = item;
  const zone = findZone(undefined, flight.departure_airport);
  const entry = {
    title: joined(flight.arrival_name, flight.departure_name),
    startDate: new Date(start),
    endDate: new Date(end),
  };
  return (
    <TripPart
      icon={<SVGImageAssets.FlightDetails width={24} height={24} />}
      title={localeStrings.flightDetails}
    >
      <Row isHalf label={localeStrings.departureDate} value={showDay(start, zone)} />
      <Row isHalf label={localeStrings.departureTime} value={showTime(start, zone)} />
      <CalendarButton entry={entry} />
      <Row
        label={localeStrings.departureAirport}
        value={joined(flight.departure_airport, flight.departure_name)}
      />
      <Row isHalf label={localeStrings.departureAirline} value={flight.airline_name} />
      <Row isHalf label={localeStrings.confirmationNumber} value={flight.locator} />
      <Row label={localeStrings.departureFlightNumber} value={flight.flight_number} />
      <Row
        label={localeStrings.destinationAirport}
        value={joined(flight.arrival_airport, flight.arrival_name)}
      />
    </TripPart>
  );
});

export const LodgingDetails = memo(function LodgingDetails({ item }: { item: ItemOf<'hotel'> }) {
  const { stay, start, end, zone } = item;
  const { name = '', address } = stay;
  const entry = { title: name, startDate: new Date(start), endDate: new Date(end), location: address };
  return (
    <TripPart
      icon={<SVGImageAssets.LodgingDetails width={24} height={24} />}
      title={localeStrings.lodgingDetails}
    >
      <Row label={localeStrings.hotelName} value={name} />
      <Row label={localeStrings.dates} value={joinDays(showDay(start, zone), showDay(end, zone))}>
        <CalendarButton entry={entry} />
      </Row>
      <Row label={localeStrings.address} value={address}>
        {address && <CopyButton address={address} />}
      </Row>
      <Row label={localeStrings.mobilePhoneNumberText} value={stay.phone_raw} />
    </TripPart>
  );
});

const styles = StyleSheet.create({
  part: { flexDirection: 'row', gap: 12 },
  rail: { width: 24, alignItems: 'center' },
  icon: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center' },
  line: { flex: 1, width: 1, marginVertical: 6, backgroundColor: Colors.eventBullet },
  content: { flex: 1, minWidth: 0, paddingBottom: 20 },
  title: { minHeight: 24 },
  rows: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', columnGap: 12 },
  row: { width: '100%', minHeight: 44, flexDirection: 'row', alignItems: 'center', paddingVertical: 4 },
  half: { width: 'auto', flexBasis: '35%', flexGrow: 1 },
  texts: { flex: 1, minWidth: 0 },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
