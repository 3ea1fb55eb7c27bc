import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { goHome } from '../../auth/shared/goHome';
import { logout } from '../../auth/shared/logout';
import { SignOutDialog } from '../../auth/shared/SignOutDialog';
import { Button } from '../../components/buttons/Button';
import { useSingleRun } from '../../components/buttons/DisableDoubleTap';
import { Margin } from '../../components/styles/sizes';
import type { ScreenNavigation } from '../../core/navigation/ScreenEntry';
import { screenNames } from '../../core/navigation/screenNames';
import { isSignedIn } from '../../core/session/sessionReducer';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';

/**
 * The ways out of a registration that the portal holds up. Nobody is kept from the SOS by a profile: the next start, or
 * the next sign-in, offers it again.
 */
export const RegistrationExits = ({ navigation }: { navigation: ScreenNavigation }) => {
  const dispatch = useAppDispatch();
  const hasSession = useAppSelector(isSignedIn);
  const [isAsked, setIsAsked] = useState(false);
  const [signOut, isBusy] = useSingleRun(async () => {
    setIsAsked(false);
    await dispatch(logout());
    navigation.resetRootToLogin();
  });
  // A person who has just registered has an account, and signs in with it.
  const goOn = () =>
    hasSession ? dispatch(goHome()) : navigation.navigate(screenNames.ArdenixRegisterSuccess);
  return (
    <View style={styles.row}>
      {hasSession && (
        <Button
          automationId="SignOut"
          look="quiet"
          text={localeStrings.signOutText}
          isBusy={isBusy}
          buttonStyle={styles.button}
          handlePress={() => setIsAsked(true)}
        />
      )}
      <Button
        automationId="GoToDashboard"
        look="quiet"
        text={hasSession ? localeStrings.goToDashboard : localeStrings.signInText}
        buttonStyle={styles.button}
        handlePress={goOn}
      />
      {isAsked && <SignOutDialog onConfirm={() => void signOut()} onCancel={() => setIsAsked(false)} />}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: Margin.Regular },
  button: { flex: 1, marginTop: 0 },
});
