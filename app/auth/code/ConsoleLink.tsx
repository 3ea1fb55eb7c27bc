import { StyleSheet, Text } from 'react-native';

import { Colors } from '../../components/styles/Colors';
import { FontSize } from '../../components/styles/FontSize';
import { RTLFontFamily } from '../../components/styles/RTLFontFamily';
import { testProperties } from '../../components/styles/testProperties';
import { Constants } from '../../core/config/Constants';
import { globalBaseUrls } from '../../core/config/globalBaseUrls';
import { WebViewConstants } from '../../core/config/WebViewConstants';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { screenRegistry } from '../../core/navigation/screenRegistry';
import { useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { fillWorkspace } from '../session/fillWorkspace';
import type { ScreenToNavigate } from '../types';

/** Senders sign in on the page of their workspace's console. */
export const ConsoleLink = ({ screenToNavigate }: { screenToNavigate?: ScreenToNavigate }) => {
  const workspace = useAppSelector((state) => state.loginReducer.workSpaceName);
  const address = fillWorkspace(globalBaseUrls.currentWorkspaceLoginEnvironment, workspace);
  if (!address || !screenRegistry.find(screenNames.SenderDashboardWeb)) return null;
  const open = () =>
    navigation.resetRootToTabBar(screenNames.SenderDashboardWeb, {
      [Constants.WEBVIEW_NAVIGATION]: localeStrings.exitText,
      [Constants.URL_KEY]: address,
      [WebViewConstants.WV_LOGIN]: true,
      [WebViewConstants.WV_SIGNIN]: true,
      screenToNavigate,
    });
  return (
    <Text {...testProperties('lnkUserName')} role="link" style={styles.link} onPress={open}>
      {localeStrings.haveCredentials}
    </Text>
  );
};

const styles = StyleSheet.create({
  link: {
    alignSelf: 'center',
    padding: 12,
    textAlign: 'center',
    textTransform: 'uppercase',
    color: Colors.primary,
    fontFamily: RTLFontFamily.Bold,
    fontSize: FontSize.Small,
  },
});
