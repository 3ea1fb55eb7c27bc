/*
 * Closes a registration with a message and one button. On mount it clears the registration info,
 * and for a person without a session it also forgets what was kept about the new person. The
 * session decides in the same way where the button leads and what it says, so its text and its
 * target have to change together.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Button } from '../../components/buttons/Button';
import { useScreenInsets } from '../../components/screen/useWindowInsets';
import { Colors } from '../../components/styles/Colors';
import { Padding } from '../../components/styles/sizes';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { isSignedIn } from '../../core/session/sessionReducer';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { goHome } from '../shared/goHome';
import { clearRegistrationInfo } from '../state/ardenixReducer';
import { forgetNewPerson, openSignIn } from './leaveRegistration';

/**
 * The end of a registration. The new person signs in on the portal's page next. Whom that page has sent here to complete
 * the profile is signed in already.
 */
export const ArdenixRegisterSuccessScreen = () => {
  const dispatch = useAppDispatch();
  const hasSession = useAppSelector(isSignedIn);
  const { bottom } = useScreenInsets();
  // Runs again when `hasSession` changes. Clearing a second time does no harm to this screen, as
  // it shows nothing from the registration info.
  useEffect(() => {
    dispatch(clearRegistrationInfo());
    // Not awaited: the message and the button don't depend on it.
    if (!hasSession) void forgetNewPerson();
  }, [dispatch, hasSession]);
  // With a session the person goes home, without one to the sign-in; the button's text below
  // follows the same condition.
  const goOn = () => dispatch(hasSession ? goHome() : openSignIn());
  return (
    <ScrollView
      style={styles.page}
      contentContainerStyle={[styles.content, { paddingBottom: bottom + Padding.Medium }]}
    >
      <View style={styles.message}>
        <Text kind="display" id="txtRegisterSuccess" style={styles.centred}>
          {localeStrings.userRegisterSuccess}
        </Text>
        <SVGImageAssets.UserSuccessImage {...testProperties('imgRegisterSuccess')} />
        <Text id="txtRegistered" style={styles.centred}>
          {localeStrings.userRegisteredTxt}
        </Text>
      </View>
      <Button
        automationId="GoToDashboard"
        text={hasSession ? localeStrings.goToDashboard : localeStrings.inCapitals(localeStrings.signInText)}
        handlePress={goOn}
      />
    </ScrollView>
  );
};

/**
 * Both `flexGrow` values work together: on a tall screen the message takes the free height and
 * pushes the button to the bottom, on a short one the content scrolls.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.dashboardBackground },
  content: { flexGrow: 1, paddingHorizontal: Padding.Medium },
  message: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 32,
    paddingVertical: Padding.XLarge,
  },
  centred: { textAlign: 'center' },
});
