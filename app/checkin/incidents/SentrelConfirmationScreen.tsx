import { StyleSheet, View } from 'react-native';

import { Button } from '../../components/buttons/Button';
import { Loader } from '../../components/screen/Loading';
import { useIsOffline } from '../../components/screen/OfflineBanner';
import { PageHeader } from '../../components/screen/PageHeader';
import { Colors } from '../../components/styles/Colors';
import { showToast } from '../../components/toast/toasts';
import { navigation as controller } from '../../core/navigation/navigation';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { mapManager } from '../../map/shared/mapManager';
import { pinZoom } from '../place/usePlacePicking';
import { sendNewSentrelReset } from '../state/newSentrelReducer';
import { IncidentView } from './IncidentView';
import { sendSentrel } from './sendSentrel';
import { SentrelSuccessMessage } from './SentrelSuccessMessage';

type Props = ScreenProps<'SentrelConfirmation'>;

/** The person may be elsewhere by the end. Then this screen tells when they come back to it, and a toast at once. */
const useSend = ({ detail, photos, navigation }: Props) => {
  const dispatch = useAppDispatch();
  const send = async (): Promise<void> => {
    const sentOn = await dispatch(sendSentrel({ detail, photos, retry: () => void send() }));
    if (!sentOn) return;
    mapManager.reset();
    navigation.setParams({ sentOn });
    dispatch(sendNewSentrelReset());
    if (controller.currentScreen !== 'SentrelConfirmation')
      showToast('success', localeStrings.sentrelSuccessMessage);
  };
  return send;
};

/** The report once more, before it goes out. */
export const SentrelConfirmationScreen = (props: Props) => {
  const { detail, photos, sentOn, navigation } = props;
  const isLoading = useAppSelector((state) => state.newSentrelReducer.isLoading);
  const isOffline = useIsOffline();
  const send = useSend(props);
  if (sentOn) return <SentrelSuccessMessage sentrelTitle={detail.title} sentrelDate={sentOn} />;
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
          handlePress={() => void send()}
        />
      </View>
      <Loader visible={isLoading} />
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  footer: { paddingHorizontal: 16, paddingBottom: 16 },
});
