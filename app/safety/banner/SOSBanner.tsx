import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { isValidToken } from '../../auth/shared/sessionExpiration';
import { signInAgain } from '../../auth/shared/signInAgain';
import { useSingleRun } from '../../components/buttons/DisableDoubleTap';
import { Touchable } from '../../components/buttons/Touchable';
import { DismissibleAlertDialog } from '../../components/dialogs/AlertDialog';
import { Spinner } from '../../components/screen/Spinner';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { useAppDispatch } from '../../core/store/useAppSelector';
import { withTimeout } from '../../core/utils/withTimeout';
import { localeStrings } from '../../localization/localeStrings';
import { sosBannerStyle } from './sosBannerStyle';

interface ProtectionProps {
  onClose: () => void;
}

/** The way to the timer is open only to whom the console still knows. */
const ProtectionDialog = ({ onClose }: ProtectionProps) => {
  const dispatch = useAppDispatch();
  const signIn = () => {
    onClose();
    void dispatch(signInAgain());
  };
  const { listButtonsConfirm, cancelText } = localeStrings;
  return (
    <DismissibleAlertDialog
      weight="sos"
      title={localeStrings.sosProtectPopupTitle}
      description={localeStrings.sosProtectPopupDescription}
      listButtons={[
        { text: listButtonsConfirm, autoText: 'ConfirmSignOut', isDefault: true, onPressButton: signIn },
        { text: cancelText, autoText: 'Cancel', onPressButton: onClose },
      ]}
      onClose={onClose}
    />
  );
};

const patienceMs = 5000;

interface Props {
  id: string;
  /** What a screen reader calls the button. */
  editLabel: string;
  onEditButtonPress: () => void;
  /** Whether the service behind the button knows the person without the identity of the console. */
  isKnownThere?: () => boolean;
  /** What the person has asked for is on its way. */
  isUnderWay?: boolean;
  children: ReactNode;
}

/** The red bar of a running emergency. */
export const SOSBanner = (props: Props) => {
  const { id, editLabel, onEditButtonPress, isKnownThere, isUnderWay = false, children } = props;
  const [isProtected, setIsProtected] = useState(false);
  const [edit, isBusy] = useSingleRun(async () => {
    // A service that says nothing keeps nobody from stopping a timer.
    const isKnown = isKnownThere?.() || (await withTimeout(isValidToken(), patienceMs).catch(() => true));
    if (isKnown) onEditButtonPress();
    else setIsProtected(true);
  });
  return (
    <View style={sosBannerStyle.offlineContainer}>
      {isUnderWay ? <Spinner color="white" /> : <SVGImageAssets.BottomDrawer.SOSTimer style={styles.icon} />}
      <Text kind="body" id={id} color="white" numberOfLines={2} style={styles.text}>
        {children}
      </Text>
      <Touchable
        {...testProperties('btnEditSOSBanner', { label: editLabel })}
        role="button"
        hitSlop={10}
        disabled={isBusy}
        aria-busy={isBusy}
        style={styles.edit}
        onPress={edit}
      >
        {isBusy ? <Spinner aria-hidden color="white" /> : <SVGImageAssets.SOSTimerEdit />}
      </Touchable>
      {isProtected && <ProtectionDialog onClose={() => setIsProtected(false)} />}
    </View>
  );
};

const styles = StyleSheet.create({
  icon: { width: 20, height: 20 },
  text: { flex: 1, marginHorizontal: 12, fontSize: 17 },
  edit: { minWidth: 32, minHeight: 40, alignItems: 'center', justifyContent: 'center' },
});
