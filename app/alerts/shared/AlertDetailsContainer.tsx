import { useCallback, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { PanelCard, type PanelCardProps } from '../../components/cards/PanelCard';
import { LoadFailed } from '../../components/screen/LoadFailed';
import { Loading } from '../../components/screen/Loading';
import { Text } from '../../components/text/Text';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { log } from '../../core/utils/log';
import { formatTimestamp } from '../../core/utils/shownTimes';
import { localeStrings } from '../../localization/localeStrings';
import { Title } from '../../map/shared/Title';
import { AlertAttachmentList } from '../attachments/AlertAttachmentList';
import { MessageAndResponseCard } from '../detail/MessageAndResponseCard';
import { SenderCard } from '../detail/SenderCard';
import { showAlert } from '../detail/showAlert';
import type { AlertDetailRecord, AlertId } from '../types';

interface Opened {
  alertId: AlertId;
  isPushService?: boolean;
}

/** Loads the alert; another one that is opened on the same map takes its place. Answers how to try again. */
const useAlert = ({ alertId, isPushService }: Opened): (() => Promise<void>) => {
  const dispatch = useAppDispatch();
  const load = useCallback(
    (isStillOpen = (): boolean => true) =>
      dispatch(showAlert({ alertId, isPushService }, isStillOpen)).catch((error: unknown) =>
        log('ALERT', 'not shown', String(error)),
      ),
    [dispatch, alertId, isPushService],
  );
  useEffect(() => {
    let isOpen = true;
    void load(() => isOpen);
    return () => {
      isOpen = false;
    };
  }, [load]);
  return load;
};

const AlertDetailBody = ({ alert, opened }: { alert: AlertDetailRecord; opened: Opened }) => {
  const files = alert.vaultelAttachments ?? [];
  return (
    <View style={styles.body}>
      <View>
        <Title title={alert.title} automationId="MapAlertsModal" />
        <Text kind="detail" id="txtMapAlertsModalSubtitle">
          {alert.subtitle || (alert.sentOn && formatTimestamp(alert.sentOn))}
        </Text>
      </View>
      <MessageAndResponseCard isPlain responses={alert.responses} />
      {files.length > 0 && <AlertAttachmentList isPlain alert={opened} vaultelAttachments={files} />}
      <SenderCard isPlain alert={alert} />
    </View>
  );
};

interface Props extends PanelCardProps, Opened {}

/** An alert that was opened on the map, with everything that its own screen has. */
export const AlertDetailsContainer = ({ alertId, isPushService, ...card }: Props) => {
  const load = useAlert({ alertId, isPushService });
  const { alertDetail, isError } = useAppSelector((state) => state.alertDetailReducer);
  const alert = alertDetail?.data;
  const draw = () => {
    if (alert && String(alert.id) === String(alertId))
      return <AlertDetailBody alert={alert} opened={{ alertId, isPushService }} />;
    return isError ? (
      <LoadFailed isInCard text={localeStrings.emptyAlert} onRetry={() => load()} />
    ) : (
      <Loading />
    );
  };
  return (
    <PanelCard name="AlertDetails" {...card}>
      {draw()}
    </PanelCard>
  );
};

const styles = StyleSheet.create({ body: { gap: 16 } });
