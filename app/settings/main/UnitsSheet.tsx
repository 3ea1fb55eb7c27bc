import { BottomModal } from '../../components/dialogs/BottomModal';
import { Constants } from '../../core/config/Constants';
import { changeMeasurement } from '../../core/settings/settingsReducer';
import { useAppDispatch } from '../../core/store/useAppDispatch';
import { log } from '../../core/utils/log';
import { localeStrings } from '../../localization/localeStrings';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { SelectUnitsMeasurement } from './SelectUnitsMeasurement';

interface Props {
  isVisible: boolean;
  onClose: () => void;
}

/** A unit counts as soon as it is pressed. */
export const UnitsSheet = ({ isVisible, onClose }: Props) => {
  const dispatch = useAppDispatch();
  const choose = (unit: string) => {
    onClose();
    dispatch(changeMeasurement(unit));
    keyValueStorage
      .set(Constants.MEASUREMENT, unit)
      .catch(() => log('SETTINGS', 'the unit could not be kept'));
  };
  return (
    <BottomModal
      isVisible={isVisible}
      automationId="Units"
      title={localeStrings.measurementTitle}
      body={<SelectUnitsMeasurement choose={choose} />}
      buttons={[{ label: localeStrings.cancel, automationId: 'Cancel', onPress: onClose }]}
      backgroundPress={onClose}
    />
  );
};
