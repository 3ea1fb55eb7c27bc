/** Many pieces in one file: the places of all come first, so that each can be taken alone. */
type Places = Record<string, [start: number, end: number]>;

/**
 * The bytes of the unsigned 32-bit number that tells how long the list of places is.
 */
const headLength = 4;

export const pack = (pieces: [name: string, content: Uint8Array | string][]): Buffer => {
  const contents = pieces.map(([name, content]) => [name, Buffer.from(content)] as const);
  const places: Places = {};
  let end = 0;
  // The old end is read before it grows: pieces of 3 and 5 bytes get [0, 3] and [3, 8], counted
  // from the first content byte.
  for (const [name, { length }] of contents) places[name] = [end, (end += length)];
  const list = Buffer.from(JSON.stringify(places));
  const head = Buffer.alloc(headLength);
  head.writeUInt32LE(list.length);
  return Buffer.concat([head, list, ...contents.map(([, content]) => content)]);
};

/**
 * Pieces are views into the packed buffer, not copies, and an unknown name gives undefined.
 */
export const unpack = (packed: Buffer): ((name: string) => Buffer | undefined) => {
  const first = headLength + packed.readUInt32LE();
  const places = JSON.parse(packed.toString('utf8', headLength, first)) as Places;
  return (name) => {
    const place = places[name];
    return place && packed.subarray(first + place[0], first + place[1]);
  };
};
