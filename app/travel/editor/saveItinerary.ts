import { showToast } from '../../components/toast/toasts';
import { dispatchInPlace, push } from '../../core/navigation/dispatchNavigation';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { authorizationManager } from '../../core/network/authorizationManager';
import type { AppThunk, RootState } from '../../core/store/types';
import { localeStrings } from '../../localization/localeStrings';
import {
  deleteItineraryById,
  findPassenger,
  getItineraries,
  refusalText,
  underLoader,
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
      navigation.reset(screenNames.Travel, { fromDashboard: false });
    } else if (navigation.currentScreen === screenNames.Travel)
      void dispatch(getItineraries(getState().TravelItineraryReducer.selectedTabInTravelList));
    showToast('success', message);
  };

/** One cover over all its requests: who has got out from under it isn't covered again by the next one. */
const deliver = underLoader(async (dispatch, getState) => {
  const { TravelItineraryReducer } = getState();
  const { id } = TravelItineraryReducer;
  await dispatch(findPassenger());
  const request = prepareCreateItineraryRequestJson({ ...getState(), TravelItineraryReducer });
  return { request, reply: await dispatch(id ? updateItinerary(id, request) : createOnce(request)) };
});

/** Sends the itinerary. What isn't taken stays in the editor, and so does what was typed after a slow answer. */
const send = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const isStillOpen = watchDraft(getState);
  const { id, draft } = getState().TravelItineraryReducer;
  const { request, reply } = await dispatch(deliver);
  if (reply.fate !== 'taken')
    return showToast('error', refusalText(reply, localeStrings.itineraryCreationFailed));
  const message = id
    ? localeStrings.itinerarySuccessfullyUpdated
    : localeStrings.itinerarySuccessfullyCreated;
  const hasChanged =
    JSON.stringify(request) !== JSON.stringify(prepareCreateItineraryRequestJson(getState()));
  // Below an alert the editor keeps the trip: from now on it is changed, not made anew.
  const isSameDraft = getState().TravelItineraryReducer.draft === draft;
  if (isSameDraft && reply.data.id) dispatch(setItineraryId(reply.data.id));
  if (!isStillOpen() || !hasChanged) return dispatch(finish(message, isStillOpen()));
  return showToast('success', message);
};

/** The draft that is on its way, with its session: an editor that an alert has covered meanwhile doesn't know. */
let sending: string | undefined;

/** Checks the itinerary and sends it. Returns why it can't be sent. */
export const saveItinerary =
  (): AppThunk<Promise<'empty' | 'wrong' | undefined>> => async (dispatch, getState) => {
    const { draft, flightSegments, hotelSegments, trainSegments } = getState().TravelItineraryReducer;
    if (flightSegments.length + hotelSegments.length + trainSegments.length === 0) return 'empty';
    const problem = dispatch(checkItinerary());
    if (problem) {
      dispatch(showProblems());
      showToast('error', `${localeStrings.errorIn} ${localeStrings[problem]}`);
      return 'wrong';
    }
    const itinerary = `${authorizationManager.sessionNumber}-${draft}`;
    if (sending === itinerary) return undefined;
    sending = itinerary;
    await dispatch(send()).finally(() => {
      if (sending === itinerary) sending = undefined;
    });
    return undefined;
  };

export const deleteItinerary = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const isStillOpen = watchDraft(getState);
  const reply = await dispatch(deleteItineraryById(getState().TravelItineraryReducer.id));
  // It is gone, too, when the answer to an earlier try got lost.
  const isGone = reply.fate === 'taken' || (reply.fate === 'refused' && reply.reason === 'notThere');
  if (isGone) dispatch(finish(localeStrings.itinerarySuccessfullyDeleted, isStillOpen()));
  else showToast('error', refusalText(reply, localeStrings.itineraryDeletionFailed));
};

/** The editor is empty afterwards: without a network, too, the person goes on to the list. */
export const discardItinerary = (): AppThunk => (dispatch) => {
  dispatch(resetTravelItineraryData());
  dispatchInPlace(push(screenNames.Travel));
};
