/** Gives the segments of one list ids of their own: the clock, counted on where it stands still. */
export const convertToUIData = <Segment, Converted>(
  segments: Segment[] | null | undefined,
  convert: (segment: Segment) => Converted,
): (Converted & { id: number })[] => {
  const now = Date.now();
  return (segments ?? []).map((segment, index) => ({ ...convert(segment), id: now + index }));
};
