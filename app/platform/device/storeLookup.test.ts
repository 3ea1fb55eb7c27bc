import { readStorePage } from './storeLookup';

describe('readStorePage', () => {
  it('finds the version and its day between other days', () => {
    const page =
      '[["Jan 5, 2021",[1609804800,0]]] … [["Dec 4, 2025",[1764806400,0]]] … [[["5.10.2"]],[[[36]]]] … ["4.8"]';
    expect(readStorePage(page)).toEqual({
      version: '5.10.2',
      currentVersionReleaseDate: '2025-12-04T00:00:00.000Z',
    });
  });

  it('fails on a page without a version', () => {
    expect(() => readStorePage('<h1>We are sorry, the requested URL was not found</h1>')).toThrow();
  });
});
