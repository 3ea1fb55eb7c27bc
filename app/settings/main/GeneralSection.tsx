import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { getVynTrainingLink } from '../../auth/shared/supportService';
import { Button } from '../../components/buttons/Button';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { automationText } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { openLink } from '../../components/toast/openLink';
import { Constants } from '../../core/config/Constants';
import { useLoaded } from '../../core/known/useLoaded';
import { screenNames } from '../../core/navigation/screenNames';
import { screenRegistry } from '../../core/navigation/screenRegistry';
import { authorizationManager } from '../../core/network/authorizationManager';
import { isSender } from '../../core/session/sessionReducer';
import { featureManager } from '../../core/store/featureManager';
import { useAppSelector } from '../../core/store/useAppSelector';
import { log } from '../../core/utils/log';
import { localeStrings } from '../../localization/localeStrings';
import { applicationInfo } from '../../platform/device/applicationInfo';
import { clipboard } from '../../platform/device/clipboard';
import { CardContainer, Header } from '../kit/CardContainer';
import { SectionItem, sectionItemStyle } from '../kit/SectionItem';
import { openSetting, SettingType } from './openSetting';

const ids = automationText.appSettings;

/** The organisation whose alerts come. People who receive alerts of several ones can change it. */
const AccountItem = ({ organization }: { organization?: string }) => {
  const isFixed = useAppSelector(isSender);
  const count = useAppSelector((state) => state.selectAccountReducer.count ?? 0);
  return (
    <SectionItem
      automationId={ids.account}
      title={localeStrings.accountText}
      description={organization}
      disabled={isFixed || count <= 1}
      onPress={() => openSetting(SettingType.Account)}
    />
  );
};

interface Props {
  organization?: string;
  openUnits: () => void;
}

export const GeneralSection = ({ organization, openUnits }: Props) => {
  const language = useAppSelector((state) => state.languageCodeReducer.selectedLanguage.name);
  const isMetric = useAppSelector((state) => state.settingsReducer.measurement === Constants.KM);
  const hasAccount = featureManager.IsHVApp && !authorizationManager.jwtToken;
  const header = <Header automationId={ids.general} title={localeStrings.generalText} />;
  return (
    <CardContainer header={header}>
      {[
        hasAccount && <AccountItem key="account" organization={organization} />,
        <SectionItem
          key="language"
          automationId={ids.language}
          title={localeStrings.languageText}
          description={language}
          onPress={() => openSetting(SettingType.Language)}
        />,
        <SectionItem
          key="measurement"
          automationId={ids.measurement}
          title={localeStrings.measurement}
          description={isMetric ? localeStrings.measurement_km : localeStrings.measurement_miles}
          onPress={openUnits}
        />,
        <SectionItem
          key="notifications"
          automationId={ids.notifications}
          title={localeStrings.notificationText}
          description={localeStrings.viewInSettingsText}
          onPress={() => openSetting(SettingType.Notification)}
        />,
        <SectionItem
          key="location"
          automationId={ids.location}
          title={localeStrings.locationServiceText}
          description={localeStrings.viewInSettingsText}
          onPress={() => openSetting(SettingType.Location)}
        />,
      ]}
    </CardContainer>
  );
};

/** The division's course for its travellers. */
const useTrainingLink = (): string | undefined => {
  const { division = '' } = useAppSelector((state) => state.vynReducer.info);
  const isAsked = featureManager.IsVynApp && division !== '';
  return useLoaded(async () => (isAsked ? getVynTrainingLink(division) : ''), division).value;
};

export const SupportSection = () => {
  const trainingLink = useTrainingLink();
  return (
    <CardContainer header={<Header automationId={ids.support} title={localeStrings.supportText} />}>
      {[
        trainingLink && (
          <SectionItem
            key="training"
            automationId="Training"
            title={localeStrings.travelAwarenessTraining}
            icon={<SVGImageAssets.ExternalLink />}
            onPress={() => openLink(trainingLink)}
          />
        ),
        screenRegistry.find(screenNames.ReportProblem) && (
          <SectionItem
            key="report"
            automationId={ids.reportProblem}
            title={localeStrings.reportAProblemText}
            onPress={() => openSetting(SettingType.Report)}
          />
        ),
        <SectionItem
          key="version"
          automationId={ids.appVersion}
          title={localeStrings.appVersionText}
          description={applicationInfo.version}
        />,
      ]}
    </CardContainer>
  );
};

/** For developers, who send test messages to this phone. */
const ShowDeviceToken = () => {
  const [deviceToken] = useState(() => authorizationManager.deviceToken ?? '');
  const copy = () => void clipboard.setText(deviceToken).catch(() => log('SETTINGS', 'nothing copied'));
  return (
    <View style={sectionItemStyle.row}>
      <View style={sectionItemStyle.texts}>
        <Text kind="label">Device Token</Text>
        <Text kind="caption">{deviceToken}</Text>
      </View>
      <Button automationId="CopyDeviceToken" text="COPY" buttonStyle={styles.copy} handlePress={copy} />
    </View>
  );
};

export const AboutSection = () => {
  const isDeviceTokenShown = useAppSelector((state) => state.featuresReducer.isShowDeviceID);
  const { termsAndConditionsText, copyrightNoticeText, privacyPolicyText, privacyTermsText } = localeStrings;
  const isVyn = featureManager.IsVynApp;
  return (
    <CardContainer header={<Header automationId={ids.about} title={localeStrings.aboutText} />}>
      {[
        <SectionItem
          key="copyright"
          automationId={ids.copyright}
          title={isVyn ? termsAndConditionsText : copyrightNoticeText}
          onPress={() => openSetting(SettingType.Copyright)}
        />,
        <SectionItem
          key="privacy"
          automationId={ids.privacy}
          title={isVyn ? privacyPolicyText : privacyTermsText}
          onPress={() => openSetting(SettingType.Privacy)}
        />,
        isDeviceTokenShown && <ShowDeviceToken key="token" />,
      ]}
    </CardContainer>
  );
};

const styles = StyleSheet.create({ copy: { alignSelf: 'center', marginTop: 0, marginStart: 16 } });
