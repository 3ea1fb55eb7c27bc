import { images } from './EventCardIcons';

it('has a picture for every name of the icon tables', () => {
  const names = Object.keys(images);
  expect(names).toHaveLength(92);
  expect(names.filter((name) => !images[name])).toEqual([]);
});
