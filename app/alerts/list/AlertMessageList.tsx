import type { FlashListRef, ListRenderItem } from '@shopify/flash-list';
import { memo, useEffect, useMemo, useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { RoundCheckbox } from '../../components/buttons/Toggle';
import { KeptList } from '../../components/screen/KeptList';
import { LoadFailed } from '../../components/screen/LoadFailed';
import { Loading } from '../../components/screen/Loading';
import { WhenKnown } from '../../components/screen/WhenKnown';
import { ResultsNotFound } from '../../components/search/ResultsNotFound';
import { Colors } from '../../components/styles/Colors';
import { Height, Padding, ScreenDimension } from '../../components/styles/sizes';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { featureManager } from '../../core/store/featureManager';
import { useClock } from '../../core/utils/clock';
import { formatTimeWithYear } from '../../core/utils/dateTimeUtils';
import { localeStrings } from '../../localization/localeStrings';
import { RefreshControl } from '../../platform/views/RefreshControl';
import { canDelete } from '../api/alertSources';
import { useInbox } from '../shared/useInbox';
import { type AlertId, type AlertListItem, keyOf } from '../types';

interface AlertItemProps {
  data: AlertListItem;
  /** Unread alerts are bold. */
  readStatusOn?: boolean;
  isEditOn?: boolean;
}

/** The first letter of the name beside it: nobody wants to hear it. */
const Initials = memo(function Initials({ name, color }: { name: string; color: string }) {
  return (
    <View
      aria-hidden
      {...testProperties('imgAlertSenderInitials', true)}
      style={[styles.initials, { backgroundColor: color }]}
    >
      <Text kind="initial" id="txtAlertSenderInitials">
        {name.charAt(0).toUpperCase()}
      </Text>
    </View>
  );
});

/** An alert in the inbox. */
const AlertItem = memo(function AlertItem({ data, readStatusOn = false, isEditOn = false }: AlertItemProps) {
  useClock();
  const isBold = readStatusOn && !data.read;
  return (
    <View style={styles.row}>
      {/* Nobody hears bold letters. */}
      {isBold && <Text style={styles.spoken}>{localeStrings.newAlert}</Text>}
      {featureManager.IsHVApp && !isEditOn && (
        <Initials name={data.initiatorInitials} color={data.initiatorColor} />
      )}
      <View style={styles.texts}>
        <View style={styles.heading}>
          <Text
            kind={isBold ? 'label' : 'detail'}
            id="txtAlertSenderName"
            color="alertTitleColor"
            numberOfLines={1}
            style={styles.sender}
          >
            {data.initiator}
          </Text>
          {data.hasVaultelAttachments && (
            <SVGImageAssets.Attachment {...testProperties('imgAttachment')} style={styles.attachment} />
          )}
          <Text kind="caption" id="txtAlertSendTime">
            {data.sentOn !== undefined && formatTimeWithYear(data.sentOn)}
          </Text>
        </View>
        <Text
          kind={isBold ? 'badge' : 'caption'}
          id="txtAlertDescription"
          color="alertDescriptionColor"
          numberOfLines={2}
          style={styles.message}
        >
          {data.message.trim() || data.title}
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
}

/** A row that opens its alert, or ticks it for deletion. */
const AlertMessageRow = memo(function AlertMessageRow(props: AlertMessageRowProps) {
  const { item, isEditOn, isChecked, onMessagePress, pickAlertHandle } = props;
  const content = <AlertItem data={item} readStatusOn isEditOn={isEditOn} />;
  if (isEditOn)
    return (
      <View style={styles.checkboxRow}>
        <RoundCheckbox
          label={item.title}
          value={isChecked}
          textComponent={
            <Pressable
              accessible={false}
              tabIndex={-1}
              style={styles.checkboxText}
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
      style={styles.pressable}
      onPress={() => onMessagePress(item, isChecked)}
    >
      {content}
    </Pressable>
  );
});

interface RowContext extends RowHandlers {
  selectedAlerts: ReadonlySet<AlertId>;
  isEditOn: boolean;
}

/** One for all drawings: what changes comes with the list's extra data, and a row redraws for its own part of it. */
const renderRow: ListRenderItem<AlertListItem> = ({ item, extraData }) => {
  const { selectedAlerts, isEditOn, ...others } = extraData as RowContext;
  return (
    <AlertMessageRow
      item={item}
      isEditOn={isEditOn && canDelete(item)}
      isChecked={selectedAlerts.has(item.id)}
      {...others}
    />
  );
};

interface Rows {
  filteredAlerts: AlertListItem[];
  searchString?: string;
}

interface Props extends RowContext, Rows {
  isRefreshing: boolean;
  handleRefresh: () => Promise<unknown>;
}

const EmptyInbox = () => (
  <View style={styles.empty}>
    <SVGImageAssets.EmptyAlertIcon {...testProperties('imgEmptyInbox')} />
    <Text kind="label" id="txtEmptyInbox">
      {localeStrings.emptyInboxText}
    </Text>
  </View>
);

const NothingFound = () => (
  <ResultsNotFound
    automationId="AlertInbox"
    title={localeStrings.noResultTitleText}
    description={localeStrings.inboxNoResultDescriptionText}
  />
);

interface NoRowsProps extends Pick<Rows, 'searchString'> {
  onRetry: () => unknown;
}

/** Why there is no row. */
const NoRows = ({ searchString, onRetry }: NoRowsProps) => (
  <View style={styles.noRows}>
    <WhenKnown of={useInbox([])} none={searchString ? <NothingFound /> : <EmptyInbox />} onRetry={onRetry}>
      {() => null}
    </WhenKnown>
  </View>
);

/** New alerts push the others down: held in place, they would hide above the top of the list. */
const movesWithNews = { disabled: true };

export const AlertMessageList = (props: Props) => {
  const { selectedAlerts, isEditOn, onMessagePress, pickAlertHandle, handleRefresh } = props;
  const list = useRef<FlashListRef<AlertListItem>>(null);
  const { filteredAlerts, searchString } = props;
  // Another search begins at the top.
  const searched = useRef(searchString);
  useEffect(() => {
    if (searched.current !== searchString) list.current?.scrollToOffset({ offset: 0, animated: false });
    searched.current = searchString;
  }, [searchString]);
  const context = useMemo(
    () => ({ selectedAlerts, isEditOn, onMessagePress, pickAlertHandle }),
    [selectedAlerts, isEditOn, onMessagePress, pickAlertHandle],
  );
  const { value, load } = useInbox(filteredAlerts);
  if (!value && load !== 'failed') return <Loading />;
  const isOutdated = load === 'failed' && filteredAlerts.length > 0;
  return (
    <KeptList
      ref={list}
      {...testProperties('conAlertList', true)}
      style={styles.list}
      contentContainerStyle={styles.listContent}
      data={filteredAlerts}
      extraData={context}
      keyExtractor={keyOf}
      renderItem={renderRow}
      maintainVisibleContentPosition={movesWithNews}
      keyboardShouldPersistTaps="handled"
      refreshControl={
        <RefreshControl refreshing={props.isRefreshing} onRefresh={() => void handleRefresh()} />
      }
      ListHeaderComponent={isOutdated ? <LoadFailed isInCard onRetry={handleRefresh} /> : null}
      ListEmptyComponent={<NoRows searchString={searchString} onRetry={handleRefresh} />}
    />
  );
};

const initialsSize = 37;

const styles = StyleSheet.create({
  list: { flex: 1 },
  listContent: { paddingTop: 10, paddingBottom: ScreenDimension.ScreenHeight * 0.4 },
  row: {
    minHeight: Height.AlertItem,
    flexDirection: 'row',
    alignItems: 'flex-start',
    paddingHorizontal: Padding.Medium,
    paddingVertical: Padding.Regular,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.dividerGray,
  },
  /** The ring of the focus lies inside: the next row would cover it. */
  pressable: { outlineOffset: -3, backgroundColor: Colors.offWhite },
  initials: {
    width: initialsSize,
    height: initialsSize,
    alignItems: 'center',
    justifyContent: 'center',
    marginEnd: Padding.Regular,
    borderRadius: initialsSize / 2,
  },
  /** Too small to be seen. A phone doesn't read what isn't there at all. */
  spoken: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', fontSize: 1 },
  texts: { flex: 1 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: Padding.XSmall },
  sender: { flex: 1 },
  message: { marginTop: 3, lineHeight: 17 },
  attachment: { width: 12, height: 14 },
  checkboxRow: { paddingStart: 18, backgroundColor: Colors.offWhite },
  checkboxText: { flex: 1 },
  noRows: { flexGrow: 0, flexShrink: 0, flexBasis: 'auto', paddingTop: 103 },
  empty: { alignItems: 'center', gap: Padding.Large },
});
