/** Servers and browsers climb up at "." and "..", even when the dots are encoded; encoded twice they stay text. */
const encodeSegment = (segment: string | number): string =>
  /^\.{1,2}$/.test(String(segment))
    ? String(segment).replaceAll('.', '%252E')
    : encodeURIComponent(String(segment));

/**
 * A fixed path followed by values, each of them one encoded segment:
 * `joinPath(RelativePathUrl.Place, id)`. Further fixed paths follow the result:
 * `joinPath(RelativePathUrl.RIUsers, id) + RelativePathUrl.RIContacts`.
 */
export const joinPath = (path: string, ...segments: (string | number)[]): string =>
  [path.replace(/\/$/, ''), ...segments.map(encodeSegment)].join('/');
