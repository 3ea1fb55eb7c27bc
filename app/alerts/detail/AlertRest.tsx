import { StyleSheet, View } from 'react-native';

import { signInAgain } from '../../auth/shared/signInAgain';
import { Button } from '../../components/buttons/Button';
import { Loading } from '../../components/screen/Loading';
import { useIsOffline } from '../../components/screen/OfflineBanner';
import { Spinner } from '../../components/screen/Spinner';
import { Colors } from '../../components/styles/Colors';
import { Padding } from '../../components/styles/sizes';
import { Text } from '../../components/text/Text';
import { useRenewal } from '../../core/known/useLoaded';
import { screenNames } from '../../core/navigation/screenNames';
import { authorizationManager } from '../../core/network/authorizationManager';
import { ownerOf } from '../../core/session/sessionReducer';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { type KnownAlert, sourceOf } from '../types';
import type { ShownAlert } from './readShownAlert';
import { reloadAlert } from './showAlert';

/** People who signed in with a code have no identity for the community's service: no other try could bring more. */
const needsIdentity = (opened: KnownAlert): boolean =>
  sourceOf(opened) === 'community' && !authorizationManager.jwtToken;

const describeFailure = ({ opened, shown: { record, load } }: Props): string => {
  if (load === 'gone') return localeStrings.alertGoneText;
  if (needsIdentity(opened)) return `${localeStrings.sosProtectPopupTitle}\n${localeStrings.timeoutMessage}`;
  return record ? localeStrings.alertRestMissingText : localeStrings.emptyAlert;
};

interface Props {
  opened: KnownAlert;
  shown: ShownAlert;
  onRetry: () => void;
}

/** The way to the sign-in that the community's service knows, and back to the alert. */
const SignInButton = ({ opened }: Pick<Props, 'opened'>) => {
  const dispatch = useAppDispatch();
  const isOffline = useIsOffline();
  const id = useAppSelector((state) => ownerOf(state.sessionReducer)) ?? '';
  const way = { screenName: screenNames.AlertDetail, id, props: { alertId: opened.id, alert: opened } };
  return (
    <Button
      automationId="SignIn"
      look="plain"
      text={localeStrings.signInText}
      isDisabled={isOffline}
      handlePress={() => dispatch(signInAgain(way))}
    />
  );
};

/** What is still to come of an alert, below the text that is there already. */
export const AlertRest = (props: Props) => {
  const { opened, shown, onRetry } = props;
  const dispatch = useAppDispatch();
  // Who returns to an alert may find it closed, or with another text. It can be read meanwhile.
  useRenewal(shown.load === 'failed', () =>
    shown.load === 'done' ? dispatch(reloadAlert(opened)) : onRetry(),
  );
  if (shown.load === 'done') return null;
  if (shown.load === 'running')
    return shown.record ? <Spinner color={Colors.indicatorColor} style={styles.wait} /> : <Loading />;
  return (
    <View role="alert" aria-live="polite" style={[styles.failure, !shown.record && styles.alone]}>
      <Text kind={shown.record ? 'detail' : 'heading'} id="errorMessage" style={styles.text}>
        {describeFailure(props)}
      </Text>
      {shown.load === 'failed' &&
        (needsIdentity(opened) ? (
          <SignInButton opened={opened} />
        ) : (
          <Button
            automationId="LoadAgain"
            look="plain"
            text={localeStrings.offlineRetryButtonText}
            handlePress={onRetry}
          />
        ))}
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
