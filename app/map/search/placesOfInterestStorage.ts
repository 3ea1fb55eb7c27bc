import { StorageKeys } from '../../core/config/StorageKeys';
import { PlaceTypes } from '../../core/places/PlaceTypes';
import type { AppThunk } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { createLock } from '../../core/utils/createLock';
import { isRecord } from '../../core/utils/readRecord';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import type { SelectedPlace } from '../../risk-intelligence/types';
import type { PlaceOfInterest } from '../types';
import { updatePlacesOfInterestList } from './locationSearchReducer';

const { TEST_USER, BOOKMARKS_KEY } = StorageKeys;
const mostPlaces = 10;

export const BookmarkStatus = Object.freeze({
  Successful: 1,
  Failed: 2,
  ExceedsMaxLimit: 3,
} as const);
export type BookmarkStatus = (typeof BookmarkStatus)[keyof typeof BookmarkStatus];

type Place = Pick<SelectedPlace, 'code' | 'name' | 'type'>;

/** A place without a type is a country. */
export const retrievePlaceType = ({ type }: Place): string => type || PlaceTypes.Country;

const isEqual = (one = '', other = ''): boolean => one.toLowerCase() === other.toLowerCase();

/** Countries are known by their code; of cities and regions several have the same one. */
export const isMatchingItem = (item: PlaceOfInterest, place: Place): boolean => {
  const type = retrievePlaceType(place);
  if (retrievePlaceType(item) !== type || !isEqual(item.code, place.code)) return false;
  return type === PlaceTypes.Country || isEqual(item.name, place.name);
};

export const checkIfCountryIsBookmarked = (list: readonly PlaceOfInterest[], place: Place): boolean =>
  list.some((item) => isMatchingItem(item, place));

interface UserData {
  [BOOKMARKS_KEY]?: PlaceOfInterest[];
}

/** A damaged entry counts as none. One that can't be read at all fails, and is left alone. */
const getUserData = async (): Promise<UserData> => {
  const text = await keyValueStorage.get(TEST_USER);
  try {
    const data: unknown = JSON.parse(text ?? '');
    return isRecord(data) ? data : {};
  } catch {
    return {};
  }
};

const getBookmarksForUser = ({ [BOOKMARKS_KEY]: places }: UserData): PlaceOfInterest[] =>
  Array.isArray(places) ? places : [];

const lock = createLock();

/** Changes the list on the phone, one change after the other. Whatever else the entry holds stays. */
const change =
  (edit: (places: PlaceOfInterest[]) => PlaceOfInterest[]): AppThunk<Promise<boolean>> =>
  (dispatch) =>
    lock.run(() =>
      attempt('PLACES', async () => {
        const data = await getUserData();
        const places = edit(getBookmarksForUser(data));
        await keyValueStorage.set(TEST_USER, JSON.stringify({ ...data, [BOOKMARKS_KEY]: places }));
        dispatch(updatePlacesOfInterestList(places));
      }),
    );

/** Puts a place among those that the person wants to find again. One that is there takes the new level. */
export const bookmarkCountry =
  (place: PlaceOfInterest): AppThunk<Promise<BookmarkStatus>> =>
  async (dispatch) => {
    const item: PlaceOfInterest = {
      ...place,
      code: place.code.toLowerCase(),
      severity: place.severity.toLowerCase(),
      type: retrievePlaceType(place),
    };
    let isFull = false;
    const isKept = await dispatch(
      change((places) => {
        const { severity } = item;
        if (checkIfCountryIsBookmarked(places, item))
          return places.map((each) => (isMatchingItem(each, item) ? { ...each, severity } : each));
        isFull = places.length >= mostPlaces;
        return isFull ? places : [...places, item];
      }),
    );
    if (!isKept) return BookmarkStatus.Failed;
    return isFull ? BookmarkStatus.ExceedsMaxLimit : BookmarkStatus.Successful;
  };

export const removeBookmark = (place: Place): AppThunk<Promise<boolean>> =>
  change((places) => places.filter((item) => !isMatchingItem(item, place)));

/** Brings the places that are kept on the phone into the location search. */
export const loadPlacesOfInterest = (): AppThunk<Promise<void>> => async (dispatch) => {
  const places = getBookmarksForUser(await getUserData());
  if (places.length > 0) dispatch(updatePlacesOfInterestList(places));
};
