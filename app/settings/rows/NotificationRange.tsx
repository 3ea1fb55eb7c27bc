import { automationText } from '../../components/styles/automationText';
import { Constants } from '../../core/config/Constants';
import { useAppSelector } from '../../core/store/useAppSelector';
import { getDistanceString } from '../../dashboard/shared/getDistanceString';
import { localeStrings } from '../../localization/localeStrings';
import { SectionItem } from '../kit/SectionItem';

export type HandlerMeasurement = (popup: typeof Constants.MEASUREMENT_DISTANCES) => void;

export const NotificationRange = ({ handlerMeasurement }: { handlerMeasurement?: HandlerMeasurement }) => {
  const { measurement = Constants.MILES, measurementDistance = Constants.DEFAULT_DISTANCE_HALVERN } =
    useAppSelector((state) => state.settingsReducer);
  return (
    <SectionItem
      automationId={automationText.appSettings.notificationRange}
      title={localeStrings.notificationRange}
      subtitle={localeStrings.notificationRangeDescription}
      description={getDistanceString(measurementDistance, measurement)}
      onPress={() => handlerMeasurement?.(Constants.MEASUREMENT_DISTANCES)}
    />
  );
};
