import type { PlaceDetails } from '../../checkin/types';
import { isRough, type PhonePosition } from '../../core/location/geoLocationReducer';
import { isRecent, LocationService } from '../../core/location/LocationService';
import { authorizationManager } from '../../core/network/authorizationManager';
import { hasLapsed } from '../../core/sent/conclude';
import { noteSent } from '../../core/sent/keepSent';
import type { Outcome, Sent } from '../../core/sent/types';
import type { AppThunk } from '../../core/store/types';
import { Time } from '../../core/utils/dayjs';
import { sleep } from '../../core/utils/withTimeout';
import { localeStrings } from '../../localization/localeStrings';
import type { Coordinates } from '../../platform/location/position.types';

/** Where help is to come to, as it goes out. */
export interface HelpPlace {
  position: Coordinates;
  /** When the phone was there. Without it, the place is the middle of a country. */
  takenAt?: number;
  /** The phone was there when it went out, and not some time before. */
  isHere: boolean;
  /** It was found right then. A place that is some minutes old can be far behind a train. */
  isFresh?: boolean;
  /** Null where there is no address, and nothing while nobody has told it. */
  address?: PlaceDetails | null;
}

export const judgeAge = (takenAt: number | undefined): Pick<HelpPlace, 'isHere' | 'isFresh'> => ({
  isHere: isRecent(takenAt),
  isFresh: isRecent(takenAt, Time.minute),
});

export const toHelpPlace = ({ takenAt, ...position }: PhonePosition): HelpPlace => ({
  position,
  takenAt,
  ...judgeAge(takenAt),
});

/** Nothing better can follow: it is where the phone is, and not just the district. */
export const isExact = (place: HelpPlace | undefined): boolean =>
  place?.isFresh === true && !isRough(place.position);

/** Whether a place that was found tells the helpers more than the one that they know, which isn't exact. */
const isBetter = (found: HelpPlace, known: HelpPlace | undefined): boolean =>
  found.isHere && (!known?.isHere || isExact(found));

/** Between two looks at what the phone has found. A service that doesn't take the place is asked less and less often. */
const pauseMs = 2000;
const longestPauseMs = 30_000;

/** What may have arrived is repeated after a longer pause than what surely hasn't. */
const findPause = (failures: number, unanswered: number): number =>
  failures === 0 ? pauseMs : Math.min(pauseMs * Math.max(failures, 3 ** unanswered), longestPauseMs);

/** Two alarms cost less than none, and many cost more: so often the phone repeats by itself what may have arrived. */
export const mostRepeats = 3;
/** The other tries are kept for the exact place. */
const mostRoughTries = 2;

type PlacedKind = 'sos' | 'panicPlace';

/**
 * Follows the phone until the helpers know exactly where it is; a first place of any kind counts as arrived.
 * `tell` sends a place, and returns it as it has arrived.
 */
export const tellBetterPlaces =
  (
    sent: Sent<PlacedKind>,
    tell: (place: HelpPlace) => Promise<HelpPlace | undefined>,
  ): AppThunk<Promise<Outcome<PlacedKind>>> =>
  async (dispatch, getState) => {
    const { id, content } = sent;
    const isSameSession = authorizationManager.watchSession();
    const find = () => getState().sentReducer.mine.find((each): each is Sent<PlacedKind> => each.id === id);
    // Something newer counts, or nobody should look for them there any more.
    const isWanted = (): boolean => isSameSession() && !hasLapsed(sent) && !!find();
    const countUnanswered = (): number => find()?.content.unanswered ?? 0;
    const isGivenUp = (): boolean => countUnanswered() > mostRepeats;
    const endFollowing = LocationService.follow();
    let { place } = content;
    let failures = 0;
    const isEnough = (): boolean => isExact(place) || (!content.place && !!place);
    while (!isEnough() && !isGivenUp() && isWanted()) {
      const { phone } = getState().geoLocationReducer;
      const found = phone && toHelpPlace(phone);
      const isDue = isExact(found) || countUnanswered() < mostRoughTries;
      const better = found && isDue && isBetter(found, place) ? found : undefined;
      const told = better && (await tell(better));
      failures = better && !told ? failures + 1 : 0;
      place = told ?? place;
      if (told) await dispatch(noteSent<PlacedKind>(id, () => ({ content: { place } })));
      else if (!isGivenUp()) await sleep(findPause(failures, countUnanswered()));
    }
    endFollowing();
    if (!place) return { fate: 'refused', next: 'send', reason: localeStrings.unknownLocationText };
    return { fate: 'taken', next: isExact(place) || isGivenUp() ? undefined : 'follow' };
  };
