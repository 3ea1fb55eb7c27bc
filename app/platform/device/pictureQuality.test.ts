import { qualityFor } from './pictureQuality';

const limit = 25165824;

it.each([
  [limit, undefined, 1],
  [limit + 1, undefined, 0.94],
  [limit * 2, undefined, 0.45],
  [limit * 2, 0.3, 0.3],
  [limit * 100, undefined, 0.01],
])('encodes %d bytes, asked for %p, with %d', (size, asked, quality) => {
  expect(qualityFor(size, limit, asked)).toBe(quality);
});
