import { useState } from 'react';

import { DistanceSheet } from '../../components/pickers/DistanceSheet';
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
      <DistanceSheet
        isVisible={isOpen}
        title={localeStrings.distanceText}
        text={localeStrings.setYourDistanceText}
        measurement={measurement}
        distance={filters.distance}
        onSubmit={(distance) => void submit(distance)}
        onClose={() => setIsOpen(false)}
      />
    </>
  );
};
