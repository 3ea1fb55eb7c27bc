/** A square of the ground, in pixels of a screen with two of them to a point. */
const side = 256;
const grains = 90;
const bytes = 4;
const earth = [120, 108, 84];

const paint = (size: number, opacityAt: (x: number, y: number) => number, colour: number[]) => {
  const data = new Uint8Array(size * size * bytes);
  for (let y = 0; y < size; y += 1)
    for (let x = 0; x < size; x += 1)
      data.set([...colour, Math.round(255 * opacityAt(x, y))], (y * size + x) * bytes);
  return { width: size, height: size, data };
};

/** How much of a disc lies on a pixel. */
const cover = (distance: number, radius: number): number => Math.min(1, Math.max(0, radius - distance + 0.5));

/** Fine dots without any order, and no line anywhere. What leaves the square on one side comes in on the other. */
const drawGrain = () => {
  // These steps fill a square evenly, and never in rows.
  const [stepX, stepY] = [0.7548776662, 0.569840291];
  const dots = Array.from({ length: grains }, (_, index) => ({
    x: ((index * stepX) % 1) * side,
    y: ((index * stepY) % 1) * side,
    radius: 0.9 + 0.5 * ((index * 0.618) % 1),
  }));
  const apart = (one: number, other: number): number => {
    const distance = Math.abs(one - other);
    return Math.min(distance, side - distance);
  };
  const opacityAt = (x: number, y: number): number =>
    Math.max(...dots.map((dot) => cover(Math.hypot(apart(x, dot.x), apart(y, dot.y)), dot.radius)));
  return paint(side, (x, y) => 0.16 * opacityAt(x, y), earth);
};

const dotSide = 16;

/** A town seen from afar: dark, with a light edge. */
const drawDot = () => {
  const middle = (dotSide - 1) / 2;
  const distance = (x: number, y: number): number => Math.hypot(x - middle, y - middle);
  return paint(dotSide, (x, y) => cover(distance(x, y), 4.5), [84, 78, 68]);
};

/** What the base map draws with, by the names under which its style asks for them. */
export const groundPictures = {
  grain: { id: 'grain', draw: drawGrain },
  dot: { id: 'dot', draw: drawDot },
};
