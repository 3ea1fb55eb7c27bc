import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { PanelCard, type PanelCardProps } from '../../components/cards/PanelCard';
import { Colors } from '../../components/styles/Colors';
import { testProperties } from '../../components/styles/testProperties';
import { HtmlText } from '../../components/text/HtmlText';
import { Text } from '../../components/text/Text';
import { WebLink } from '../../components/text/WebLink';
import { useLoaded } from '../../core/known/useLoaded';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { loadReportDetails } from '../events/loadReportDetails';
import { isOpenEventMissing } from '../shared/openEvent';
import { severityText } from '../shared/severityText';
import { Title } from '../shared/Title';
import type { EventSelection, EventSource } from '../types';
import { EventDates } from './EventDates';
import { EventStory } from './EventStory';
import { MoreDetailsSheet } from './MoreDetailsSheet';

/**
 * An event comes without its sources, and its text may have changed with it: the real-time service knows both. Until it has
 * told them, those of the former report can be read.
 */
const useDetails = (event: EventSelection): EventSource[] => {
  const { id, sources, list } = event;
  const [former, setFormer] = useState(event);
  if (sources && former !== event) setFormer(event);
  const dispatch = useAppDispatch();
  const isMissing = useAppSelector(isOpenEventMissing);
  const wanted = (list === 'reports' && (!sources || isMissing) && id) || '';
  useLoaded(async () => (wanted ? dispatch(loadReportDetails(wanted)) : true), wanted);
  return sources ?? (former.id === id ? former.sources : undefined) ?? [];
};

const Source = ({ name, articles = [] }: EventSource) => (
  <View style={styles.source}>
    <Text kind="label">{name || 'Source name not provided'}</Text>
    {articles.map(({ title, url }) => (
      <WebLink key={url} address={url}>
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
export const RIDetailsContainer = ({ eventDetails: event, ...card }: Props) => {
  const { eventDescription, severity, phenomena, locationName, issueTimeLocal, description } = event;
  const sources = useDetails(event);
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
        <View {...testProperties('conRiskIntelEventDetail', true)}>
          <EventStory
            since={issueTimeLocal}
            moreText={sources.length > 0 ? localeStrings.seeSourceText : undefined}
          >
            <HtmlText html={description ?? ''} />
          </EventStory>
        </View>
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
  place: { marginTop: 7 },
  source: { gap: 8, paddingVertical: 12, borderBottomWidth: 1, borderBottomColor: Colors.dividerGray },
});
