import { StyleSheet } from 'react-native';

import { BottomModal } from '../../components/sheets/BottomModal';
import { Text } from '../../components/text/Text';
import { showToast } from '../../components/toast/toasts';
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { authorizationManager } from '../../core/network/authorizationManager';
import type { AppThunk } from '../../core/store/types';
import { formatString } from '../../core/utils/formatString';
import { localeStrings } from '../../localization/localeStrings';
import { deviceLocale } from '../../platform/device/deviceLocale';
import { NotificationApiService } from '../api/NotificationApiService';
import { removeAlerts } from '../shared/alertListReducer';
import type { AlertId } from '../types';

interface Props {
  isVisible: boolean;
  count: number;
  onConfirm: () => void;
  onClose: () => void;
}

/** Asks before alerts are deleted. */
export const DeleteAlertsSheet = ({ isVisible, count, onConfirm, onClose }: Props) => (
  <BottomModal
    isVisible={isVisible}
    automationId="deleteAlert"
    title={`${localeStrings.inCapitals(localeStrings.deleteAlertButtonText)} ${deviceLocale.isRTL ? '؟' : '?'}`}
    body={
      <Text style={styles.confirmation}>{formatString(localeStrings.confirmDeleteAlertMessage, count)}</Text>
    }
    buttons={[
      { label: localeStrings.confirm, look: 'destructive', automationId: 'Submit', onPress: onConfirm },
      { label: localeStrings.cancel, automationId: 'Cancel', onPress: onClose },
    ]}
    backgroundPress={onClose}
  />
);

/** People who signed in with a code have no token for the clearing: their alerts are hidden. */
const askService = async (notificationIds: AlertId[]): Promise<number | undefined> => {
  const reply = authorizationManager.jwtToken
    ? await NotificationApiService.removeAlerts({ notificationIds })
    : await NotificationApiService.hideNotification(notificationIds);
  return reply?.status;
};

/**
 * Deletes alerts. The rows go when the service has taken them out; otherwise the person hears that they stay. Returns
 * whether they are gone.
 */
export const deleteAlerts =
  (ids: AlertId[]): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const status = await askService(ids);
    const isDone = status === HttpStatusCode.SUCCESS;
    if (isDone) dispatch(removeAlerts(ids));
    else showToast('error', localeStrings.genericErrorMessage);
    return isDone;
  };

const styles = StyleSheet.create({ confirmation: { lineHeight: 30, textAlign: 'center' } });
