import { StyleSheet, View } from 'react-native';

import { PanelCard, type PanelCardProps } from '../../components/cards/PanelCard';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { localeStrings } from '../../localization/localeStrings';
import { severityText } from '../shared/severityText';
import { Title } from '../shared/Title';
import { AlertTypes, type EventSelection } from '../types';
import { composeEventText } from './composeEventText';
import { EventDates } from './EventDates';
import { EventStory } from './EventStory';
import { WeatherDetailsMoreInfo } from './WeatherDetailsMoreInfo';

interface EventProps {
  data: EventSelection;
}

const dateIds = [
  'conWeatherEventsCardDatePanel',
  'txtWeatherEventsCardTimeIssue',
  'txtWeatherEventsTimeExpire',
] as const;

/** The beginning of the event's text, and the way to the whole of it. */
const WeatherFeedItem = ({ data }: EventProps) => (
  <EventStory since={data.issueTimeLocal} moreText={localeStrings.seeSource}>
    <Text id="txtDescription" numberOfLines={shownLines} style={styles.text}>
      {composeEventText(data)
        .map(([, paragraph]) => paragraph)
        .join('\n\n')}
    </Text>
  </EventStory>
);

const showPlace = ({ areaName, adminDistrict, countryCode }: EventSelection): string | false =>
  !!areaName && `${areaName} - ${[adminDistrict, countryCode].filter(Boolean).join(', ')}`;

const WeatherDetailBody = ({ data }: EventProps) => {
  const isCommunityEvent = data.alertType !== AlertTypes.Weather;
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
      <EventDates event={data} ids={dateIds} />
      <View {...testProperties('conWeatherEventsCardEventTitle', true)} style={styles.heading}>
        <Text kind="label" id="txtWeatherEventsCardEventTitle" role="heading">
          {localeStrings.eventsFeed}
        </Text>
      </View>
      <View {...testProperties('txtWeatherEventsCardEventContent', true)}>
        <WeatherFeedItem data={data} />
      </View>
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
  subtitle: { flexDirection: 'row', alignItems: 'flex-start', gap: 8, marginTop: 7 },
  /** Else a long word would reach beyond the card. */
  place: { flex: 1, minWidth: 0 },
  heading: { marginTop: 14 },
  text: { marginTop: 5, lineHeight: 22 },
});
