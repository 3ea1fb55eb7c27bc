import { showToast } from '../../components/toast/toasts';
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import type { ApiResult } from '../../core/network/HttpClient.types';
import type { AppThunk } from '../../core/store/types';
import { localeStrings } from '../../localization/localeStrings';
import { resetTravelItineraryData } from '../shared/TravelItineraryReducer';
import {
  createItinerary,
  deleteItineraryById,
  refusalText,
  updateItinerary,
} from '../state/itineraryService';
import { checkItinerary } from './checkItinerary';
import { prepareCreateItineraryRequestJson } from './prepareCreateItineraryRequestJson';

/** The list loads anew when it opens, so the editor is emptied before that. */
const backToList =
  (message: string): AppThunk =>
  (dispatch) => {
    dispatch(resetTravelItineraryData());
    void navigation.reset(screenNames.Travel, { fromDashboard: false });
    showToast('success', message);
  };

const tellRefusal = (reply: ApiResult | undefined, usual: string): void =>
  showToast('error', refusalText(reply, usual));

/** Checks the itinerary and sends it. What isn't taken stays in the editor. */
export const saveItinerary = (): AppThunk<Promise<'empty' | undefined>> => async (dispatch, getState) => {
  const { id, flightSegments, hotelSegments, trainSegments } = getState().TravelItineraryReducer;
  if (flightSegments.length + hotelSegments.length + trainSegments.length === 0) return 'empty';
  const problem = dispatch(checkItinerary());
  if (problem) {
    showToast('error', `${localeStrings.errorIn} ${localeStrings[problem]}`);
    return undefined;
  }
  const request = prepareCreateItineraryRequestJson(getState());
  const reply = await dispatch(id ? updateItinerary(id, request) : createItinerary(request));
  const success = id ? HttpStatusCode.SUCCESS : HttpStatusCode.SUCCESS_WITH_CREATED;
  if (reply?.status !== success) tellRefusal(reply, localeStrings.itineraryCreationFailed);
  else
    dispatch(
      backToList(
        id ? localeStrings.itinerarySuccessfullyUpdated : localeStrings.itinerarySuccessfullyCreated,
      ),
    );
  return undefined;
};

export const deleteItinerary = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const reply = await dispatch(deleteItineraryById(getState().TravelItineraryReducer.id));
  if (reply?.status === HttpStatusCode.SUCCESS_WITH_NO_RESPONSE)
    dispatch(backToList(localeStrings.itinerarySuccessfullyDeleted));
  else tellRefusal(reply, localeStrings.itineraryDeletionFailed);
};

export const discardItinerary = (): AppThunk => (dispatch) => {
  dispatch(resetTravelItineraryData());
  void navigation.navigate(screenNames.Travel);
};
