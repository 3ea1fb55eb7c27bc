import { showToast } from '../../components/toast/toasts';
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { dispatchInPlace, push } from '../../core/navigation/dispatchNavigation';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import type { ApiResult } from '../../core/network/HttpClient.types';
import type { AppThunk, RootState } from '../../core/store/types';
import { localeStrings } from '../../localization/localeStrings';
import {
  deleteItineraryById,
  findPassenger,
  getItineraries,
  refusalText,
  updateItinerary,
} from '../state/itineraryService';
import { resetTravelItineraryData, setItineraryId } from '../state/TravelItineraryReducer';
import { checkItinerary, showProblems } from './checkItinerary';
import { createOnce } from './createOnce';
import { prepareCreateItineraryRequestJson } from './prepareCreateItineraryRequestJson';

/** Whether the person still has before them what they had when they asked. */
const watchDraft = (getState: () => RootState): (() => boolean) => {
  const { draft } = getState().TravelItineraryReducer;
  const screen = navigation.currentScreen;
  return () => draft === getState().TravelItineraryReducer.draft && screen === navigation.currentScreen;
};

/** A trip that was left before the answer came only changes the list, where that is on screen. */
const finish =
  (message: string, isStillOpen: boolean): AppThunk =>
  (dispatch, getState) => {
    if (isStillOpen) {
      // The list loads anew when it opens, so the editor is emptied before that.
      dispatch(resetTravelItineraryData());
      void navigation.reset(screenNames.Travel, { fromDashboard: false });
    } else if (navigation.currentScreen === screenNames.Travel)
      void dispatch(getItineraries(getState().TravelItineraryReducer.selectedTabInTravelList));
    showToast('success', message);
  };

const tellRefusal = (reply: ApiResult | undefined, usual: string): void =>
  showToast('error', refusalText(reply, usual));

const { SUCCESS, SUCCESS_WITH_CREATED, SUCCESS_WITH_NO_RESPONSE, NOT_FOUND } = HttpStatusCode;

/** Sends the itinerary. What isn't taken stays in the editor, and so does what was typed after a slow answer. */
const send = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const isStillOpen = watchDraft(getState);
  const { TravelItineraryReducer } = getState();
  const { id } = TravelItineraryReducer;
  await dispatch(findPassenger());
  const request = prepareCreateItineraryRequestJson({ ...getState(), TravelItineraryReducer });
  const reply = await dispatch(id ? updateItinerary(id, request) : createOnce(request));
  if (reply?.status !== (id ? SUCCESS : SUCCESS_WITH_CREATED)) {
    tellRefusal(reply, localeStrings.itineraryCreationFailed);
    return;
  }
  const message = id
    ? localeStrings.itinerarySuccessfullyUpdated
    : localeStrings.itinerarySuccessfullyCreated;
  const savedId = id || (reply.data as { id?: string } | undefined)?.id;
  const hasChanged =
    JSON.stringify(request) !== JSON.stringify(prepareCreateItineraryRequestJson(getState()));
  if (isStillOpen() && hasChanged && savedId) {
    dispatch(setItineraryId(savedId));
    showToast('success', message);
  } else dispatch(finish(message, isStillOpen()));
};

/** Checks the itinerary and sends it. Returns why it can't be sent. */
export const saveItinerary =
  (): AppThunk<Promise<'empty' | 'wrong' | undefined>> => async (dispatch, getState) => {
    const { flightSegments, hotelSegments, trainSegments } = getState().TravelItineraryReducer;
    if (flightSegments.length + hotelSegments.length + trainSegments.length === 0) return 'empty';
    const problem = dispatch(checkItinerary());
    if (problem) {
      dispatch(showProblems());
      showToast('error', `${localeStrings.errorIn} ${localeStrings[problem]}`);
      return 'wrong';
    }
    await dispatch(send());
    return undefined;
  };

export const deleteItinerary = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const isStillOpen = watchDraft(getState);
  const reply = await dispatch(deleteItineraryById(getState().TravelItineraryReducer.id));
  // It is gone, too, when the answer to an earlier try got lost.
  if (reply?.status === SUCCESS_WITH_NO_RESPONSE || reply?.status === NOT_FOUND)
    dispatch(finish(localeStrings.itinerarySuccessfullyDeleted, isStillOpen()));
  else tellRefusal(reply, localeStrings.itineraryDeletionFailed);
};

/** The editor is empty afterwards: without a network, too, the person goes on to the list. */
export const discardItinerary = (): AppThunk => (dispatch) => {
  dispatch(resetTravelItineraryData());
  dispatchInPlace(push(screenNames.Travel));
};
