import { type ListRenderItem } from '@shopify/flash-list';
import { type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { HeaderLine } from '../../components/screen/HeaderLine';
import { KeptList } from '../../components/screen/KeptList';
import { LoadFailed } from '../../components/screen/LoadFailed';
import { WhenKnown } from '../../components/screen/WhenKnown';
import { Colors } from '../../components/styles/Colors';
import { ScreenDimension } from '../../components/styles/sizes';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { EventFilter, type EventFilterConfig } from '../../map/shared/EventFilter';
import { FilterButton } from '../../map/shared/FilterButton';
import { areEventsFromEverywhere } from '../../map/shared/knownEvents';
import { loadEvents } from '../../map/shared/loadEvents';
import { useEventsNearby } from '../../map/shared/useEventsNearby';
import { useFeedEvents, useKnownEvents } from '../../map/shared/useFeedEvents';
import { usePersonPosition } from '../../map/shared/usePersonPosition';
import type { FeedEvent } from '../../map/types';
import { EmptyEventList } from './EmptyEventList';
import { EventFeedItem, type EventRowContext, useEventRowContext } from './EventFeedItem';
import { NoFeed } from './NoFeed';
import { TurnOnLocationPrompt } from './TurnOnLocationPrompt';

interface NearMeProps {
  /** Nobody may know the place: no events are shown. */
  isRefused: boolean;
  onPressFilter: () => void;
}

const NearMe = ({ isRefused, onPressFilter }: NearMeProps) => {
  const areFromEverywhere = useAppSelector(areEventsFromEverywhere) && !isRefused;
  return (
    <View style={styles.nearMe}>
      <View style={styles.side} />
      <Text kind="badge" id="txtEventFeedNearMe" color="white" style={styles.nearMeText}>
        {areFromEverywhere ? localeStrings.allEventsShownText : localeStrings.nearMe}
      </Text>
      <FilterButton width={16} height={16} btnStyle={styles.side} onPress={onPressFilter} />
    </View>
  );
};

const renderRow: ListRenderItem<FeedEvent> = ({ item, extraData }) => (
  <EventFeedItem item={item} {...(extraData as EventRowContext)} />
);

/** New events push the others down: held in place, they would hide above the top of the list. */
const movesWithNews = { disabled: true };

const keyOf = ({ detailKey }: FeedEvent): string => detailKey;

interface EventListProps {
  events: readonly FeedEvent[];
  context: EventRowContext;
  /** Stands above the events. */
  notice: ReactElement | null;
}

const EventList = ({ events, context, notice }: EventListProps) => (
  <KeptList
    {...testProperties('conEventFeedList', true)}
    style={styles.list}
    contentContainerStyle={styles.listContent}
    data={events}
    extraData={context}
    keyExtractor={keyOf}
    renderItem={renderRow}
    maintainVisibleContentPosition={movesWithNews}
    ListHeaderComponent={notice}
  />
);

/** What happens around the person, newest first. */
export const EventFeed = ({ navigation }: ScreenProps<'EventFeed'>) => {
  const dispatch = useAppDispatch();
  const [isFilterOpen, setIsFilterOpen] = useState(false);
  const [filterConfig, setFilterConfig] = useState<EventFilterConfig>({});
  const events = useKnownEvents(useFeedEvents());
  const context = useEventRowContext();
  const isRefused = usePersonPosition().search === 'refused';
  useEventsNearby();
  const load = () => dispatch(loadEvents());
  const apply = (config: EventFilterConfig = {}) => {
    setFilterConfig(config);
    void load();
  };
  const draw = () => {
    if (isRefused) return <TurnOnLocationPrompt />;
    const none = events.value === null ? <NoFeed /> : <EmptyEventList />;
    const notice = events.load === 'failed' ? <LoadFailed isInCard onRetry={load} /> : null;
    return (
      <WhenKnown of={events} none={none} onRetry={load}>
        {(listed) => <EventList events={listed} context={context} notice={notice} />}
      </WhenKnown>
    );
  };
  return (
    <View style={styles.page}>
      <HeaderLine title={localeStrings.eventFeedText} navigation={navigation}>
        {events.value !== null && (
          <NearMe isRefused={isRefused} onPressFilter={() => setIsFilterOpen(true)} />
        )}
      </HeaderLine>
      {draw()}
      {isFilterOpen && (
        <EventFilter
          filterConfig={filterConfig}
          handleFilterClose={() => setIsFilterOpen(false)}
          handleFilterApply={apply}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.dashboardBackground },
  nearMe: { flexDirection: 'row', alignItems: 'center', paddingBottom: 12, paddingHorizontal: 16 },
  side: { width: 20, alignItems: 'center' },
  nearMeText: { flex: 1, textAlign: 'center' },
  list: { flex: 1 },
  listContent: { paddingBottom: ScreenDimension.ScreenHeight * 0.4 },
});
