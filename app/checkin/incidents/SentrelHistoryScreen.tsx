import type { ListRenderItem } from '@shopify/flash-list';
import { memo, useEffect, useEffectEvent, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '../../components/buttons/Touchable';
import { EmptyView } from '../../components/screen/EmptyView';
import { KeptList } from '../../components/screen/KeptList';
import { LoadFailed } from '../../components/screen/LoadFailed';
import { useIsOffline } from '../../components/screen/OfflineBanner';
import { PageHeader } from '../../components/screen/PageHeader';
import { Spinner } from '../../components/screen/Spinner';
import { WhenKnown } from '../../components/screen/WhenKnown';
import { CustomSearchBar } from '../../components/search/CustomSearchBar';
import { ResultsNotFound } from '../../components/search/ResultsNotFound';
import { Colors } from '../../components/styles/Colors';
import { Height } from '../../components/styles/sizes';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { navigation as controller } from '../../core/navigation/navigation';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { useAppSelector } from '../../core/store/useAppSelector';
import { useClock } from '../../core/utils/clock';
import { formatDay } from '../../core/utils/dateTimeUtils';
import { localeStrings } from '../../localization/localeStrings';
import { RefreshControl } from '../../platform/views/RefreshControl';
import type { SentrelIncident } from '../types';
import { useHistory } from './useHistory';
import { useHistorySearch } from './useHistorySearch';

interface RowProps {
  incident: SentrelIncident;
  position: number;
  isOffline: boolean;
}

const SentrelHistoryItem = memo(function SentrelHistoryItem({ incident, position, isOffline }: RowProps) {
  useClock();
  const { id, title, details, createdTime } = incident;
  return (
    <Touchable
      {...testProperties(`conSentrelIncidentItem${position}`, true)}
      role="button"
      disabled={isOffline}
      style={styles.row}
      onPress={() =>
        controller.navigate('SentrelIncidentDetail', { id, title: localeStrings.sentrelIncidentDetails })
      }
    >
      <View style={styles.line}>
        <Text kind="label" id="txtTitle" numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        <Text kind="caption" id="txtSendTime">
          {createdTime && formatDay(createdTime)}
        </Text>
      </View>
      <Text kind="detail" id="txtDetails" numberOfLines={1}>
        {details}
      </Text>
    </Touchable>
  );
});

interface RowContext {
  isOffline: boolean;
  /** The list draws a row that it has anew only for this: its position changes with the rows around it. */
  rows: SentrelIncident[];
}

/** One for all drawings. */
const renderRow: ListRenderItem<SentrelIncident> = ({ item, index, extraData }) => (
  <SentrelHistoryItem incident={item} position={index} isOffline={(extraData as RowContext).isOffline} />
);

const keyOf = ({ id }: SentrelIncident): string => id;

/** Rows are only added at the end. */
const staysInPlace = { disabled: true };

type History = ReturnType<typeof useHistory>;
type Search = ReturnType<typeof useHistorySearch>;

const NoRows = ({ isSearching }: Pick<Search, 'isSearching'>) =>
  isSearching ? (
    <ResultsNotFound
      automationId="Incident"
      title={localeStrings.noIncidentText}
      description={localeStrings.noResultDescriptionText}
      style={styles.noRows}
    />
  ) : (
    <EmptyView
      automationId="IncidentHistory"
      picture={SVGImageAssets.EmptyIncidentHistory}
      title={localeStrings.noIncidentHistory}
      text={localeStrings.emptyIncidentText}
      style={styles.noRows}
    />
  );

const Foot = ({ failed, loadMore }: History) => {
  const isLoadMore = useAppSelector((state) => state.sentrelHistoryReducer.isLoadMore);
  if (failed === 'LOAD_SENTREL_HISTORIES_LOADMORE') return <LoadFailed isInCard goesOn onRetry={loadMore} />;
  return isLoadMore ? <Spinner color={Colors.indicatorColor} style={styles.more} /> : null;
};

/** What is searched for may be on a page that nobody has scrolled to. */
const useWholeSearch = (
  isSearching: boolean,
  incidents: SentrelIncident[],
  loadMore: History['loadMore'],
) => {
  const goOn = useEffectEvent(() => void loadMore());
  useEffect(() => {
    if (isSearching) goOn();
  }, [isSearching, incidents]);
};

const Incidents = ({ history, search }: { history: History; search: Search }) => {
  const isLoadMore = useAppSelector((state) => state.sentrelHistoryReducer.isLoadMore);
  const isRefresh = useAppSelector((state) => state.sentrelHistoryReducer.isRefresh === true);
  const isOffline = useIsOffline();
  const { failed, refresh, loadMore } = history;
  const { rows } = search;
  /** What is searched for may be among the reports that aren't loaded yet. */
  const isRestOpen = isLoadMore || failed === 'LOAD_SENTREL_HISTORIES_LOADMORE';
  const context = useMemo((): RowContext => ({ isOffline, rows }), [isOffline, rows]);
  return (
    <KeptList
      // Each search begins at the top, and so does the whole list after it.
      key={search.searched}
      {...testProperties('conSentrelHistory', true)}
      style={styles.list}
      data={rows}
      extraData={context}
      keyExtractor={keyOf}
      renderItem={renderRow}
      maintainVisibleContentPosition={staysInPlace}
      keyboardShouldPersistTaps="handled"
      refreshControl={<RefreshControl refreshing={isRefresh} onRefresh={() => void refresh()} />}
      onEndReached={() => {
        if (!search.isSearching) void loadMore();
      }}
      ListHeaderComponent={
        failed === 'REFRESH_SENTREL_HISTORIES' ? <LoadFailed isInCard goesOn onRetry={refresh} /> : null
      }
      ListFooterComponent={<Foot {...history} />}
      ListEmptyComponent={
        search.isSearching && isRestOpen ? null : <NoRows isSearching={search.isSearching} />
      }
    />
  );
};

const SearchBarColors = {
  backgroundColor: Colors.lightGrayBackground,
  borderColor: Colors.searchBarBGColor,
  outerColor: Colors.searchBarOuterGray,
};

/** The same each time: another list would be searched anew. */
const none: SentrelIncident[] = [];

/** What the person has reported, newest first. */
export const SentrelHistoryScreen = ({ navigation }: ScreenProps<'SentrelHistory'>) => {
  const history = useHistory();
  const incidents = history.first.value ?? none;
  const search = useHistorySearch(incidents);
  useWholeSearch(search.isSearching, incidents, history.loadMore);
  const list = <Incidents history={history} search={search} />;
  return (
    <View style={styles.page}>
      <PageHeader
        title={localeStrings.sentrelMyIncidentHistory}
        titleId="HeaderTitle"
        automationId="SentrelHistory"
        onBack={navigation.goBack}
      />
      {(incidents.length > 0 || !!search.text) && (
        <CustomSearchBar
          {...SearchBarColors}
          automationId="SentrelSearchBar"
          placeholder={localeStrings.sentrelSearchPlaceholderText}
          searchText={search.text}
          showMyCurrentLocationButton={false}
          showFilterIcon={false}
          showDivider={false}
          onChangeSearchText={search.change}
          onSearchPress={search.searchNow}
          onSubmitEditing={search.searchNow}
          onClear={() => search.change('')}
        />
      )}
      <WhenKnown goesOn of={history.first} none={list} onRetry={history.reload}>
        {() => list}
      </WhenKnown>
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  list: { flex: 1 },
  row: {
    minHeight: Height.SentrelIncidentItem,
    justifyContent: 'center',
    gap: 4,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: Colors.dividerGray,
  },
  line: { flexDirection: 'row', alignItems: 'baseline', gap: 12 },
  title: { flex: 1 },
  more: { padding: 16 },
  noRows: { paddingTop: 100 },
});
