import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '../../components/buttons/Touchable';
import { Colors } from '../../components/styles/Colors';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { Constants } from '../../core/config/Constants';
import { navigation } from '../../core/navigation/navigation';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { useClock } from '../../core/utils/clock';
import {
  convertUnixTimestamp,
  formatTimeStampForEventFeed,
  formatTimeWithYear,
} from '../../core/utils/dateTimeUtils';
import { getDistanceString } from '../../core/utils/getDistanceString';
import { writeNumber } from '../../core/utils/writeNumber';
import { localeStrings } from '../../localization/localeStrings';
import { getEventDistance } from '../../map/shared/eventDistance';
import { EventImageIcon } from '../../map/shared/EventImageIcon';
import { isOver } from '../../map/shared/feedEventLists';
import { severityText } from '../../map/shared/severityText';
import type { FeedEvent } from '../../map/types';
import { deviceLocale } from '../../platform/device/deviceLocale';
import type { Coordinates } from '../../platform/location/position.types';
import { eventFeedHandlePress } from './eventFeedHandlePress';

/** What all rows of a list share. */
export interface EventRowContext {
  measurement: string;
  places: readonly Coordinates[];
  onPress: (event: FeedEvent) => void;
}

/** For a list of events: the places of the person, their unit, and what a press does. */
export const useEventRowContext = (): EventRowContext => {
  const dispatch = useAppDispatch();
  const measurement = useAppSelector((state) => state.settingsReducer.measurement) ?? Constants.MILES;
  const places = useAppSelector((state) => state.geoLocationReducer.places);
  const isMapAlertsOn = useAppSelector((state) => state.featuresReducer.isMapAlertsOn);
  return useMemo(
    () => ({
      measurement,
      places,
      onPress: (eventData) => eventFeedHandlePress({ navigation, dispatch, eventData, isMapAlertsOn }),
    }),
    [dispatch, measurement, places, isMapAlertsOn],
  );
};

const showExpiry = ({ expireTimeLocal }: FeedEvent, hasEnded: boolean): string | undefined => {
  if (hasEnded) return localeStrings.eventEndedText;
  if (!expireTimeLocal) return undefined;
  return `${localeStrings.expires} ${formatTimeWithYear(convertUnixTimestamp(expireTimeLocal))}`;
};

const showAge = ({ issueTimeLocal }: FeedEvent): string | undefined => {
  if (!issueTimeLocal) return undefined;
  return `${localeStrings.lastUpdatedText} ${formatTimeStampForEventFeed(convertUnixTimestamp(issueTimeLocal))}`;
};

const showPlace = ({ areaName, adminDistrictCode, countryCode }: FeedEvent): string =>
  [areaName, adminDistrictCode, countryCode].filter(Boolean).join(', ');

/** Nearby, a part of a kilometre counts. */
const roundDistance = (distance: number): number =>
  distance < 10 ? Math.round(distance * 10) / 10 : Math.round(distance);

const showDistance = (event: FeedEvent, { places, measurement }: EventRowContext): string | undefined => {
  const distance = getEventDistance(event, places, measurement);
  if (distance === undefined) return undefined;
  return getDistanceString(writeNumber(roundDistance(distance)), measurement);
};

const join = (...parts: (string | undefined)[]): string => parts.filter(Boolean).join(' · ');

interface Props extends EventRowContext {
  item: FeedEvent;
}

/** An event in a list: what it is, how bad, until when, and how far away. */
export const EventFeedItem = memo(function EventFeedItem({ item, ...context }: Props) {
  useClock();
  const { phenomena, severity, isRIEvent } = item;
  const hasEnded = isOver(item);
  return (
    <Touchable
      {...testProperties('conEvent', true)}
      role="button"
      style={styles.row}
      onPress={() => context.onPress(item)}
    >
      <EventImageIcon
        {...{ phenomena, severity, isRIEvent }}
        style={hasEnded ? styles.iconOver : styles.icon}
      />
      <View style={styles.texts}>
        <Text kind="label" id="txtEventTitle" numberOfLines={1}>
          {item.eventDescription || item.title}
        </Text>
        <Text kind="badge" id="txtEventState" numberOfLines={2}>
          {join(severityText(severity), showExpiry(item, hasEnded))}
        </Text>
        <Text kind="caption" id="txtEventDate" numberOfLines={2}>
          {join(showAge(item), showPlace(item))}
        </Text>
      </View>
      <Text kind="label" id="txtEventDistance" color="primary">
        {showDistance(item, context)}
      </Text>
      <SVGImageAssets.Chevron {...testProperties('imgEventFeedItemChevron')} />
    </Touchable>
  );
});

/** Three lines, more where a narrow phone breaks them; Arabic letters need more room. */
export const eventRowHeight = deviceLocale.isRTL ? 84 : 68;

const icon = { width: 30, height: 30, borderRadius: 10 };

const styles = StyleSheet.create({
  row: {
    minHeight: eventRowHeight,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 6,
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.dividerGray,
    backgroundColor: Colors.white,
  },
  icon,
  iconOver: { ...icon, opacity: 0.45 },
  /** In a mirrored layout a foreign title stands where the others begin. */
  texts: { flex: 1, alignItems: 'flex-start', marginEnd: 8 },
});
