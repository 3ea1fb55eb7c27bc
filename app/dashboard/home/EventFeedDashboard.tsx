import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { ListCard, ListCardFooter } from '../../components/cards/ListCard';
import { LoadFailed } from '../../components/screen/LoadFailed';
import { Loading } from '../../components/screen/Loading';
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
import {
  areEventsFromEverywhere,
  hasReports,
  haveEventsFailed,
  loadEvents,
  readEventLoad,
} from '../../map/shared/loadEvents';
import { useFeedEvents } from '../../map/shared/useFeedEvents';
import type { FeedEvent } from '../../map/types';
import { EmptyEventList } from '../feed/EmptyEventList';
import { EventFeedItem, eventRowHeight, useEventRows } from '../feed/EventFeedItem';
import { TurnOnLocationPrompt } from '../feed/TurnOnLocationPrompt';

const mostEvents = 5;

/** What is under way around the person. */
const useNewestEvents = (): FeedEvent[] => {
  const events = useFeedEvents();
  return useMemo(() => events.filter((event) => !isOver(event)).slice(0, mostEvents), [events]);
};

/** Where no service tells of events, an empty card would say that nothing happens. */
export const hasEventFeed = (state: RootState): boolean =>
  featureManager.IsArdenixApp ||
  (featureManager.IsEventFeed &&
    (hasReports(state) || Object.keys(state.eventFeedReducer.feedEvents).length > 0));

/** Of the line above events from near and far. */
export const eventNoticeHeight = 30;

const EventList = () => {
  const dispatch = useAppDispatch();
  const rows = useEventRows();
  const events = useNewestEvents();
  const load = useAppSelector(readEventLoad);
  const areFromEverywhere = useAppSelector(areEventsFromEverywhere);
  const hasFailed = useAppSelector(haveEventsFailed);
  if (events.length > 0)
    return (
      <>
        {hasFailed && <LoadFailed isInCard onRetry={() => dispatch(loadEvents())} />}
        {areFromEverywhere && (
          <Text kind="caption" id="txtEventsFromEverywhere" style={styles.notice}>
            {localeStrings.allEventsShownText}
          </Text>
        )}
        {events.map((event) => (
          <EventFeedItem key={event.detailKey} item={event} {...rows} />
        ))}
      </>
    );
  if (load === 'running')
    return (
      <View style={styles.firstRow}>
        <Loading />
      </View>
    );
  if (load === 'failed') return <LoadFailed isInCard onRetry={() => dispatch(loadEvents())} />;
  return <EmptyEventList />;
};

/** What happens around the person: the newest events, and the way to all of them. */
export const EventFeedDashboard = () => {
  const isRefused = useAppSelector((state) => isLocationRefused(state.geoLocationReducer));
  return (
    <ListCard
      title={localeStrings.EventsCapsText}
      icon={SVGImageAssets.EventFeedDefault}
      ids={ids}
      footer={
        <ListCardFooter
          id="btnMoreEventFeed"
          text={localeStrings.moreEventCapsText}
          isDisabled={isRefused}
          onPress={() => navigation.navigate(screenNames.EventFeed)}
        />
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

/** The rest of the card may still lie below the edge of the screen. */
const styles = StyleSheet.create({
  firstRow: { height: eventRowHeight },
  notice: { minHeight: eventNoticeHeight, paddingTop: 12, paddingHorizontal: 16 },
});
