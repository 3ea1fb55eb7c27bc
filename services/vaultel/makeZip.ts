/**
 * Packs texts into an uncompressed ZIP archive in memory. makeZip lays down each file as a header,
 * its name and its bytes, gathers a directory entry for it on the way, and closes with the
 * directory and an end record. The checksum of each content is a CRC-32, worked out with this
 * table, which is built once on loading.
 */
const crcTable = Array.from({ length: 256 }, (_, byte) => {
  let value = byte;
  for (let bit = 0; bit < 8; bit++) value = value & 1 ? (value >>> 1) ^ 0xedb88320 : value >>> 1;
  return value >>> 0;
});

/**
 * The last shift makes the result unsigned; XOR can give a negative number, which writeUInt32LE
 * refuses.
 */
const checksum = (content: Buffer): number =>
  (content.reduce((crc, byte) => (crc >>> 8) ^ (crcTable[(crc ^ byte) & 255] ?? 0), 0xffffffff) ^
    0xffffffff) >>>
  0;

/** 1 January 2024, in the form of the format. */
const day = ((2024 - 1980) << 9) | (1 << 5) | 1;

/** The fields that a file's own header and its entry in the directory have in common. */
const describe = (name: Buffer, content: Buffer): Buffer => {
  // Bytes left at zero have a meaning too: 4 and 5 say not compressed, 6 and 7 midnight, 24 and 25
  // no extra field.
  const fields = Buffer.alloc(26);
  fields.writeUInt16LE(20, 0);
  // Marks the name as UTF-8, which is what Buffer.from writes.
  fields.writeUInt16LE(0x0800, 2);
  fields.writeUInt16LE(day, 8);
  fields.writeUInt32LE(checksum(content), 10);
  // Packed and plain size are equal, as nothing is compressed.
  fields.writeUInt32LE(content.length, 14);
  fields.writeUInt32LE(content.length, 18);
  fields.writeUInt16LE(name.length, 22);
  return fields;
};

const numbers = (...values: [size: 2 | 4, value: number][]): Buffer =>
  Buffer.concat(
    values.map(([size, value]) => {
      const bytes = Buffer.alloc(size);
      bytes.writeUIntLE(value, 0, size);
      return bytes;
    }),
  );

/** An archive of texts, not compressed. */
export const makeZip = (texts: Record<string, string>): Buffer => {
  const files: Buffer[] = [];
  const directory: Buffer[] = [];
  let position = 0;
  Object.entries(texts).forEach(([path, text]) => {
    const [name, content] = [Buffer.from(path), Buffer.from(text)];
    const fields = describe(name, content);
    const file = Buffer.concat([Buffer.from('PK\x03\x04'), fields, name, content]);
    // The entry points to the start of the file's own header, so position may grow only
    // afterwards: the first file has 0, the second the length of the first.
    const attributes = numbers([2, 0], [2, 0], [2, 0], [4, 0], [4, position]);
    directory.push(Buffer.from('PK\x01\x02'), numbers([2, 20]), fields, attributes, name);
    files.push(file);
    position += file.length;
  });
  const list = Buffer.concat(directory);
  const count = files.length;
  // By now position is the length of all files together, which is where the directory starts.
  const end = numbers([2, 0], [2, 0], [2, count], [2, count], [4, list.length], [4, position], [2, 0]);
  return Buffer.concat([...files, list, Buffer.from('PK\x05\x06'), end]);
};
