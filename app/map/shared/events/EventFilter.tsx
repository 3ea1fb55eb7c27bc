import { useState } from 'react';

import { featureManager } from '../../../core/store/featureManager';
import { useAppSelector } from '../../../core/store/useAppSelector';
import { localeStrings } from '../../../localization/localeStrings';
import { Distance } from '../../filter/Distance';
import { FilterSheet } from '../../filter/FilterSheet';
import { ViewAs } from '../../filter/ViewAs';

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
