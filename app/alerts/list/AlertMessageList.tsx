import { FlashList, type FlashListRef, type ListRenderItem } from '@shopify/flash-list';
import { memo, type ReactElement, useDeferredValue, useEffect, useMemo, useRef } from 'react';
import { Pressable, Text, View } from 'react-native';

import { RoundCheckbox } from '../../components/buttons/Toggle';
import { Loading } from '../../components/screen/Loading';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { featureManager } from '../../core/store/featureManager';
import { formatTimeWithYear } from '../../core/utils/shownTimes';
import { RefreshControl } from '../../platform/RefreshControl';
import { getInitiatorColor } from '../shared/getSenderColor';
import type { AlertId, AlertListItem } from '../types';
import { alertListHeaderStyle } from './AlertListHeader';
import { alertListStyle as styles } from './alertListStyle';

interface AlertItemProps {
  data: AlertListItem;
  /** Unread alerts are bold. */
  readStatusOn?: boolean;
  isEditOn?: boolean;
}

const Initials = ({ initiatorInitials = '', initiatorColor }: AlertListItem) => (
  <View
    {...testProperties('imgAlertSenderInitials', true)}
    style={[styles.initials, { backgroundColor: initiatorColor || getInitiatorColor(initiatorInitials) }]}
  >
    <Text {...testProperties('txtAlertSenderInitials')} style={styles.initialsText}>
      {initiatorInitials.charAt(0).toUpperCase()}
    </Text>
  </View>
);

/** An alert in the inbox. */
const AlertItem = memo(function AlertItem({ data, readStatusOn = false, isEditOn = false }: AlertItemProps) {
  const weight = readStatusOn && !data.read && styles.unread;
  return (
    <View style={styles.row}>
      {featureManager.IsHVApp && !isEditOn && <Initials {...data} />}
      <View style={styles.texts}>
        <Text {...testProperties('txtAlertSenderName')} numberOfLines={1} style={[styles.sender, weight]}>
          {data.initiator}
        </Text>
        <Text {...testProperties('txtAlertDescription')} numberOfLines={2} style={[styles.message, weight]}>
          {data.message?.trim()}
        </Text>
      </View>
      <View style={styles.end}>
        {data.hasVaultelAttachments && (
          <SVGImageAssets.Attachment {...testProperties('imgAttachment')} style={styles.attachment} />
        )}
        <Text {...testProperties('txtAlertSendTime')} style={styles.time}>
          {data.sentOn !== undefined && formatTimeWithYear(data.sentOn)}
        </Text>
      </View>
    </View>
  );
});

interface RowHandlers {
  onMessagePress: (alert: AlertListItem, isChecked: boolean) => void;
  pickAlertHandle: (pick: { value: boolean; id: AlertId }) => void;
}

interface AlertMessageRowProps extends RowHandlers {
  item: AlertListItem;
  isEditOn: boolean;
  isChecked: boolean;
  isConnected: boolean;
}

/** A row that opens its alert, or ticks it for deletion. */
const AlertMessageRow = memo(function AlertMessageRow(props: AlertMessageRowProps) {
  const { item, isEditOn, isChecked, isConnected, onMessagePress, pickAlertHandle } = props;
  const content = <AlertItem data={item} readStatusOn isEditOn={isEditOn} />;
  if (isEditOn)
    return (
      <View style={alertListHeaderStyle.checkboxRow}>
        <RoundCheckbox
          label={item.title ?? ''}
          value={isChecked}
          textComponent={
            <Pressable
              style={alertListHeaderStyle.checkboxText}
              onPress={() => onMessagePress(item, isChecked)}
            >
              {content}
            </Pressable>
          }
          onPress={(value) => pickAlertHandle({ value, id: item.id })}
        />
      </View>
    );
  return (
    <Pressable
      {...testProperties('conAlert', true)}
      role="button"
      disabled={!isConnected}
      onPress={() => onMessagePress(item, isChecked)}
    >
      {content}
    </Pressable>
  );
});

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
