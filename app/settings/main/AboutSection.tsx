import { automationText } from '../../components/styles/automationText';
import { SettingType } from '../../core/config/SettingType';
import { featureManager } from '../../core/store/featureManager';
import { useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { CardContainer } from '../kit/CardContainer';
import { Header } from '../kit/Header';
import { SectionItem } from '../kit/SectionItem';
import { openSetting } from './openSetting';
import { ShowDeviceToken } from './ShowDeviceToken';

const ids = automationText.appSettings;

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
