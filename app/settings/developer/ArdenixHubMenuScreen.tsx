/*
 * Gives developers three buttons: to the development menu, to the sign-in on a web page and to the
 * native sign-in screen. The component keeps no state, and each button calls a small function that
 * navigates. What depends on the build or on the environment is read when a button is pressed, not
 * when the screen is drawn.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { Button } from '../../components/buttons/Button';
import { PageHeader } from '../../components/screen/PageHeader';
import { Colors } from '../../components/styles/Colors';
import { Padding } from '../../components/styles/sizes';
import { Text } from '../../components/text/Text';
import { AppConfig } from '../../core/config/AppConfig';
import { globalBaseUrls } from '../../core/config/HostUrl';
import { navigateTo } from '../../core/navigation/dispatchNavigation';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { screenNames } from '../../core/navigation/screenNames';
import { localeStrings } from '../../localization/localeStrings';

/** For developers of the community's application: both ways to sign in, and the menu. */
export const ArdenixHubMenuScreen = ({ navigation }: ScreenProps<'ArdenixHubMenu'>) => {
  const openMenu = () => {
    // In a release the button is still drawn, but a press does nothing.
    if (AppConfig.DevBuild) navigation.navigate(screenNames.DevelopmentMenu);
  };
  // The address is taken from globalBaseUrls at the press, so an environment chosen earlier in the
  // menu already counts. The header follows the build: with DevBuild true hideHeader is false and
  // the header stays, in a release it is hidden.
  const openWebSignIn = () =>
    navigation.resetRootToTabBar(screenNames.ArdenixWebChannel, {
      URL: globalBaseUrls.currentArdenixLoginEnvironment,
      hideHeader: !AppConfig.DevBuild,
      webview_login: true,
      webview_first_load: true,
    });
  // Takes no parameters, whereas the web sign-in has to be told its address and how to show
  // itself.
  const openNativeSignIn = () => navigation.dispatch(navigateTo(screenNames.ArdenixSignin));
  return (
    <View style={styles.page}>
      <PageHeader
        automationId="DevHubMenu"
        titleId="txtDevHubMenuTitle"
        title={localeStrings.developerHubMenuTitle}
        onBack={navigation.goBack}
      />
      <ScrollView contentContainerStyle={styles.content}>
        <Text id="txtDevHubMenuText" style={styles.centred}>
          {localeStrings.developerHubMenuText}
        </Text>
        <Button automationId="DevMenu" text={localeStrings.toDevMenuText} handlePress={openMenu} />
        <Button
          automationId="ArdenixWebLogin"
          text={localeStrings.toFrontChannelText}
          handlePress={openWebSignIn}
        />
        <Button
          automationId="ArdenixNativeSignIn"
          text={localeStrings.toNativeSignInText}
          handlePress={openNativeSignIn}
        />
      </ScrollView>
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  content: { padding: Padding.Medium },
  centred: { textAlign: 'center' },
});
