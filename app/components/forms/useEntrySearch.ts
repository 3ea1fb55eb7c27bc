import { useState } from 'react';

import { entryText } from './entryText';

const hasSameEntries = (a: readonly unknown[], b: readonly unknown[]): boolean =>
  a === b || (a.length === b.length && a.every((entry, index) => entry === b[index]));

/**
 * The search in a list of entries. Entries that the caller exchanges are shown whole: they answer his own
 * search, which may know more than the text that they show.
 */
export const useEntrySearch = <Entry>(dataSource: readonly Entry[], field: string) => {
  const [searchText, setSearchText] = useState('');
  const [filter, setFilter] = useState({ text: '', of: dataSource });
  if (!hasSameEntries(filter.of, dataSource)) setFilter({ text: '', of: dataSource });
  const search = (text: string) => {
    setSearchText(text);
    setFilter({ text: text.toLowerCase(), of: dataSource });
  };
  const shownEntries = filter.text
    ? dataSource.filter((entry) => entryText(entry, [field]).toLowerCase().includes(filter.text))
    : dataSource;
  return { searchText, search, shownEntries };
};
