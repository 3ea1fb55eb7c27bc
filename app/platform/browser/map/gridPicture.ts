const side = 128;
const faintGrey = [124, 118, 104, 70];

/** A square with lines along two of its sides; side by side the squares are a grid. */
const drawGrid = (): Uint8Array => {
  const data = new Uint8Array(side * side * faintGrey.length);
  for (let at = 0; at < side; at += 1)
    [at, at * side].forEach((pixel) => data.set(faintGrey, pixel * faintGrey.length));
  return data;
};

/** The map takes it under this name when its style has been read. */
export const gridPicture = { id: 'grid', draw: () => ({ width: side, height: side, data: drawGrid() }) };
