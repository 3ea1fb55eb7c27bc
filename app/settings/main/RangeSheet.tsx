import { StyleSheet, View } from 'react-native';

import { Button, buttonStyles } from '../../components/buttons/Button';
import { DistanceSheet } from '../../components/pickers/DistanceSheet';
import { BottomModal } from '../../components/sheets/BottomModal';
import { Text } from '../../components/text/Text';
import { Constants } from '../../core/config/Constants';
import { StorageKeys } from '../../core/config/StorageKeys';
import {
  changeMeasurement,
  changeMeasurementDistance,
  setRIDistanceFilter,
} from '../../core/settings/settingsReducer';
import type { AppThunk } from '../../core/store/types';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { attempt } from '../../core/utils/attempt';
import { convertDistance } from '../../core/utils/getDistanceString';
import { log } from '../../core/utils/log';
import { localeStrings } from '../../localization/localeStrings';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';

interface Props {
  isVisible: boolean;
  onClose: () => void;
}

/** How far away an event may be that the phone announces. */
export const RangeSheet = ({ isVisible, onClose }: Props) => {
  const dispatch = useAppDispatch();
  const { measurement = Constants.MILES, measurementDistance = Constants.DEFAULT_DISTANCE_HALVERN } =
    useAppSelector((state) => state.settingsReducer);
  const submit = (distance: string) => {
    onClose();
    dispatch(changeMeasurementDistance(distance));
    keyValueStorage
      .set(StorageKeys.MEASUREMENT_DISTANCES, distance)
      .catch(() => log('SETTINGS', 'the range could not be kept'));
  };
  return (
    <DistanceSheet
      // The wheel keeps where it stands: in another unit that would be another distance.
      key={measurement}
      isVisible={isVisible}
      title={localeStrings.rangeTitle}
      text={localeStrings.rangeDescription}
      measurement={measurement}
      distance={measurementDistance}
      keepsTurned
      onSubmit={submit}
      onClose={onClose}
    />
  );
};

/** The choice between the two systems of units. */
const SelectUnitsMeasurement = ({ current, choose }: { current: string; choose: (unit: string) => void }) => (
  <View style={styles.units}>
    <Text id="txtMeasurementDescription" style={styles.centred}>
      {localeStrings.measurementDescription}
    </Text>
    <Button
      automationId="MeasurementKm"
      look="plain"
      isInSheet
      isChosen={current === Constants.KM}
      text={localeStrings.measurement_km}
      buttonStyle={buttonStyles.noMargin}
      handlePress={() => choose(Constants.KM)}
    />
    <Button
      automationId="MeasurementMiles"
      look="plain"
      isInSheet
      isChosen={current === Constants.MILES}
      text={localeStrings.measurement_miles}
      buttonStyle={buttonStyles.noMargin}
      handlePress={() => choose(Constants.MILES)}
    />
  </View>
);

/** The distances stay as long as they were. */
const changeUnit =
  (unit: string): AppThunk<Promise<unknown>> =>
  (dispatch, getState) => {
    const { measurementDistance = Constants.DEFAULT_DISTANCE_HALVERN, filters } = getState().settingsReducer;
    const range = convertDistance(measurementDistance, unit);
    const filter = convertDistance(filters.distance, unit);
    dispatch(changeMeasurement(unit));
    dispatch(changeMeasurementDistance(range));
    dispatch(setRIDistanceFilter(filter));
    return attempt('SETTINGS: unit', () =>
      Promise.all([
        keyValueStorage.set(StorageKeys.MEASUREMENT, unit),
        keyValueStorage.set(StorageKeys.MEASUREMENT_DISTANCES, range),
        keyValueStorage.set(StorageKeys.FILTERS.DISTANCE, filter),
      ]),
    );
  };

interface UnitsSheetProps {
  isVisible: boolean;
  onClose: () => void;
}

/** A unit counts as soon as it is pressed. */
export const UnitsSheet = ({ isVisible, onClose }: UnitsSheetProps) => {
  const dispatch = useAppDispatch();
  const current = useAppSelector((state) => state.settingsReducer.measurement ?? Constants.MILES);
  const choose = (unit: string) => {
    onClose();
    if (unit !== current) void dispatch(changeUnit(unit));
  };
  return (
    <BottomModal
      isVisible={isVisible}
      automationId="Units"
      title={localeStrings.measurementTitle}
      body={<SelectUnitsMeasurement current={current} choose={choose} />}
      buttons={[{ label: localeStrings.cancel, automationId: 'Cancel', onPress: onClose }]}
      backgroundPress={onClose}
    />
  );
};

const styles = StyleSheet.create({ units: { gap: 10 }, centred: { textAlign: 'center' } });
