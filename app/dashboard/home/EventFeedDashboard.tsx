import { StyleSheet, View } from 'react-native';

import { ListCard, ListCardFooter } from '../../components/cards/ListCard';
import { LoadFailed } from '../../components/screen/LoadFailed';
import { WhenKnown } from '../../components/screen/WhenKnown';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { Text } from '../../components/text/Text';
import { isLocationRefused } from '../../core/location/geoLocationReducer';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { featureManager } from '../../core/store/featureManager';
import type { RootState } from '../../core/store/types';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { isOver } from '../../map/shared/feedEventLists';
import { areEventsFromEverywhere, hasReports, readEvents } from '../../map/shared/knownEvents';
import { loadEvents } from '../../map/shared/loadEvents';
import { useFeedEvents, useKnownEvents } from '../../map/shared/useFeedEvents';
import type { FeedEvent } from '../../map/types';
import { EmptyEventList } from '../feed/EmptyEventList';
import { EventFeedItem, useEventRowContext } from '../feed/EventFeedItem';
import { NoFeed } from '../feed/NoFeed';
import { TurnOnLocationPrompt } from '../feed/TurnOnLocationPrompt';

const mostEvents = 5;

/** What is under way around the person. There can be thousands: no more are looked at than needed. */
const findNewest = (events: readonly FeedEvent[]): FeedEvent[] => {
  const newest: FeedEvent[] = [];
  for (const event of events) {
    if (newest.length === mostEvents) break;
    if (!isOver(event)) newest.push(event);
  }
  return newest;
};

const readFeed = (state: RootState) => readEvents(state, Object.values(state.eventFeedReducer.feedEvents));

/**
 * Where no service tells of events there is no card. Until it is known whether one does, nobody has to see it come and go. Who
 * has to sign in again for their reports finds the way there in the card.
 */
export const hasEventFeed = (state: RootState): boolean => {
  if (featureManager.IsArdenixApp) return true;
  const { value, load } = readFeed(state);
  return featureManager.IsEventFeed && (hasReports(state) || !!value || load === 'failed');
};

/** Of the line above events from near and far. */
export const eventNoticeHeight = 30;

const EventRows = ({ events }: { events: readonly FeedEvent[] }) => {
  const context = useEventRowContext();
  const areFromEverywhere = useAppSelector(areEventsFromEverywhere);
  return (
    <>
      {areFromEverywhere && (
        <Text kind="caption" id="txtEventsFromEverywhere" style={styles.notice}>
          {localeStrings.allEventsShownText}
        </Text>
      )}
      {events.map((event) => (
        <EventFeedItem key={event.detailKey} item={event} {...context} />
      ))}
    </>
  );
};

const EventList = () => {
  const dispatch = useAppDispatch();
  const events = useKnownEvents(findNewest(useFeedEvents()));
  const reload = () => dispatch(loadEvents());
  if (events.value === null)
    return (
      <View style={styles.noFeed}>
        <NoFeed />
      </View>
    );
  return (
    <WhenKnown isInCard of={events} none={<EmptyEventList />} onRetry={reload}>
      {(listed) => (
        <>
          {events.load === 'failed' && <LoadFailed isInCard onRetry={reload} />}
          <EventRows events={listed} />
        </>
      )}
    </WhenKnown>
  );
};

/** What happens around the person: the newest events, and the way to all of them. */
export const EventFeedDashboard = () => {
  const isRefused = useAppSelector((state) => isLocationRefused(state.geoLocationReducer));
  const hasMore = useAppSelector((state) => readFeed(state).value !== null);
  return (
    <ListCard
      title={localeStrings.EventsCapsText}
      icon={SVGImageAssets.EventFeedDefault}
      ids={ids}
      footer={
        hasMore && (
          <ListCardFooter
            id="btnMoreEventFeed"
            text={localeStrings.moreEventCapsText}
            isDisabled={isRefused}
            onPress={() => navigation.navigate(screenNames.EventFeed)}
          />
        )
      }
    >
      {isRefused ? <TurnOnLocationPrompt /> : <EventList />}
    </ListCard>
  );
};

const ids = [
  'conEventFeedCardHeading',
  'imgEventFeedDefaultIcon',
  'txtEventFeedHeading',
  'conEventFeedList',
] as const;

const styles = StyleSheet.create({
  notice: { minHeight: eventNoticeHeight, paddingTop: 12, paddingHorizontal: 16 },
  noFeed: { paddingVertical: 24 },
});
