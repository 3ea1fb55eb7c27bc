import { describeReason, describeSent } from '../../components/dialogs/describeSent';
import { chooseBetter, isLocationRefused } from '../../core/location/geoLocationReducer';
import { hasOrganisationGot } from '../../core/sent/conclude';
import type { Sent } from '../../core/sent/types';
import type { RootState } from '../../core/store/types';
import { useAppSelector } from '../../core/store/useAppSelector';
import type { Coordinates } from '../../platform/location/position.types';
import { countryPoints } from '../numbers/countryPoints.data';
import type { SOSState } from '../state/sosReducer';
import { type Call, isCall, type SOSPlace } from '../types';
import { type HelpPlace, isExact, judgeAge, toHelpPlace } from './helpPlace';

type Known = Pick<RootState, 'sosReducer' | 'geoLocationReducer' | 'sentReducer'>;

/** Degrees, some 300 metres: an address holds that far until the next one is there. */
const near = 0.003;

export const isNear = (first: Coordinates, second: Coordinates): boolean =>
  Math.abs(first.latitude - second.latitude) < near && Math.abs(first.longitude - second.longitude) < near;

/** The address and the numbers were asked for there. */
export const isLocated = ({ locatedAt }: SOSState, position: Coordinates): boolean =>
  !!locatedAt && isNear(locatedAt, position);

/** The address there; null where there is none, and nothing while the phone doesn't know it. */
export const addressAt = (sos: SOSState, position: Coordinates): HelpPlace['address'] =>
  isLocated(sos, position) ? sos.location : undefined;

/** A point in a country. It lies on the phone: nobody waits for a search by name. */
const placeOfCountry = (country: SOSPlace | undefined): HelpPlace | undefined => {
  const [latitude, longitude] = countryPoints[country?.countryCode?.toLowerCase() ?? ''] ?? [];
  return latitude === undefined || longitude === undefined
    ? undefined
    : { position: { latitude, longitude }, isHere: false, address: country };
};

const isSame = (first = '', second = ''): boolean => first.toUpperCase() === second.toUpperCase();

/** A restart may have cost the phone what it knew: the place of then holds until there is a better one. */
const chooseBetterPlace = (then?: HelpPlace, now?: HelpPlace): HelpPlace | undefined => {
  if (!then?.takenAt || !now?.takenAt) return now ?? then;
  const found = { ...now.position, takenAt: now.takenAt };
  return chooseBetter({ ...then.position, takenAt: then.takenAt }, found) === found ? now : then;
};

/**
 * Where help would go now: to the phone. Where it was a while ago counts, too, unless the person has said since that they
 * are in another country. `then` is what was known when they have pressed.
 */
export const findHelpPlace = (
  { sosReducer: sos, geoLocationReducer: { phone } }: Known,
  then?: HelpPlace,
): HelpPlace | undefined => {
  const now = phone && { ...toHelpPlace(phone), address: addressAt(sos, phone) };
  const place = chooseBetterPlace(then, now);
  const country = placeOfCountry(sos.locationBySelectedCountry);
  if (!place?.takenAt) return country ?? place;
  const age = judgeAge(place.takenAt);
  const before = place.address?.countryCode;
  const hasLeft = !age.isHere && sos.sosSelectedCode && before && !isSame(before, sos.sosSelectedCode);
  return (hasLeft && country) || { ...place, ...age };
};

/**
 * The call for help that the dialog shows: the one that is on its way, also when it is only tried again, or one that has
 * arrived since the dialog was opened.
 */
export const findCall = ({ sentReducer, sosReducer }: Known, kind: Call['kind']): Call | undefined => {
  // "refused" with "ask": the phone is sending it again.
  const isOnItsWay = ({ fate, next }: Sent) => fate === 'underWay' || (fate === 'refused' && next === 'ask');
  const isShown = (sent: Sent) =>
    isOnItsWay(sent) || (hasOrganisationGot(sent) && !sosReducer.formerCalls.includes(sent.sentAt));
  return sentReducer.mine.findLast(
    (sent): sent is Call => sent.kind === kind && !sent.isReplaced && isShown(sent),
  );
};

/** What tells the organisation where to look. */
const findPlaced = ({ sentReducer }: Known, kind: Call['kind']): Sent<'sos' | 'panicPlace'> | undefined => {
  const placed = kind === 'sos' ? 'sos' : 'panicPlace';
  return sentReducer.mine.findLast((sent): sent is Sent<typeof placed> => sent.kind === placed);
};

/** Calls that the organisation may not have. CANCEL ends them all; until then the phone goes on, whatever is open. */
const listOpen = ({ sentReducer }: Known): Sent[] =>
  sentReducer.mine.filter(
    (sent) =>
      isCall(sent) &&
      !(sent.isReplaced || hasOrganisationGot(sent)) &&
      (sent.next !== undefined || sent.fate === 'unknown'),
  );

/** Why it hasn't arrived yet. Of the first try there is nothing to say. */
const describeOpen = (call: Sent | undefined): string | undefined =>
  call && call.fate !== 'underWay' ? `${describeSent([call]).title}. ${describeReason(call)}` : undefined;

/** What the SOS shows, each thing from where it is known. */
export const readSOS = (state: Known, kind: Call['kind'] = 'sos') => {
  const { sosReducer: sos, geoLocationReducer } = state;
  const call = findCall(state, kind);
  const open = listOpen(state);
  const isSOSTaken = !!call && hasOrganisationGot(call);
  // What the organisation has got stands beside "SOS Alert Sent", and not where the person has run to since.
  const placed = isSOSTaken ? findPlaced(state, kind) : undefined;
  const place = placed?.content.place ?? findHelpPlace(state);
  const address = place && (place.address ?? addressAt(sos, place.position));
  const isLookedFor = placed ? placed.next !== undefined : !isExact(place) || address === undefined;
  const maySearch = !isLocationRefused(geoLocationReducer);
  return {
    ...sos,
    place: place && { ...place, address },
    /** The phone may find its position yet. */
    maySearch,
    isSearching: maySearch && isLookedFor,
    isCalling: !!call,
    isSOSTaken,
    isOpen: open.length > 0,
    wait: describeOpen(open.findLast((sent) => sent.kind === kind)),
  };
};

export type SOS = ReturnType<typeof readSOS>;

export const useSOS = (kind?: Call['kind']): SOS => {
  const sosReducer = useAppSelector((state) => state.sosReducer);
  const geoLocationReducer = useAppSelector((state) => state.geoLocationReducer);
  const sentReducer = useAppSelector((state) => state.sentReducer);
  return readSOS({ sosReducer, geoLocationReducer, sentReducer }, kind);
};
