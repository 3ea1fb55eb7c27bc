import { startApp } from '../../../test/startApp';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import {
  bookmarkCountry,
  BookmarkStatus,
  loadPlacesOfInterest,
  removeBookmark,
} from './placesOfInterestStorage';

const mali = { name: 'Mali', code: 'ML', severity: 'Extreme' };
const stored = async () =>
  JSON.parse((await keyValueStorage.get('user1')) ?? '{}') as Record<string, unknown>;

it('keeps ten places, each once, and whatever else the entry holds', async () => {
  const { dispatch, getState } = await startApp();
  await keyValueStorage.set('user1', '{"theme":"dark"}');
  const twice = [dispatch(bookmarkCountry(mali)), dispatch(bookmarkCountry(mali))];
  expect(await Promise.all(twice)).toEqual([BookmarkStatus.Successful, BookmarkStatus.Successful]);
  const item = { name: 'Mali', code: 'ml', severity: 'extreme', type: 'country' };
  expect(await stored()).toEqual({ theme: 'dark', bookmarks: [item] });

  const others = Array.from({ length: 10 }, (_, index) => ({
    ...mali,
    name: `City ${index}`,
    type: 'place',
  }));
  const results = await Promise.all(others.map((place) => dispatch(bookmarkCountry(place))));
  expect(results.filter((result) => result === BookmarkStatus.ExceedsMaxLimit)).toHaveLength(1);
  await dispatch(removeBookmark({ name: 'Other name', code: 'ml' }));
  expect(getState().locationSearchReducer.placesOfInterest.map(({ name }) => name)).toEqual(
    others.slice(0, 9).map(({ name }) => name),
  );
});

it('never writes over a list that it could not read', async () => {
  const { dispatch, getState } = await startApp();
  await dispatch(bookmarkCountry(mali));
  const before = await stored();
  const reading = jest.spyOn(keyValueStorage, 'get').mockRejectedValue(new Error('The storage is locked'));
  expect(await dispatch(bookmarkCountry({ ...mali, code: 'fr' }))).toBe(BookmarkStatus.Failed);
  reading.mockRestore();
  expect(await stored()).toEqual(before);
  await dispatch(loadPlacesOfInterest());
  expect(getState().locationSearchReducer.placesOfInterest).toHaveLength(1);
});
