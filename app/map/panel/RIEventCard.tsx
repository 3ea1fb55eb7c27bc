import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { PanelCard, type PanelCardProps } from '../../components/cards/PanelCard';
import { Colors } from '../../components/styles/Colors';
import { HtmlText } from '../../components/text/HtmlText';
import { Text } from '../../components/text/Text';
import { WebLink } from '../../components/text/WebLink';
import { attempt } from '../../core/utils/attempt';
import { localeStrings } from '../../localization/localeStrings';
import { readRIEvent } from '../events/readRIEvent';
import { severityText } from '../shared/severityText';
import { Title } from '../shared/Title';
import type { EventSelection, EventSource } from '../types';
import { EventDates } from './EventDates';
import { EventStory } from './EventStory';
import { MoreDetailsSheet } from './MoreDetailsSheet';

/** An event of the feed comes without its sources: the real-time service knows them. */
const useSources = ({ id, sources }: EventSelection): EventSource[] => {
  const [found, setFound] = useState<{ id?: string; sources: EventSource[] }>();
  useEffect(() => {
    if (sources || !id) return undefined;
    let isShown = true;
    void attempt('RI EVENT: sources', async () => {
      const event = await readRIEvent(id);
      if (isShown) setFound({ id, sources: event?.sources ?? [] });
    });
    return () => {
      isShown = false;
    };
  }, [id, sources]);
  return sources ?? (found?.id === id ? (found?.sources ?? []) : []);
};

const Source = ({ name, articles = [] }: EventSource) => (
  <View style={styles.source}>
    <Text kind="label">{name || 'Source name not provided'}</Text>
    {articles.map(({ id, title, url }) => (
      <WebLink key={id} address={url}>
        {title || url}
      </WebLink>
    ))}
  </View>
);

const dateIds = ['conRiskIntelEventDates', 'timeIssueTimeLocal', 'timeExpireTimeLocal'] as const;

interface Props extends PanelCardProps {
  eventDetails: EventSelection;
}

/** The selected event of the risk-intelligence service. */
export const RIEventCard = ({ eventDetails: event, ...card }: Props) => {
  const { eventDescription, severity, phenomena, locationName, issueTimeLocal, description } = event;
  const sources = useSources(event);
  return (
    <>
      <PanelCard name="RIDetails" {...card}>
        <Title
          title={eventDescription}
          severity={phenomena && severity}
          phenomena={phenomena}
          isRIEvent
          automationId="RiskIntelEvent"
        />
        <Text kind="detail" id="txtRiskIntelEventSubtitle" numberOfLines={3} style={styles.place}>
          {[severityText(severity), locationName].filter(Boolean).join(' · ')}
        </Text>
        <EventDates event={event} ids={dateIds} />
        <EventStory
          since={issueTimeLocal}
          moreText={sources.length > 0 ? localeStrings.seeSourceText : undefined}
        >
          <HtmlText html={description ?? ''} />
        </EventStory>
      </PanelCard>
      {sources.length > 0 && (
        <MoreDetailsSheet>
          {sources.map((source) => (
            <Source key={source.id} {...source} />
          ))}
        </MoreDetailsSheet>
      )}
    </>
  );
};

const styles = StyleSheet.create({
  place: { marginTop: 6 },
  source: { gap: 8, paddingVertical: 12, borderBottomWidth: 1, borderBottomColor: Colors.dividerGray },
});
