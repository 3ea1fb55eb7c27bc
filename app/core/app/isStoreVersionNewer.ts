/**
 * Compares part by part, as numbers. A part that is missing or no number counts as equal, and the store's
 * further parts aren't looked at: 5.1 isn't told of 5.1.1.
 */
export const isStoreVersionNewer = (running?: string, offered?: string): boolean => {
  if (!running || !offered) return false;
  const theirs = offered.split('.');
  for (const [index, part] of running.split('.').entries()) {
    const difference = parseInt(theirs[index] ?? '', 10) - parseInt(part, 10);
    if (difference) return difference > 0;
  }
  return false;
};
