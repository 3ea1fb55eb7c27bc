import { StyleSheet, View } from 'react-native';

import { Button } from '../../components/buttons/Button';
import { Loader } from '../../components/screen/Loading';
import { useIsOffline } from '../../components/screen/OfflineBanner';
import { PageHeader } from '../../components/screen/PageHeader';
import { Colors } from '../../components/styles/Colors';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { pinZoom } from '../place/usePlacePicking';
import { IncidentView } from './IncidentView';
import { findReport, hasArrived, isWaiting, sendSentrel } from './sendSentrel';
import { SentrelSuccessMessage } from './SentrelSuccessMessage';

/** The report once more, before it goes out. */
export const SentrelConfirmationScreen = ({
  detail,
  photos,
  navigation,
}: ScreenProps<'SentrelConfirmation'>) => {
  const dispatch = useAppDispatch();
  const sent = useAppSelector((state) => findReport(state, detail.id));
  const isOffline = useIsOffline();
  if (hasArrived(sent, { detail, photos }))
    return <SentrelSuccessMessage sentrelTitle={detail.title} sentrelDate={sent?.sentAt} />;
  return (
    <View style={styles.page}>
      <PageHeader
        title={localeStrings.newSentrelConfirmationHeaderTitle}
        titleId="HeaderTitle"
        automationId="SentrelConfirmation"
        onBack={navigation.goBack}
      />
      <IncidentView
        id="SentrelConfirmation"
        addressId="AddressInfo"
        position={detail.sentrelAddress}
        zoomLevel={pinZoom}
        title={detail.title}
        details={detail.details}
        address={detail.sentrelAddressInfo}
        addressDetail={detail.sentrelAddressDetail}
        photos={photos.map(({ uri }) => uri)}
      />
      <View style={styles.footer}>
        <Button
          automationId="SEND"
          text={localeStrings.sendText}
          isDisabled={isOffline}
          isBusy={sent?.fate === 'underWay'}
          handlePress={() => void dispatch(sendSentrel({ detail, photos }))}
        />
        {sent?.fate !== 'underWay' && isWaiting(sent, { detail, photos }) && (
          <Button
            automationId="DONE"
            look="plain"
            text={localeStrings.doneButtonText}
            handlePress={() => navigation.navigate('Dashboard')}
          />
        )}
      </View>
      <Loader visible={sent?.fate === 'underWay'} />
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  footer: { paddingHorizontal: 16, paddingBottom: 16 },
});
