import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../components/buttons/Button';
import { Loading } from '../../components/screen/Loading';
import { Spinner } from '../../components/screen/Spinner';
import { Colors } from '../../components/styles/Colors';
import { Padding } from '../../components/styles/sizes';
import { Text } from '../../components/text/Text';
import { authorizationManager } from '../../core/network/authorizationManager';
import { useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { type KnownAlert, sourceOf } from '../types';
import type { ShownAlert } from './readShownAlert';

/** People who signed in with a code have no identity for the community's service: no other try could bring more. */
const needsIdentity = (opened: KnownAlert): boolean =>
  sourceOf(opened) === 'community' && !authorizationManager.jwtToken;

const describeFailure = ({ opened, shown: { record, load } }: Props): string => {
  if (load === 'gone') return localeStrings.alertGoneText;
  if (needsIdentity(opened)) return localeStrings.sosProtectPopupDescription;
  return record ? localeStrings.alertRestMissingText : localeStrings.emptyAlert;
};

interface Props {
  opened: KnownAlert;
  shown: ShownAlert;
  onRetry: () => void;
}

/** The rest comes by itself with the network. */
const useNetwork = ({ shown, onRetry }: Props): void => {
  const isConnected = useAppSelector((state) => state.networkReducer.isConnected === true);
  const onNetwork = useEffectEvent(() => {
    if (shown.load === 'failed') onRetry();
  });
  const wasConnected = useRef(isConnected);
  useEffect(() => {
    if (isConnected && !wasConnected.current) onNetwork();
    wasConnected.current = isConnected;
  }, [isConnected]);
};

/** What is still to come of an alert, below the text that is there already. */
export const AlertRest = (props: Props) => {
  const { opened, shown, onRetry } = props;
  useNetwork(props);
  if (shown.load === 'done') return null;
  if (shown.load === 'running')
    return shown.record ? <Spinner color={Colors.indicatorColor} style={styles.wait} /> : <Loading />;
  return (
    <View role="alert" aria-live="polite" style={[styles.failure, !shown.record && styles.alone]}>
      <Text kind={shown.record ? 'detail' : 'heading'} id="errorMessage" style={styles.text}>
        {describeFailure(props)}
      </Text>
      {shown.load === 'failed' && !needsIdentity(opened) && (
        <Button
          automationId="LoadAgain"
          look="plain"
          text={localeStrings.offlineRetryButtonText}
          handlePress={onRetry}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  wait: { margin: Padding.Medium },
  failure: { paddingVertical: Padding.Small, paddingHorizontal: Padding.Medium },
  /** In the place of the alert. */
  alone: { paddingTop: 50 },
  text: { textAlign: 'center' },
});
