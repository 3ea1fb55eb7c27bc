/*
 * Builds the cards for flights, trains, stays and rentals. `makeCard` turns a definition into a
 * card whose fields read their value from the item and send each change straight to the store. A
 * list field also passes its typed text to `useSearch`, which runs the lookup and reports how it
 * stands; the entries themselves come back through the store by way of `field.found`. Rentals take
 * another path: `CarDetailsCard` shows four rows of finished text, with nothing to edit or delete.
 */
import { memo, type ReactNode, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import type { RemoteSearch } from '../../components/forms/EntrySheet';
import { TextInputWithLabel } from '../../components/forms/TextInputWithLabel';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import type { AppThunk } from '../../core/store/types';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { formatClockTime, formatZone } from '../../core/utils/dateTimeUtils';
import { dayjs, TimeFormat } from '../../core/utils/dayjs';
import { readServiceTime } from '../../core/utils/instantOf';
import { isLongEnough } from '../../core/utils/plainText';
import { useAfterPause } from '../../core/utils/useAfterPause';
import { localeStrings } from '../../localization/localeStrings';
import {
  deleteAccommodationSegmentData,
  deleteFlightSegmentData,
  deleteTrainSegmentData,
  type SegmentChange,
  updateAccommodationSegmentData,
  updateCarSegmentData,
  updateFlightSegmentData,
  updateTrainSegmentData,
} from '../state/segmentsReducer';
import { zonesOfFlight, zonesOfStay, zonesOfTrain } from '../time/editorZones';
import { fromPlaceClock, type PartZones } from '../time/placeClock';
import { readPlaceClock } from '../time/portalZones';
import type { CarUISegment, FieldValue, FlightUISegment } from '../types';
import { dropSolvedProblems } from './checkItinerary';
import { ExpanderControl } from './ExpanderControl';
import { joinDateAndTime } from './joinDateAndTime';
import { clearLookups } from './lookups';
import { type FieldOf, SegmentField } from './SegmentField';
import { accommodationFields, flightFields, trainFields } from './segmentFields';
import { routeDirections } from './setSelectedItineraryData';

/** A part of the trip whose fields have these names. */
type Segment<Key extends string> = Record<Key, FieldValue> & {
  id: number;
  expanderLabel: string;
  shouldCollapse: boolean;
  /**
   * Looked up by field key; a key that is absent leaves its field without a message.
   */
  errors: Record<string, string>;
};

interface CardProps<Item> {
  item: Item;
  readonly?: boolean;
}

const pauseMs = 1000;

/**
 * The promise tells just whether the lookup worked, not what it found.
 */
type LookUp = (text: string) => AppThunk<Promise<boolean>>;

/** Asks when the person has stopped typing; an eager one asks at once. */
const useSearch = (lookUp?: LookUp, isEager = false) => {
  const shortest = isEager ? 1 : 3;
  const dispatch = useAppDispatch();
  // The text last typed, kept in a ref so that an answer that arrives late can be compared with
  // it.
  const latest = useRef('');
  const [state, setState] = useState<RemoteSearch['state']>('none');
  const ask = async (text: string): Promise<void> => {
    const hasWorked = lookUp && (await dispatch(lookUp(text)));
    // If "par" is asked and "pari" is typed before the answer comes, the texts differ and the
    // state stays 'running' for the newer question.
    if (text === latest.current) setState(hasWorked ? 'answered' : 'failed');
  };
  const { later, now, cancel } = useAfterPause(pauseMs, (text: string) => void ask(text));
  const search = (text: string): void => {
    const isEnough = lookUp !== undefined && isLongEnough(text, shortest);
    // Set for short texts too, so that an answer still on its way is ignored after the text has
    // been cut down.
    latest.current = text;
    setState(isEnough ? 'running' : 'none');
    if (isEnough) return isEager ? now(text) : later(text);
    // Going from "lon" to "lo" in a search that needs three letters ends here: the waiting
    // question is dropped and the found entries are cleared, so that old results don't stand under
    // the new text.
    cancel();
    return void dispatch(clearLookups());
  };
  return {
    search,
    remoteSearch: { state, shortest, takesTyped: isEager, onRetry: () => ask(latest.current), goesOn: true },
  };
};

/** By the clock of its place, which changes between one day and another. */
const readZone = (day: FieldValue, time: FieldValue, zone?: string): string | undefined =>
  typeof time === 'number'
    ? formatZone(
        fromPlaceClock(joinDateAndTime(typeof day === 'number' ? day : time, time).valueOf(), zone),
        zone,
      )
    : undefined;

interface Definition<Key extends string, Item> {
  fields: readonly FieldOf<Key>[];
  /** Whose clock its times go by. */
  zonesOf: (item: Item, flights: readonly FlightUISegment[]) => PartZones;
  logo: ReactNode;
  /**
   * Folding uses the same action as typing, which is why 'shouldCollapse' is allowed beside the
   * field names.
   */
  update: (change: SegmentChange<Key | 'shouldCollapse'>) => { type: string };
  remove: (id: number) => { type: string };
}

interface FieldProps<Key extends string, Item> {
  field: FieldOf<Key>;
  item: Item;
  readonly: boolean;
}

/** A card whose fields go into the store one by one. */
const makeCard = <Key extends string, Item extends Segment<Key>>(definition: Definition<Key, Item>) => {
  // Runs once for each kind of card, outside rendering. Calling `makeCard` during a render would
  // create new component types each time, and React would remount the fields and lose their state.
  const { fields, zonesOf, logo, update, remove } = definition;
  const Field = ({ field, item, readonly }: FieldProps<Key, Item>) => {
    const dispatch = useAppDispatch();
    // Hooks can't be called conditionally, so fields of other kinds call this too, without a
    // lookup.
    const { search, remoteSearch } = useSearch(
      field.kind === 'list' ? field.lookUp : undefined,
      field.kind === 'list' && field.isEager,
    );
    const found = useAppSelector((state) => (field.kind === 'list' ? field.found?.(state) : undefined));
    // `zonesOf` gets the flights besides the item, so a change to the flights also redraws the
    // fields of trains and stays.
    const flights = useAppSelector((state) => state.TravelItineraryReducer.flightSegments);
    return (
      <SegmentField
        field={field}
        value={item[field.key]}
        zone={
          field.kind === 'time'
            ? readZone(item[field.on], item[field.key], zonesOf(item, flights)[field.at])
            : undefined
        }
        openAt={field.kind === 'date' && field.after ? item[field.after] : undefined}
        entries={found ?? routeDirections()}
        errorMessage={item.errors[field.key]}
        readonly={readonly}
        onChange={(value) => {
          // The value has to be stored first, so that `dropSolvedProblems` works on the new state
          // and not on the old one.
          dispatch(update({ uniqueId: item.id, key: field.key, value }));
          dispatch(dropSolvedProblems());
        }}
        remoteSearch={remoteSearch}
        onSearch={search}
      />
    );
  };
  // `memo` skips a card whose props are unchanged. It relies on the store keeping the same object
  // for a segment that wasn't touched; fields still redraw through their own selectors.
  return memo(function SegmentCard({ item, readonly = false }: CardProps<Item>) {
    const dispatch = useAppDispatch();
    const { id, shouldCollapse } = item;
    return (
      <ExpanderControl
        label={item.expanderLabel}
        logo={logo}
        shouldCollapse={shouldCollapse}
        readonly={readonly}
        handleExpandCollapse={() =>
          dispatch(update({ uniqueId: id, key: 'shouldCollapse', value: !shouldCollapse }))
        }
        handleDeleteSegment={() => dispatch(remove(id))}
      >
        {fields.map((field) => (
          <Field key={field.key} field={field} item={item} readonly={readonly} />
        ))}
      </ExpanderControl>
    );
  });
};

/**
 * Matches the 24 by 24 box that `ExpanderControl` keeps for the logo.
 */
const logoSize = { width: 24, height: 24 };

export const FlightDetailsCard = makeCard({
  fields: flightFields,
  zonesOf: zonesOfFlight,
  logo: <SVGImageAssets.Airplane {...logoSize} />,
  update: updateFlightSegmentData,
  remove: deleteFlightSegmentData,
});

export const TrainDetailsCard = makeCard({
  fields: trainFields,
  zonesOf: zonesOfTrain,
  logo: <SVGImageAssets.Train {...logoSize} />,
  update: updateTrainSegmentData,
  remove: deleteTrainSegmentData,
});

export const AccommodationDetailsCard = makeCard({
  fields: accommodationFields,
  zonesOf: zonesOfStay,
  logo: <SVGImageAssets.Apartment {...logoSize} />,
  update: updateAccommodationSegmentData,
  remove: deleteAccommodationSegmentData,
});

const showMoment = (text?: string, zone?: string): string => {
  // The text is read twice: as the real instant and as the clock at the place. If either can't be
  // read, the row stays empty.
  const [instant, clock] = [readServiceTime(text), readPlaceClock(text, zone)];
  if (instant === undefined || clock === undefined) return '';
  const day = dayjs(clock).format(TimeFormat.LOCALE_DATE_FORMAT);
  // The zone is taken from `instant`, as its offset depends on the real moment, for example in
  // summer time. With 19:00 at the place the row reads like "03/15/2027 @ 7:00 PM", followed by
  // the zone.
  return `${day} @ ${formatClockTime(clock)} ${formatZone(instant, zone)}`;
};

/** Rentals come from the travel agency: they can only be read. */
export const CarDetailsCard = memo(function CarDetailsCard({ item }: CardProps<CarUISegment>) {
  const dispatch = useAppDispatch();
  const { id, shouldCollapse } = item;
  // The labels serve as key and `uniqueId` below, so no two rows may have the same one.
  const rows = [
    [localeStrings.pickUp, item.startLocationName],
    [localeStrings.pickUpDateAndTime, showMoment(item.startDateTimeUTC, item.startLocationTimeZone)],
    [localeStrings.dropOff, item.stopLocationName],
    [localeStrings.dropOffDateAndTime, showMoment(item.stopDateTimeUTC, item.stopLocationTimeZone)],
  ] as const;
  // Missing parts drop out of the title together with the dash: without a company, the code LHR
  // stands alone.
  return (
    <ExpanderControl
      label={[item.carCompany, item.startLocationCode].filter(Boolean).join(' - ')}
      logo={<SVGImageAssets.Car style={styles.car} />}
      shouldCollapse={shouldCollapse}
      readonly
      handleExpandCollapse={() =>
        dispatch(updateCarSegmentData({ uniqueId: id, key: 'shouldCollapse', value: !shouldCollapse }))
      }
    >
      {rows.map(([label, value]) => (
        <TextInputWithLabel
          key={label}
          uniqueId={label}
          label={label}
          defaultValue={value ?? ''}
          readonly
          onChangeText={() => undefined}
        />
      ))}
    </ExpanderControl>
  );
});

const styles = StyleSheet.create({ car: logoSize });
