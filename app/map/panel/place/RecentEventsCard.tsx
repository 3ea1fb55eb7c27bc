import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '../../../components/buttons/Touchable';
import { ListCard, ListCardFooter } from '../../../components/cards/ListCard';
import { panelCardFrame } from '../../../components/cards/PanelCard';
import { WhenKnown } from '../../../components/screen/WhenKnown';
import { SVGImageAssets } from '../../../components/styles/SVGImageAssets';
import { testProperties } from '../../../components/styles/testProperties';
import { Text } from '../../../components/text/Text';
import { useKnown } from '../../../core/known/useLoaded';
import { authorizationManager } from '../../../core/network/authorizationManager';
import type { AppThunk } from '../../../core/store/types';
import { useAppDispatch, useAppSelector } from '../../../core/store/useAppSelector';
import { convertUnixTimestamp, formatTimestamp } from '../../../core/utils/dateTimeUtils';
import { localeStrings } from '../../../localization/localeStrings';
import { loadRecentEvents } from '../../../risk-intelligence/shared/loadPlaceReports';
import type { RIRecentEvent } from '../../../risk-intelligence/types';
import { EventImageIcon } from '../../shared/EventImageIcon';
import { lists, openEvent } from '../../shared/openEvent';
import { severityText } from '../../shared/severityText';
import { ProtectedReport } from './ProtectedReport';

/** Leaves the country for one of its events: the map goes there, and the panel tells of it alone. */
const openRecentEvent =
  ({ id }: RIRecentEvent): AppThunk =>
  (dispatch, getState) =>
    dispatch(openEvent({ ...lists.recent(getState(), String(id)), list: 'recent' }));

/** Called with the view when it appears, and with nothing when it goes. */
const takeFocus = (row: View | null): void => row?.focus();

interface RowProps {
  event: RIRecentEvent;
  index: number;
  /** The button that had the focus has given way to this row. */
  isFirstNew: boolean;
}

const RecentEventRow = ({ event, index, isFirstNew }: RowProps) => {
  const dispatch = useAppDispatch();
  const { title, sentOn, riskCategory, riskLevel } = event;
  const id = `RecentEvents${index}`;
  return (
    <Touchable
      {...testProperties(`con${id}`, true)}
      ref={isFirstNew ? takeFocus : undefined}
      role="button"
      style={styles.row}
      onPress={() => dispatch(openRecentEvent(event))}
    >
      <EventImageIcon automationId={`img${id}Icon`} severity={riskLevel} phenomena={riskCategory} isRIEvent />
      <View style={styles.texts}>
        <Text kind="label" id={`txt${id}Title`} numberOfLines={1}>
          {title}
        </Text>
        <Text kind="detail" id={`txt${id}SentTime`} numberOfLines={1}>
          {[severityText(riskLevel), formatTimestamp(convertUnixTimestamp(sentOn))]
            .filter(Boolean)
            .join(' · ')}
        </Text>
      </View>
      <SVGImageAssets.Chevron {...testProperties(`img${id}Chevron`)} />
    </Touchable>
  );
};

const Empty = () => (
  <View style={styles.empty}>
    <SVGImageAssets.EmptyEventList {...testProperties('imgRecentEventsEmpty')} />
    <Text kind="badge" id="txtRecentEventsEmpty" style={styles.emptyText}>
      {localeStrings.recentEventNoEventsText}
    </Text>
  </View>
);

const fewEvents = 5;

/** What happened in the selected country in the last days, newest first. */
export const RecentEventsCard = () => {
  const dispatch = useAppDispatch();
  const recentEvents = useAppSelector((state) => state.eventsRIReducer.recentEvents);
  const known = useKnown('recentEvents', recentEvents);
  const [showsAll, setShowsAll] = useState(false);
  const hasMore = !showsAll && (recentEvents?.length ?? 0) > fewEvents;
  return (
    <View style={styles.frame}>
      <ListCard
        id="conRecentEventsCard"
        title={localeStrings.recentEventTitle}
        icon={SVGImageAssets.RecentEventCardTitleIcon}
        ids={ids}
        footer={
          hasMore && (
            <ListCardFooter
              id="btnRecentEventsViewMore"
              text={localeStrings.recentEventViewMore}
              onPress={() => setShowsAll(true)}
            />
          )
        }
      >
        {known.value === undefined && !authorizationManager.jwtToken ? (
          <ProtectedReport />
        ) : (
          <WhenKnown isInCard of={known} none={<Empty />} onRetry={() => dispatch(loadRecentEvents())}>
            {(events) =>
              events
                .slice(0, showsAll ? undefined : fewEvents)
                .map((event, index) => (
                  <RecentEventRow
                    key={event.id}
                    event={event}
                    index={index}
                    isFirstNew={index === fewEvents}
                  />
                ))
            }
          </WhenKnown>
        )}
      </ListCard>
    </View>
  );
};

const ids = [
  'conRecentEventsHeading',
  'imgRecentEventsIcon',
  'txtRecentEventsHeading',
  'conRecentEventsList',
] as const;

const styles = StyleSheet.create({
  frame: panelCardFrame,
  row: { minHeight: 60, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
  texts: { flex: 1, minWidth: 0 },
  empty: { alignItems: 'center', gap: 12, padding: 16 },
  emptyText: { textAlign: 'center' },
});
