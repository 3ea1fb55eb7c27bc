import { wholePicture, zoomView } from './ImageViewer';

const frame = { width: 400, height: 800 };
const still = { x: 0, y: 0 };

test('the point between the fingers stays where it is', () => {
  const point = { x: 80, y: -100 };
  const view = zoomView(wholePicture, 2, point, still, frame);
  // Twice as large, the spot that lay at the point lies at twice its place, moved by the offset.
  expect({ x: 2 * point.x + view.x, y: 2 * point.y + view.y }).toEqual(point);
});

test.each([
  ['smaller than its frame', 0.2, still, wholePicture],
  ['larger than five times', 9, still, { scale: 5, x: 0, y: 0 }],
  ['beyond its edge', 2, { x: 900, y: -900 }, { scale: 2, x: 200, y: -400 }],
  ['at all while it is whole', 1, { x: 50, y: 50 }, wholePicture],
])('a picture never goes %s', (_case, factor, moved, view) => {
  expect(zoomView(wholePicture, factor, still, moved, frame)).toEqual(view);
});
