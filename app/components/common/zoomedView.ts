/** How a picture lies in its frame: its size, and how far its middle is from the middle of the frame. */
export interface ZoomedView {
  scale: number;
  x: number;
  y: number;
}

export interface Point {
  x: number;
  y: number;
}

export interface FrameSize {
  width: number;
  height: number;
}

const largest = 5;
export const wholePicture: ZoomedView = { scale: 1, x: 0, y: 0 };

const within = (value: number, limit: number): number => Math.min(Math.max(value, -limit), limit);

/** Zooms by a factor around a point (measured from the middle of the frame), which then moves by a distance. */
export const zoomView = (
  view: ZoomedView,
  factor: number,
  point: Point,
  moved: Point,
  frame: FrameSize,
): ZoomedView => {
  const scale = Math.min(Math.max(view.scale * factor, 1), largest);
  const growth = scale / view.scale;
  // The picture always fills the frame.
  return {
    scale,
    x: within(point.x + moved.x + (view.x - point.x) * growth, ((scale - 1) * frame.width) / 2),
    y: within(point.y + moved.y + (view.y - point.y) * growth, ((scale - 1) * frame.height) / 2),
  };
};
