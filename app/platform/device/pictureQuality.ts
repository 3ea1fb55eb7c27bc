/** The share of the size that is allowed, and a little less, since quality and size don't go hand in hand. */
export const qualityFor = (size: number, maximumSize: number, quality = 1): number => {
  if (size <= maximumSize) return quality;
  const percent = Math.floor((maximumSize / size) * 100) - 5;
  return Math.min(quality, Math.max(percent, 1) / 100);
};
