/** What to look for: the whole name first, then its first word with the country. */
export const getSearchString = (name: string, attempt: number): string => {
  const parts = name.split(',');
  const [firstWord = ''] = (parts[0] ?? '').split(' ');
  const last = parts.at(-1) ?? '';
  return attempt === 0 || firstWord === last.trim() ? name : `${firstWord},${last}`;
};
