import { CustomModal } from '../../components/dialogs/CustomModal';
import { ErrorBoundary } from '../../components/screen/ErrorBoundary';
import { FailedCard } from '../../components/screen/FailedCard';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { connectionManager } from '../../core/network/connectionManager';
import type { AppThunk } from '../../core/store/types';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { attempt } from '../../core/utils/attempt';
import { localeStrings } from '../../localization/localeStrings';
import { clearCovidCountries } from '../../risk-intelligence/shared/riskLineReducer';
import { setShowItineraryDetails } from '../../travel/shared/travelRIReducer';
import { DashboardSearchButton } from '../shared/FilterButton';
import { selectEventDetails } from '../shared/mapReducer';
import { closePlace } from '../shared/openEvent';
import { LocationSearch } from './LocationSearch';
import { setLocationSearch } from './locationSearchReducer';
import { loadRecentSearchesFromAsync } from './locationSearchService';
import { loadPlacesOfInterest } from './placesOfInterestStorage';

/** The searched place is to replace what the map has shown. An alert stays until one is picked. */
const openSearch = (): AppThunk<Promise<void>> => async (dispatch) => {
  await attempt('SEARCH: recent searches', () => dispatch(loadRecentSearchesFromAsync()));
  await attempt('SEARCH: places of interest', () => dispatch(loadPlacesOfInterest()));
  dispatch(setLocationSearch(true));
  dispatch(selectEventDetails(null));
  dispatch(closePlace());
  dispatch(clearCovidCountries());
  dispatch(setShowItineraryDetails(false));
};

/** The search for countries and places: its button, which names the place that the map shows, and its sheet. */
export const PlaceSearch = ({ isDashboardScreen }: { isDashboardScreen: boolean }) => {
  const dispatch = useAppDispatch();
  const isOpen = useAppSelector((state) => state.locationSearchReducer.isLocationSearchOpen);
  const place = useAppSelector((state) => state.riskLineReducer.selectedCountry);
  const name =
    (!isDashboardScreen && (place?.name ?? place?.country_name)) || localeStrings.mapLocationSearchText;
  // Once the place is drawn it is selected, and whichever map is there flies to it. Without a network none opens from home.
  const showPlace = (): boolean => {
    if (isDashboardScreen) navigation.navigate(screenNames.ArdenixMap);
    return !isDashboardScreen || connectionManager.isNetworkConnected;
  };
  const close = (): void => void dispatch(setLocationSearch(false));
  const drawFailure = (retry: () => void) => (
    <CustomModal onClose={close}>
      <FailedCard onRetry={retry} onClose={close} />
    </CustomModal>
  );
  return (
    <>
      <DashboardSearchButton btnText={name} onPress={() => void dispatch(openSearch())} />
      {isOpen && (
        <ErrorBoundary renderFailure={drawFailure}>
          <LocationSearch handleLocationSearchClose={close} onPressCountryPolygon={showPlace} />
        </ErrorBoundary>
      )}
    </>
  );
};
