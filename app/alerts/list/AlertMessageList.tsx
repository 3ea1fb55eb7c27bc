import { FlashList, type FlashListRef, type ListRenderItem } from '@shopify/flash-list';
import { type ReactElement, useDeferredValue, useEffect, useMemo, useRef } from 'react';

import { Loading } from '../../components/common/Loading';
import { testProperties } from '../../components/styles/testProperties';
import { RefreshControl } from '../../platform/RefreshControl';
import { alertListStyle as styles } from '../styles/alertListStyle';
import type { AlertId, AlertListItem } from '../types';
import { AlertMessageRow, type RowHandlers } from './AlertMessageRow';

interface RowContext extends RowHandlers {
  selectedAlerts: ReadonlySet<AlertId>;
  isEditOn: boolean;
  isConnected: boolean;
}

interface Props extends RowContext {
  filteredAlerts: readonly AlertListItem[];
  /** Another search begins at the top. */
  searchString?: string;
  /** The first load has ended. */
  isDataLoaded: boolean;
  isRefreshing: boolean;
  handleRefresh: () => void;
  renderNoData: () => ReactElement;
}

/** New alerts push the others down: held in place, they would hide above the top of the list. */
const movesWithNews = { disabled: true };

const keyOf = ({ id }: AlertListItem): string => String(id);

/** One for all drawings: what changes comes with the list's extra data, and a row redraws for its own part of it. */
const renderRow: ListRenderItem<AlertListItem> = ({ item, extraData }) => {
  const { selectedAlerts, isEditOn, ...others } = extraData as RowContext;
  return (
    <AlertMessageRow
      item={item}
      isEditOn={isEditOn && item.isNorvaneAlert === true}
      isChecked={selectedAlerts.has(item.id)}
      {...others}
    />
  );
};

/** What a search leaves. It may be drawn a moment later: a key that is pressed meanwhile comes first. */
const useRows = ({ filteredAlerts, searchString, renderNoData }: Props) => {
  const rows = useMemo(
    () => ({ alerts: filteredAlerts, searchString, noData: renderNoData() }),
    [filteredAlerts, searchString, renderNoData],
  );
  return useDeferredValue(rows);
};

export const AlertMessageList = (props: Props) => {
  const { selectedAlerts, isEditOn, isConnected, onMessagePress, pickAlertHandle } = props;
  const list = useRef<FlashListRef<AlertListItem>>(null);
  const { alerts, searchString, noData } = useRows(props);
  useEffect(() => list.current?.scrollToOffset({ offset: 0, animated: false }), [searchString]);
  const context = useMemo(
    () => ({ selectedAlerts, isEditOn, isConnected, onMessagePress, pickAlertHandle }),
    [selectedAlerts, isEditOn, isConnected, onMessagePress, pickAlertHandle],
  );
  if (!props.isDataLoaded) return <Loading />;
  return (
    <FlashList
      ref={list}
      {...testProperties('conAlertList', true)}
      style={styles.list}
      contentContainerStyle={styles.listContent}
      data={alerts}
      extraData={context}
      keyExtractor={keyOf}
      renderItem={renderRow}
      maintainVisibleContentPosition={movesWithNews}
      keyboardShouldPersistTaps="handled"
      refreshControl={<RefreshControl refreshing={props.isRefreshing} onRefresh={props.handleRefresh} />}
      ListEmptyComponent={noData}
    />
  );
};
