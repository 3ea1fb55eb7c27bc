import type { Dayjs } from 'dayjs';

import { getContactId } from '../../auth/shared/getContactId';
import { Constants, TRAVEL_ITINERARY_TABS } from '../../core/config/Constants';
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import type { ApiResult } from '../../core/network/HttpClient.types';
import type { AppThunk, RootState } from '../../core/store/types';
import { dayjs } from '../../core/utils/dayjs';
import { withoutNulls } from '../../core/utils/readRecord';
import { AccountPortalApiService, type TravellerKeys } from '../api/AccountPortalApiService';
import type { CreateItineraryRequest, ItineraryTimeWindow, PortalItinerary } from '../types';
import { findRIAccount } from './findRIAccount';
import { setCompletedItineraries, setUpcomingItineraries, showLoader } from './TravelItineraryReducer';

type Portal = typeof AccountPortalApiService;
type Answer<Data> = Promise<ApiResult<Data> | undefined>;

/** While a tester wants made-up data, a list in memory replaces the portal. */
const choosePortal = async ({ featuresReducer }: RootState): Promise<Portal> => {
  // Only what stands inside such a condition is left out of a release.
  if (__DEV__ && featuresReducer.useMockData) {
    const { mockPortal } = await import('../mock/mockPortal');
    return mockPortal(featuresReducer.isMockedDataHidden);
  }
  return AccountPortalApiService;
};

const readTraveller = ({ vynReducer: { info, contactId } }: RootState): TravellerKeys => ({
  organization: info.organizationUUID ?? '',
  division: info.division ?? '',
  contactId,
});

/** Covers the screen while a service answers, but never for longer than a person waits. */
const underLoader =
  <Result>(task: AppThunk<Promise<Result>>): AppThunk<Promise<Result>> =>
  async (dispatch) => {
    dispatch(showLoader(true));
    const hide = () => void dispatch(showLoader(false));
    const guard = setTimeout(hide, Constants.TRAVEL_ITINERARY_API_TIMEOUT);
    try {
      return await dispatch(task);
    } finally {
      clearTimeout(guard);
      hide();
    }
  };

/** The portal may have been silent when the person signed in. */
const findContact = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!getState().vynReducer.contactId) await dispatch(getContactId());
};

const ask = <Data>(
  request: (portal: Portal, traveller: TravellerKeys) => Answer<Data>,
): AppThunk<Answer<Data>> =>
  underLoader(async (dispatch, getState) => {
    await dispatch(findContact());
    return request(await choosePortal(getState()), readTraveller(getState()));
  });

/** An itinerary names the person as its passenger: that is known before it is written. */
export const findPassenger = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { vynReducer, profileRIReducer } = getState();
  if (vynReducer.contactId && profileRIReducer.accountId) return;
  await dispatch(
    underLoader(async () => {
      await Promise.all([dispatch(findContact()), dispatch(findRIAccount())]);
    }),
  );
};

const writeTime = (time: Dayjs): string => time.utc().format('YYYY-MM-DDTHH:mm:ss');

/** What is still to come, or what has ended within the last thirty days. */
const windowOf = (tab: TRAVEL_ITINERARY_TABS): ItineraryTimeWindow => {
  const now = dayjs();
  return tab === TRAVEL_ITINERARY_TABS.UPCOMING
    ? { StartDateTimeUTC: writeTime(now), StopDateTimeUTC: '' }
    : { StartDateTimeUTC: writeTime(now.subtract(30, 'day')), StopDateTimeUTC: writeTime(now) };
};

const setters = {
  [TRAVEL_ITINERARY_TABS.UPCOMING]: setUpcomingItineraries,
  [TRAVEL_ITINERARY_TABS.COMPLETED]: setCompletedItineraries,
};

/** What the portal itself says about a request that it can't take; else the given words. */
export const refusalText = (reply: ApiResult | undefined, usual: string): string => {
  const isExplained = reply?.status === HttpStatusCode.BAD_REQUEST && typeof reply.message === 'string';
  return (isExplained && String(reply.message)) || usual;
};

/** What the portal doesn't know of a trip it leaves out, or sends null for it. */
const readItineraries = (reply: ApiResult<{ result?: PortalItinerary[] }> | undefined) =>
  reply?.status === HttpStatusCode.SUCCESS ? withoutNulls(reply.data?.result ?? []) : undefined;

const latest = { [TRAVEL_ITINERARY_TABS.UPCOMING]: 0, [TRAVEL_ITINERARY_TABS.COMPLETED]: 0 };

/** Loads one tab of the list. Returns what went wrong, if anything did. */
export const getItineraries =
  (tab: TRAVEL_ITINERARY_TABS): AppThunk<Promise<string | undefined>> =>
  async (dispatch) => {
    latest[tab] += 1;
    const turn = latest[tab];
    const reply = await dispatch(ask((portal, traveller) => portal.getItineraries(traveller, windowOf(tab))));
    if (turn !== latest[tab]) return undefined;
    const itineraries = readItineraries(reply);
    if (!itineraries) return refusalText(reply, Constants.FAILED_GET_ITINERARIES);
    dispatch(setters[tab](itineraries));
    return undefined;
  };

/** All but those that have ended long ago; nothing when the portal doesn't tell. */
export const getRecentItineraries =
  (): AppThunk<Promise<PortalItinerary[] | undefined>> => async (dispatch) => {
    const { StartDateTimeUTC } = windowOf(TRAVEL_ITINERARY_TABS.COMPLETED);
    const window = { StartDateTimeUTC, StopDateTimeUTC: '' };
    return readItineraries(
      await dispatch(ask((portal, traveller) => portal.getItineraries(traveller, window))),
    );
  };

export const createItinerary = (itinerary: CreateItineraryRequest) =>
  ask((portal, traveller) => portal.createItinerary(traveller, itinerary));

export const updateItinerary = (id: string, itinerary: CreateItineraryRequest) =>
  ask((portal, traveller) => portal.updateItinerary(traveller, id, itinerary));

export const deleteItineraryById = (id: string) =>
  ask((portal, traveller) => portal.deleteItineraryById(traveller, id));
