import { automationText } from '../../components/styles/automationText';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { SectionItem } from '../kit/SectionItem';

export const Weather = () => {
  const count = useAppSelector((state) => state.settingsReducer.subscriptionsHelper.totalCount);
  return (
    <SectionItem
      automationId={automationText.appSettings.weather}
      title={localeStrings.weatherTitle}
      subtitle={localeStrings.weatherManageNotification}
      description={`${count} ${count === 1 ? localeStrings.subText : localeStrings.subsText}`}
      onPress={() => navigation.navigate(screenNames.Subscriptions)}
    />
  );
};
