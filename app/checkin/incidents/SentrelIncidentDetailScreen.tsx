import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { PageHeader } from '../../components/screen/PageHeader';
import { WhenKnown } from '../../components/screen/WhenKnown';
import { Colors } from '../../components/styles/Colors';
import { Constants } from '../../core/config/Constants';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { formatTimestamp } from '../../core/utils/dateTimeUtils';
import { localeStrings } from '../../localization/localeStrings';
import { placeZoom } from '../../platform/views/placeZoom';
import type { SentrelIncident } from '../types';
import { IncidentView } from './IncidentView';
import { loadSentrelHistoryDetail } from './loadSentrelHistories';

const Incident = ({ incident }: { incident: SentrelIncident }) => {
  const { title, details, createdTime, sentrelAddress: place, sentrelAddressDetail, photos } = incident;
  return (
    <IncidentView
      id="SentrelIncident"
      addressId="Address"
      position={place && [place.longitude, place.latitude]}
      zoomLevel={placeZoom(Constants.ZOOM_LEVEL_INCIDENT)}
      title={title}
      details={details}
      sentLine={createdTime && `${localeStrings.sentLabel} ${formatTimestamp(createdTime)}`}
      address={place?.fullFormattedAddress}
      addressDetail={sentrelAddressDetail}
      photos={photos}
    />
  );
};

/** One report that the person has sent. */
export const SentrelIncidentDetailScreen = ({
  id,
  title,
  navigation,
}: ScreenProps<'SentrelIncidentDetail'>) => {
  const dispatch = useAppDispatch();
  const { incidentDetail, isLoading } = useAppSelector((state) => state.sentrelDetailReducer);
  const load = () => dispatch(loadSentrelHistoryDetail(id));
  // Before the first picture: it would show the incident that was opened last.
  useLayoutEffect(() => void dispatch(loadSentrelHistoryDetail(id)), [dispatch, id]);
  const incident = { value: incidentDetail ?? undefined, load: isLoading ? 'running' : 'failed' } as const;
  return (
    <View style={styles.page}>
      <PageHeader
        title={title}
        titleId="HeaderTitle"
        automationId="SentrelIncidentDetail"
        onBack={navigation.goBack}
      />
      <WhenKnown goesOn of={incident} none={null} onRetry={load}>
        {(known) => <Incident incident={known} />}
      </WhenKnown>
    </View>
  );
};

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.white } });
