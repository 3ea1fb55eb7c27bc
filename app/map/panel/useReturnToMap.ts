import { useEffect, useEffectEvent } from 'react';

import { useScreenMemory } from '../../core/navigation/screenMemory';
import type { AppThunk, RootState } from '../../core/store/types';
import { useAppDispatch } from '../../core/store/useAppSelector';
import { hasSubject } from '../screen/useMapCamera';
import { selectItemHandler } from '../search/locationSearchService';
import { selectEventDetails } from '../shared/mapReducer';
import { isOpenEventMissing } from '../shared/openEvent';
import type { LocationSearchResult } from '../types';
import { clearMapDetails } from './clearMapDetails';

const readShown = ({ mapReducer, riskLineReducer }: RootState) => ({
  event: mapReducer.eventDetails,
  place: riskLineReducer.selectedCountry as LocationSearchResult | null,
});
type Shown = ReturnType<typeof readShown>;

const showAgain =
  ({ event, place }: Shown): AppThunk =>
  (dispatch, getState) => {
    if (hasSubject(getState())) return;
    if (place) return void dispatch(selectItemHandler(place));
    dispatch(selectEventDetails(event));
    // Whether such a report is over or only far away, nobody can tell any more.
    if (event?.list === 'reports' && isOpenEventMissing(getState())) dispatch(selectEventDetails(null));
  };

/**
 * Leaves nothing open behind the map when it goes. An event or a searched place comes back with a map that another screen has
 * only covered, unless something else was opened meanwhile.
 */
export const useReturnToMap = (): void => {
  const dispatch = useAppDispatch();
  const { recall, keep } = useScreenMemory<Shown>('shown');
  const begin = useEffectEvent(() => {
    const former = recall();
    if (former) dispatch(showAgain(former));
  });
  const end = useEffectEvent(() => {
    dispatch((_dispatch, getState) => keep(readShown(getState())));
    dispatch(clearMapDetails());
  });
  useEffect(() => {
    begin();
    return () => end();
  }, []);
};
