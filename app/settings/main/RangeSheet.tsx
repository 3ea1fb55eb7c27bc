import { useState } from 'react';

import { SelectDistanceMeasurement } from '../../components/common/SelectDistanceMeasurement';
import { selectDistanceMeasurementStyle } from '../../components/common/selectDistanceMeasurementStyle';
import { BottomModal } from '../../components/dialogs/BottomModal';
import { Constants } from '../../core/config/Constants';
import { changeMeasurementDistance } from '../../core/settings/settingsReducer';
import { useAppDispatch } from '../../core/store/useAppDispatch';
import { useAppSelector } from '../../core/store/useAppSelector';
import { log } from '../../core/utils/log';
import { localeStrings } from '../../localization/localeStrings';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { settingsStyles } from '../kit/settingsStyles';

const distances = [1, 5, 10, 15, 20, 25, 30, 35, 40, 45, 50].map((distance) => ({
  label: String(distance),
  value: String(distance),
}));

interface Props {
  isVisible: boolean;
  onClose: () => void;
}

/** How far away an event may be that the phone announces. A press beside the sheet keeps what was turned to. */
export const RangeSheet = ({ isVisible, onClose }: Props) => {
  const dispatch = useAppDispatch();
  const { measurement = Constants.MILES, measurementDistance = Constants.DEFAULT_DISTANCE_HALVERN } =
    useAppSelector((state) => state.settingsReducer);
  const [picked, setPicked] = useState(measurementDistance);
  const submit = () => {
    onClose();
    dispatch(changeMeasurementDistance(picked));
    keyValueStorage
      .set(Constants.MEASUREMENT_DISTANCES, picked)
      .catch(() => log('SETTINGS', 'the range could not be kept'));
  };
  const cancel = () => {
    onClose();
    setPicked(measurementDistance);
  };
  return (
    <BottomModal
      isVisible={isVisible}
      automationId="Distance"
      title={localeStrings.rangeTitle}
      body={
        <SelectDistanceMeasurement
          automationId="Distance"
          title={localeStrings.rangeDescription}
          measurement={measurement}
          distancesRange={distances}
          value={picked}
          setDistance={setPicked}
        />
      }
      buttons={[
        {
          label: localeStrings.sendResponse,
          automationId: 'Submit',
          btnStyle: settingsStyles.sectionItemStyle.submitButton,
          textStyle: selectDistanceMeasurementStyle.white,
          onPress: submit,
        },
        { label: localeStrings.cancel, automationId: 'Cancel', onPress: cancel },
      ]}
      backgroundPress={onClose}
    />
  );
};
