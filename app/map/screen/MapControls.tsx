import { useState } from 'react';

import type { PanelMotion } from '../../components/sheets/PanelMotion';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { PlaceSearch } from '../search/PlaceSearch';
import { EventFilter, type EventFilterConfig } from '../shared/EventFilter';
import { FilterButton } from '../shared/FilterButton';
import { loadEvents } from '../shared/loadEvents';
import { LocateMeButton } from './LocateMeButton';
import { mapboxStyles } from './mapboxStyles';
import { MapExit } from './MapExit';
import { MenuOptionsButton, useIsOwnTripShown } from './MenuOptionsButton';
import { OverMap } from './OverMap';

interface Props {
  panel: PanelMotion;
  isDashboardScreen: boolean;
  filterConfig: EventFilterConfig;
  onFilter: (config: EventFilterConfig) => void;
  /** Nothing while nobody knows where the person is. */
  onLocate?: () => void;
}

const Filter = ({ filterConfig, onFilter }: Pick<Props, 'filterConfig' | 'onFilter'>) => {
  const dispatch = useAppDispatch();
  const [isOpen, setIsOpen] = useState(false);
  const apply = (config: EventFilterConfig = {}): void => {
    onFilter(config);
    void dispatch(loadEvents());
  };
  return (
    <>
      <FilterButton width={20} height={20} onPress={() => setIsOpen(true)} />
      {isOpen && (
        <EventFilter
          filterConfig={filterConfig}
          handleFilterClose={() => setIsOpen(false)}
          handleFilterApply={apply}
        />
      )}
    </>
  );
};

/** The buttons over the map, and the sheets that they open. Risk intelligence searches places, others filter events. */
export const MapControls = ({ panel, isDashboardScreen, filterConfig, onFilter, onLocate }: Props) => {
  const hasSearch = useAppSelector((state) => state.profileRIReducer.accountBelongsToRI);
  const isOwnTripShown = useIsOwnTripShown() && !isDashboardScreen;
  if (isOwnTripShown)
    return (
      <>
        <MapExit panel={panel} />
        <OverMap panel={panel} style={mapboxStyles.rightButtonContainer}>
          <MenuOptionsButton />
        </OverMap>
      </>
    );
  return (
    <>
      <MapExit panel={panel} isDashboardScreen={isDashboardScreen} />
      {hasSearch && (
        <OverMap panel={panel} style={mapboxStyles.centerButtonContainer}>
          <PlaceSearch isDashboardScreen={isDashboardScreen} />
        </OverMap>
      )}
      <OverMap panel={panel} style={mapboxStyles.rightButtonContainer}>
        {!hasSearch && <Filter filterConfig={filterConfig} onFilter={onFilter} />}
        <LocateMeButton disabled={!onLocate} onPress={onLocate} />
      </OverMap>
    </>
  );
};
