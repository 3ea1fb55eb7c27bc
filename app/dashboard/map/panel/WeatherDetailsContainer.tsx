import { StyleSheet, View } from 'react-native';

import { PushAlertType } from '../../../alerts/types';
import { Touchable } from '../../../components/buttons/Touchable';
import { Colors } from '../../../components/styles/Colors';
import { SVGImageAssets } from '../../../components/styles/SVGImageAssets';
import { testProperties } from '../../../components/styles/testProperties';
import { Text } from '../../../components/text/Text';
import { useAppDispatch } from '../../../core/store/useAppSelector';
import {
  convertUnixTimestamp,
  formatTimeStampForEventFeed,
  formatTimeWithYear,
  type ServiceTime,
} from '../../../core/utils/shownTimes';
import { localeStrings } from '../../../localization/localeStrings';
import { isOver } from '../../shared/feedEventLists';
import { handlerMoreDetails } from '../../shared/mapReducer';
import { PanelCard, type PanelCardProps } from '../../shared/PanelCard';
import { severityText } from '../../shared/severityText';
import { Title } from '../../shared/Title';
import type { EventSelection } from '../../types';
import { composeEventText } from './composeEventText';
import { WeatherDetailsMoreInfo } from './WeatherDetailsMoreInfo';

interface EventProps {
  data: EventSelection;
}

const showTime = (word: string, time?: ServiceTime): string =>
  time ? `${word} ${formatTimeWithYear(convertUnixTimestamp(time))}` : '';

const showEnd = (time?: ServiceTime): string =>
  isOver({ expireTimeLocal: time }) ? localeStrings.eventEndedText : showTime(localeStrings.expires, time);

const Dates = ({ data: { issueTimeLocal, expireTimeLocal } }: EventProps) => (
  <View {...testProperties('conWeatherEventsCardDatePanel', true)} style={styles.dates}>
    <Text kind="badge" id="txtWeatherEventsCardTimeIssue" color="white">
      {showTime(localeStrings.issued, issueTimeLocal)}
    </Text>
    <Text kind="badge" id="txtWeatherEventsTimeExpire" color="white">
      {showEnd(expireTimeLocal)}
    </Text>
  </View>
);

/** How long ago the event was told, the beginning of its text, and the way to the whole of it. */
const WeatherFeedItem = ({ data }: EventProps) => {
  const dispatch = useAppDispatch();
  const text = composeEventText(data)
    .map(([, paragraph]) => paragraph)
    .join('\n\n');
  return (
    <View style={styles.item}>
      <View style={styles.rail}>
        <View style={styles.bullet} />
        <View style={styles.rule} />
      </View>
      <View style={styles.itemContent}>
        {!!data.issueTimeLocal && (
          <Text kind="badge" id="timeAgo">
            {formatTimeStampForEventFeed(convertUnixTimestamp(data.issueTimeLocal))}
          </Text>
        )}
        <Text id="txtDescription" numberOfLines={shownLines} style={styles.text}>
          {text}
        </Text>
        <Touchable
          {...testProperties('btnSeeSource', true)}
          role="button"
          hitSlop={8}
          style={styles.link}
          onPress={() => dispatch(handlerMoreDetails(true))}
        >
          <Text kind="label" color="primary">
            {localeStrings.seeSource}
          </Text>
          <SVGImageAssets.Chevron {...testProperties('imgEventFeedChevron')} />
        </Touchable>
      </View>
    </View>
  );
};

const showPlace = ({ areaName, adminDistrict, countryCode }: EventSelection): string | false =>
  !!areaName && `${areaName} - ${[adminDistrict, countryCode].filter(Boolean).join(', ')}`;

const WeatherDetailBody = ({ data }: EventProps) => {
  const isCommunityEvent = data.alertType !== PushAlertType.WeatherGeneral;
  const { severity, phenomena } = data;
  return (
    <>
      <Title
        {...{ severity, phenomena }}
        automationId="WeatherEventsCard"
        title={isCommunityEvent ? data.title : data.officeName}
      />
      <View {...testProperties('conWeatherEventsCardSubtitle', true)} style={styles.subtitle}>
        <Text kind="label" id="txtWeatherEventsCardSeverity">
          {severityText(severity)}
        </Text>
        <Text kind="detail" id="txtWeatherEventsCardSubtitle" style={styles.place}>
          {showPlace(data)}
        </Text>
      </View>
      <Dates data={data} />
      <Text kind="strong" id="txtWeatherEventsCardEventTitle" role="heading" style={styles.heading}>
        {localeStrings.eventsFeed}
      </Text>
      <WeatherFeedItem data={data} />
    </>
  );
};

interface Props extends PanelCardProps {
  eventDetails: EventSelection;
}

/** The selected weather or community event. */
export const WeatherDetailsContainer = ({ eventDetails, ...card }: Props) => (
  <>
    <PanelCard name="Weather" {...card}>
      <WeatherDetailBody data={eventDetails} />
    </PanelCard>
    <WeatherDetailsMoreInfo eventDetails={eventDetails} />
  </>
);

const shownLines = 6;

const styles = StyleSheet.create({
  subtitle: { flexDirection: 'row', alignItems: 'flex-start', gap: 8, marginTop: 6 },
  /** Else a long word would reach beyond the card. */
  place: { flex: 1, minWidth: 0 },
  dates: {
    minHeight: 35,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 12,
    marginTop: 10,
    paddingVertical: 7,
    paddingHorizontal: 12,
    borderRadius: 10,
    backgroundColor: Colors.primary,
  },
  heading: { marginTop: 14 },
  item: { flexDirection: 'row', marginTop: 8 },
  rail: { width: 16 },
  bullet: { width: 9, height: 9, marginTop: 4, borderRadius: 5, backgroundColor: Colors.eventBullet },
  rule: { flex: 1, width: 1, marginStart: 4, backgroundColor: Colors.eventBullet },
  itemContent: { flex: 1, alignItems: 'flex-start' },
  text: { marginTop: 5, lineHeight: 22 },
  link: { minHeight: 36, flexDirection: 'row', alignItems: 'center' },
});
