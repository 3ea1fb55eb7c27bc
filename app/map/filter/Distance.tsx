import { useState } from 'react';

import { SelectDistanceMeasurement } from '../../components/pickers/SelectDistanceMeasurement';
import { BottomModal } from '../../components/sheets/BottomModal';
import { showToast } from '../../components/toast/toasts';
import { Constants } from '../../core/config/Constants';
import { StorageKeys } from '../../core/config/StorageKeys';
import { setRIDistanceFilter } from '../../core/settings/settingsReducer';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { getDistanceString } from '../../core/utils/getDistanceString';
import { log } from '../../core/utils/log';
import { localeStrings } from '../../localization/localeStrings';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { FilterSectionItem } from './FilterSectionItem';

interface DialogProps {
  isVisible: boolean;
  distance: string;
  measurement: string;
  onSubmit: (distance: string) => void;
  onClose: () => void;
}

const DistanceDialog = ({ isVisible, distance, measurement, onSubmit, onClose }: DialogProps) => {
  const [picked, setPicked] = useState(distance);
  const cancel = () => {
    setPicked(distance);
    onClose();
  };
  return (
    <BottomModal
      isVisible={isVisible}
      automationId="Distance"
      title={localeStrings.distanceText}
      body={
        <SelectDistanceMeasurement
          automationId="Distance"
          title={localeStrings.setYourDistanceText}
          measurement={measurement}
          value={picked}
          setDistance={setPicked}
        />
      }
      buttons={[
        { label: localeStrings.sendResponse, look: 'filled', onPress: () => onSubmit(picked) },
        { label: localeStrings.cancel, onPress: cancel },
      ]}
      backgroundPress={isVisible ? cancel : undefined}
    />
  );
};

interface Props {
  onChanged: (distance: string) => void;
}

/** How far away the events may be. A submitted distance is kept, also when the filter isn't applied. */
export const Distance = ({ onChanged }: Props) => {
  const dispatch = useAppDispatch();
  const { measurement = Constants.MILES, filters } = useAppSelector((state) => state.settingsReducer);
  const [isOpen, setIsOpen] = useState(false);
  const submit = async (distance: string) => {
    try {
      await keyValueStorage.set(StorageKeys.FILTERS.DISTANCE, distance);
    } catch {
      log('FILTER', 'the distance could not be kept');
      showToast('error', localeStrings.genericErrorMessage);
      return;
    }
    dispatch(setRIDistanceFilter(distance));
    onChanged(distance);
    setIsOpen(false);
  };
  return (
    <>
      <FilterSectionItem
        automationId="Distance"
        title={localeStrings.distanceText}
        description={getDistanceString(filters.distance, measurement)}
        onPress={() => setIsOpen(true)}
      />
      <DistanceDialog
        isVisible={isOpen}
        distance={filters.distance}
        measurement={measurement}
        onSubmit={(distance) => void submit(distance)}
        onClose={() => setIsOpen(false)}
      />
    </>
  );
};
