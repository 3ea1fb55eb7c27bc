import { StyleSheet } from 'react-native';

import { BottomModal } from '../../components/sheets/BottomModal';
import { Text } from '../../components/text/Text';
import { showToast } from '../../components/toast/toasts';
import { connectionManager } from '../../core/network/connectionManager';
import type { AppThunk } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { formatString } from '../../core/utils/formatString';
import { localeStrings } from '../../localization/localeStrings';
import { deviceLocale } from '../../platform/device/deviceLocale';
import { alertSources, canDelete } from '../api/alertSources';
import { clearNotification } from '../push/clearNotification';
import { refreshAlerts } from '../shared/loadNewAlerts';
import { removeAlerts } from '../state/alertListReducer';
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

/** Deletes alerts. The rows, and what the tray has of them, go when the service says that it has taken them out. */
export const deleteAlerts =
  (ids: AlertId[]): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const reply = await alertSources.organisation.remove?.(ids);
    if (reply?.fate !== 'taken') return;
    dispatch(removeAlerts(ids));
    await attempt('INBOX: tray', () => Promise.all(ids.map((id) => clearNotification({ id }))));
  };

/** Deletes what a person has chosen. They read of it when some are still there, wherever they have gone meanwhile. */
export const deleteChosen =
  (ids: AlertId[]): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await dispatch(deleteAlerts(ids));
    // Where the reply was lost, the inbox alone tells whether they are gone.
    await attempt('INBOX', () => dispatch(refreshAlerts()));
    const { alerts } = getState().alertListReducer;
    const { genericErrorMessage, offlineText } = localeStrings;
    if (alerts.some((alert) => canDelete(alert) && ids.includes(alert.id)))
      showToast('error', connectionManager.isNetworkConnected ? genericErrorMessage : offlineText);
  };

const styles = StyleSheet.create({ confirmation: { lineHeight: 30, textAlign: 'center' } });
