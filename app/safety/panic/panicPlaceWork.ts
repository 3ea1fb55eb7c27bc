import { isRecent } from '../../core/location/LocationService';
import { hasLapsed } from '../../core/sent/conclude';
import { forgetSent } from '../../core/sent/keepSent';
import type { Sent, SentWork } from '../../core/sent/types';
import type { AppThunk, RootState } from '../../core/store/types';
import { untilState } from '../../core/store/untilState';
import { Time } from '../../core/utils/dayjs';
import { within } from '../../core/utils/withTimeout';
import { sendLocation } from '../../risk-intelligence/shared/sendLocation';
import { type HelpPlace, tellBetterPlaces } from '../sos/helpPlace';

export const forgetPlace = (): AppThunk<Promise<void>> => forgetSent(({ kind }) => kind === 'panicPlace');

const placePatienceMs = 1000;

/** Helpers should know where to go, but nothing waits for that: a late report goes out behind the panic. */
export const untilPlaceIsKnown = (): Promise<unknown> => {
  const isLookedFor = ({ kind, content }: Sent): boolean => kind === 'panicPlace' && !content.place;
  return within(
    untilState(({ sentReducer }) => !sentReducer.mine.some(isLookedFor)),
    placePatienceMs,
  );
};

/** That it was exact says nothing of where the person is by now. */
const isTold = ({ fate, next, content: { place } }: Sent<'panicPlace'>): boolean =>
  fate === 'taken' && (next === 'follow' || isRecent(place?.takenAt, Time.minute));

/** The place goes out on its own. When that has failed, was given up or is some time ago, another try of the panic begins it anew. */
export const isFollowed = ({ sentReducer }: RootState): boolean =>
  sentReducer.mine.some((sent) => sent.kind === 'panicPlace' && (sent.fate === 'underWay' || isTold(sent)));

/** A call that has waited for too long may not be wanted any more: then nobody hears of the place either. */
const isInPanic = ({ panicAlertsRIReducer: { isPanic }, sentReducer: { mine } }: RootState): boolean =>
  isPanic === true || mine.some((sent) => sent.kind === 'panic' && sent.next && !hasLapsed(sent));

/** Where the person is in their panic: reported until it is exact, also after a restart. */
const followPanic: SentWork<'panicPlace'>['send'] = (sent) => async (dispatch, getState) => {
  const tell = async (place: HelpPlace) => {
    if (!isInPanic(getState())) return void (await dispatch(forgetPlace()));
    const { id, contentKey } = getState().profileRIReducer;
    // Whoever hides otherwise wants to be found now.
    const report = { ghosted: false, position: place.position };
    return (await sendLocation(id, contentKey, report)) ? place : undefined;
  };
  const outcome = await dispatch(tellBetterPlaces(sent, tell));
  if (!isInPanic(getState())) await dispatch(forgetPlace());
  return outcome;
};

export const panicPlaceWork: SentWork<'panicPlace'> = { send: followPanic, follow: followPanic };
