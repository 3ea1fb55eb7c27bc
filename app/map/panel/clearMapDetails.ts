import { clearAlertDetail } from '../../alerts/shared/alertDetailReducer';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import type { AppThunk } from '../../core/store/types';
import { clearRecentEventsRI, setCountryEventsCountRI } from '../../risk-intelligence/shared/eventsRIReducer';
import { clearCovidCountries } from '../../risk-intelligence/shared/riskLineReducer';
import { setShowItineraryDetails } from '../../travel/shared/travelRIReducer';
import { handlerMoreDetails, selectEventDetails } from '../shared/mapReducer';
import { closePlace } from '../shared/openEvent';
import { handleCovidDetails, handlerRiskDetails } from './weatherReducer';

/** Takes whatever the panel of the map shows off the map: event, alert, searched place and trip. */
export const clearMapDetails = (): AppThunk => (dispatch) => {
  dispatch(selectEventDetails(null));
  dispatch(setCountryEventsCountRI(0));
  dispatch(closePlace());
  dispatch(clearRecentEventsRI());
  dispatch(clearCovidCountries());
  dispatch(clearAlertDetail());
  dispatch(setShowItineraryDetails(false));
  // What was open over a card would open again with the next one.
  dispatch(handlerMoreDetails(false));
  dispatch(handlerRiskDetails());
  dispatch(handleCovidDetails());
  // Another screen may be open already: its parameters are its own.
  if (navigation.currentScreen === screenNames.ArdenixMap)
    navigation.setParams({
      didPressAlert: undefined,
      alertId: undefined,
      alert: undefined,
      shouldNavigateBack: undefined,
    });
};
