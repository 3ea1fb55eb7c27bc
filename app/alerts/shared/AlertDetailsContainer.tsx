import { type ReactNode, useCallback, useEffect, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { shallowEqual } from 'react-redux';

import { PanelCard, type PanelCardProps } from '../../components/cards/PanelCard';
import { Text } from '../../components/text/Text';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { formatTimestamp } from '../../core/utils/dateTimeUtils';
import { logFault } from '../../core/utils/log';
import { Title } from '../../map/shared/Title';
import { AlertAttachmentList } from '../attachments/AlertAttachmentList';
import { AlertRest } from '../detail/AlertRest';
import { MessageAndResponseCard } from '../detail/MessageAndResponseCard';
import { readShownAlert } from '../detail/readShownAlert';
import { SenderCard } from '../detail/SenderCard';
import { showAlert } from '../detail/showAlert';
import type { AlertDetailRecord, AlertId, KnownAlert } from '../types';

/** Loads the alert; another one that is opened on the same map takes its place. Returns how to try again. */
const useAlert = (alert: KnownAlert): (() => Promise<void>) => {
  const dispatch = useAppDispatch();
  const load = useCallback(
    (isStillOpen = (): boolean => true) =>
      dispatch(showAlert(alert, isStillOpen)).catch((error: unknown) => logFault('ALERT not shown', error)),
    [dispatch, alert],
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

interface AlertDetailBodyProps {
  alert: AlertDetailRecord;
  opened: KnownAlert;
  /** Stands below the text while something is missing. */
  rest: ReactNode;
  isWhole: boolean;
}

const AlertDetailBody = ({ alert, opened, rest, isWhole }: AlertDetailBodyProps) => {
  const files = alert.vaultelAttachments ?? [];
  return (
    <View style={styles.body}>
      <View>
        <Title title={alert.title} automationId="MapAlertsModal" />
        <Text kind="detail" id="txtMapAlertsModalSubtitle">
          {alert.subtitle || (alert.sentOn && formatTimestamp(alert.sentOn))}
        </Text>
      </View>
      <MessageAndResponseCard
        isPlain
        known={isWhole ? undefined : alert}
        responses={alert.responses?.length ? alert.responses : opened.responses}
      />
      {rest}
      {files.length > 0 && (
        <AlertAttachmentList
          isPlain
          alert={{ alertId: alert.id, alert: opened }}
          vaultelAttachments={files}
        />
      )}
      {!!alert.initiator && <SenderCard isPlain alert={alert} />}
    </View>
  );
};

interface Props extends PanelCardProps {
  alertId: AlertId;
  alert?: KnownAlert;
}

/** An alert that was opened on the map, with everything that its own screen has. */
export const AlertDetailsContainer = ({ alertId, alert: known, ...card }: Props) => {
  const opened = useMemo(() => known ?? { id: alertId }, [known, alertId]);
  const load = useAlert(opened);
  const shown = useAppSelector((state) => readShownAlert(state, opened), shallowEqual);
  const { record: alert, load: loadState } = shown;
  const rest = <AlertRest opened={opened} shown={shown} onRetry={() => void load()} />;
  return (
    <PanelCard name="AlertDetails" {...card}>
      {alert ? (
        <AlertDetailBody alert={alert} opened={opened} rest={rest} isWhole={loadState === 'done'} />
      ) : (
        rest
      )}
    </PanelCard>
  );
};

const styles = StyleSheet.create({ body: { gap: 16 } });
