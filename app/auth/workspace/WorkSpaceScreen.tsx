import { Text, View } from 'react-native';

import { renderAlertPopup } from '../../components/dialogs/renderAlertPopup';
import { renderOfflinePopup } from '../../components/dialogs/renderOfflinePopup';
import { testProperties } from '../../components/styles/testProperties';
import { AppConfig } from '../../core/config/AppConfig';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { screenNames } from '../../core/navigation/screenNames';
import { screenRegistry } from '../../core/navigation/screenRegistry';
import { localeStrings } from '../../localization/localeStrings';
import { Entry } from '../kit/Entry';
import { FooterPrivacyView } from '../kit/FooterPrivacyView';
import { SignInButton } from '../kit/SignInButton';
import { SignInPage } from '../kit/SignInPage';
import { signInStyles } from '../kit/signInStyles';
import { VersionView } from '../kit/VersionView';
import type { ScreenToNavigate } from '../types';
import { useWorkspaceForm } from './useWorkspaceForm';

type Props = ScreenProps<{
  /** The person comes from a session that has ended. */
  sessionExpired?: boolean;
  isShowSessionExpiredPopup?: boolean;
  screenToNavigate?: ScreenToNavigate;
}>;

/** The entry of organisations: the name of the workspace leads to its region and its brand. */
export const WorkSpaceScreen = (props: Props) => {
  const { navigation, screenToNavigate, sessionExpired, isShowSessionExpiredPopup } = props;
  const form = useWorkspaceForm({ navigation, screenToNavigate });
  const closeNotice = () => navigation.setParams({ sessionExpired: false, isShowSessionExpiredPopup: false });
  const openDeveloperMenu = () => {
    if (AppConfig.DevBuild && screenRegistry.find(screenNames.DevelopmentMenu))
      navigation.navigate(screenNames.DevelopmentMenu, { screenToNavigate });
  };
  return (
    <SignInPage
      onTapLogo={openDeveloperMenu}
      footer={
        <>
          <VersionView />
          <FooterPrivacyView navigation={navigation} automationId="Workspace" />
        </>
      }
    >
      <Text {...testProperties('txtWorkspaceInstructions')} style={signInStyles.instruction}>
        {localeStrings.workSpaceText}
      </Text>
      <View style={signInStyles.card}>
        <Text {...testProperties('txtWorkspaceHeader')} style={signInStyles.label}>
          {localeStrings.workSpaceNameText}*
        </Text>
        <Entry
          automationId="Workspace"
          value={form.text}
          placeholder={localeStrings.workSpacePlaceholderText}
          maxLength={30}
          autoCorrect={false}
          returnKeyLabel={localeStrings.nextText}
          error={localeStrings.invalidWorkSpaceError}
          isError={form.isUnknown}
          useIcon
          onChangeText={form.onChangeText}
          onSubmitEditing={form.submit}
        />
      </View>
      <SignInButton
        automationId="WorkspaceNext"
        text={localeStrings.nextCapsText}
        isDisabled={form.isDisabled}
        handlePress={form.submit}
      />
      {renderOfflinePopup(form.hasNoReply, form.closeOfflineDialog)}
      {renderAlertPopup(
        sessionExpired === true || isShowSessionExpiredPopup === true,
        localeStrings.timeoutTitle,
        localeStrings.timeoutMessage,
        closeNotice,
      )}
    </SignInPage>
  );
};
