import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { Touchable } from '../../components/buttons/Touchable';
import { ChoiceRow } from '../../components/pickers/ChoiceRow';
import { DistanceSheet } from '../../components/pickers/DistanceSheet';
import { FilterSheet } from '../../components/sheets/FilterSheet';
import { Colors } from '../../components/styles/Colors';
import { Height } from '../../components/styles/sizes';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { showToast } from '../../components/toast/toasts';
import { Constants } from '../../core/config/Constants';
import { StorageKeys } from '../../core/config/StorageKeys';
import { setRIDistanceFilter } from '../../core/settings/settingsReducer';
import { featureManager } from '../../core/store/featureManager';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { getDistanceString } from '../../core/utils/getDistanceString';
import { log } from '../../core/utils/log';
import { localeStrings } from '../../localization/localeStrings';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';

interface RowProps {
  title: string;
  description: string;
  onPress: () => void;
  automationId?: string;
}

/** A filter with what it is set to. */
const FilterSectionItem = ({ title, description, onPress, automationId = '' }: RowProps) => (
  <Touchable role="button" style={styles.row} onPress={onPress}>
    <Text kind="label" id={`txtFilter${automationId}Title`}>
      {title}
    </Text>
    <Text id={`txtFilter${automationId}Description`} color="primary" numberOfLines={2} style={styles.value}>
      {description}
    </Text>
    <SVGImageAssets.Chevron {...testProperties(`iconFilter${automationId}Chevron`)} />
  </Touchable>
);

/** Through whose eyes the events are looked at. So far the person has their own alone. Saving loads the events anew. */
const ViewAs = ({ onSave }: { onSave: () => void }) => {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <FilterSectionItem
        title={localeStrings.viewAs}
        description={localeStrings.none}
        onPress={() => setIsOpen(true)}
      />
      {isOpen && (
        <FilterSheet
          title={Constants.VIEW_AS_CATEGORY_TITLE}
          apply={{ automationId: 'Save', text: localeStrings.saveButtonText, onPress: onSave }}
          onClosed={() => setIsOpen(false)}
        >
          <ChoiceRow id="btnViewAsNone" isChosen onPress={() => undefined}>
            <Text>{localeStrings.none}</Text>
          </ChoiceRow>
        </FilterSheet>
      )}
    </>
  );
};

/** How far away the events may be. A submitted distance is kept, also when the filter isn't applied. */
const Distance = ({ onChanged }: { onChanged: (distance: string) => void }) => {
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

/** What the screen that shows the events has last applied. */
export interface EventFilterConfig {
  distance?: string;
}

interface Props {
  filterConfig: EventFilterConfig;
  /** The sheet has gone. */
  handleFilterClose: () => void;
  /** The events are to be loaded anew; without a config, with everything as it is set. */
  handleFilterApply: (config?: EventFilterConfig) => void;
}

/** The sheet that narrows the events of the map and of the feed, for as long as it is mounted. */
export const EventFilter = ({ filterConfig, handleFilterClose, handleFilterApply }: Props) => {
  const [config, setConfig] = useState(filterConfig);
  const accountBelongsToRI = useAppSelector((state) => state.profileRIReducer.accountBelongsToRI);
  return (
    <FilterSheet
      title={localeStrings.filtersCapsText}
      apply={{
        automationId: 'Filter',
        text: localeStrings.filterCapsText,
        isDisabled: config.distance === filterConfig.distance,
        onPress: () => handleFilterApply(config),
      }}
      onClosed={handleFilterClose}
    >
      {accountBelongsToRI && !featureManager.IsVynApp && <ViewAs onSave={() => handleFilterApply()} />}
      <Distance onChanged={(distance) => setConfig({ ...config, distance })} />
    </FilterSheet>
  );
};

const styles = StyleSheet.create({
  row: {
    minHeight: Height.Regular,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.seperatorColor,
  },
  /** At the other end, also in a mirrored layout. */
  value: { flexShrink: 1, marginStart: 'auto' },
});
