import { automationText } from '../../components/styles/automationText';
import { SettingType } from '../../core/config/SettingType';
import { screenNames } from '../../core/navigation/screenNames';
import { screenRegistry } from '../../core/navigation/screenRegistry';
import { localeStrings } from '../../localization/localeStrings';
import { applicationInfo } from '../../platform/applicationInfo';
import { CardContainer } from '../kit/CardContainer';
import { Header } from '../kit/Header';
import { SectionItem } from '../kit/SectionItem';
import { openSetting } from './openSetting';

const ids = automationText.appSettings;

export const SupportSection = () => (
  <CardContainer header={<Header automationId={ids.support} title={localeStrings.supportText} />}>
    {[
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
