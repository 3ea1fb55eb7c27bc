import { automationText } from '../../components/styles/automationText';
import { Constants } from '../../core/config/Constants';
import { SettingType } from '../../core/config/SettingType';
import { authorizationManager } from '../../core/network/authorizationManager';
import { featureManager } from '../../core/store/featureManager';
import { useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { CardContainer } from '../kit/CardContainer';
import { Header } from '../kit/Header';
import { SectionItem } from '../kit/SectionItem';
import { openSetting } from './openSetting';

const ids = automationText.appSettings;

/** The organisation whose alerts come. Who receives alerts in several ones can go to another. */
const AccountItem = ({ organization }: { organization?: string }) => {
  const isSender = useAppSelector((state) => state.loginReducer.loginType === Constants.INITIATOR);
  const count = useAppSelector((state) => state.selectAccountReducer.count ?? 0);
  return (
    <SectionItem
      automationId={ids.account}
      title={localeStrings.accountText}
      description={organization}
      disabled={isSender || count <= 1}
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
