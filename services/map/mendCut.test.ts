import { mendCut, type Ring } from './mendCut';

const [least, most] = [-64, 4160];

it('parts land that the cut has tied together along the edge of a tile', () => {
  // Two headlands reach in from the left; the library runs along the edge between them, and back.
  const tied: Ring = [
    [least, 100],
    [500, 200],
    [least, 300],
    [least, 1000],
    [600, 1100],
    [least, 1200],
    [least, 100],
  ];
  const island: Ring = [
    [2000, 2000],
    [2100, 2000],
    [2100, 2100],
    [2000, 2000],
  ];
  expect(mendCut([tied, island])).toEqual([
    island,
    [
      [least, 1000],
      [600, 1100],
      [least, 1200],
      [least, 1000],
    ],
    [
      [least, 100],
      [500, 200],
      [least, 300],
      [least, 100],
    ],
  ]);
});

it('leaves a tile full of land as it is, and closes land around its corners', () => {
  const full: Ring = [
    [least, least],
    [most, least],
    [most, most],
    [least, most],
    [least, least],
  ];
  expect(mendCut([full])).toEqual([full]);
  const east: Ring = [
    [3000, least],
    [most, least],
    [most, most],
    [2000, most],
    [3000, least],
  ];
  expect(mendCut([east])).toEqual([
    [
      [2000, most],
      [3000, least],
      [most, least],
      [most, most],
      [2000, most],
    ],
  ]);
});
