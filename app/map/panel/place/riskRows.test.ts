import type { ReportChapter } from '../../../risk-intelligence/shared/riskReports.types';
import { getSections, listCityRisks, listCountryRisks } from './riskRows';

const section = (chapter_id: number, title: string, subcategory_id?: number) => ({
  chapter_id,
  title,
  subcategory_id,
  text: `<p>${title}</p>`,
});
const chapters: ReportChapter[] = [
  { chapter_id: 1, risk_level: 'Low', sections: [section(1, 'Overview', 1)] },
  {
    chapter_id: 2,
    risk_level: 'EXTREME',
    sections: [section(2, 'War', 2), section(2, 'Terror', 3), section(2, 'Marches', 4)],
  },
  { chapter_id: 3, risk_level: 'High', sections: [section(3, 'Theft', 5), section(3, 'Law', 6)] },
  { chapter_id: 4, sections: [section(4, 'Natural and Environmental'), section(4, 'Medical')] },
  { chapter_id: 5, sections: [section(5, 'Buses', 11), section(5, 'Nights', 13)] },
];

it('makes a row of each kind of risk, and one of the whole chapter on getting about', () => {
  const rows = listCountryRisks(chapters);
  expect(rows.map(({ category, risk_level = '' }) => `${category} ${risk_level}`.trim())).toEqual([
    'political Low',
    'conflict EXTREME',
    'terrorism EXTREME',
    'unrest EXTREME',
    'crime High',
    'natural',
    'health',
    'travel',
  ]);
  const told = rows.map((row) => getSections(row, chapters).map(({ title }) => title));
  expect(told.slice(4)).toEqual([['Theft'], ['Natural and Environmental'], ['Medical'], ['Buses', 'Nights']]);
});

it('lists what a city report has', () => {
  const rows = listCityRisks({ id: 1, calendar: '<p>May</p>', health: '<p>Water</p>', safety: '' });
  expect(rows.map(({ category }) => category)).toEqual(['health', 'calendar']);
  expect(getSections(rows[1] as (typeof rows)[0], null)).toEqual([{ text: '<p>May</p>' }]);
});
