import type {
  CityReport,
  ReportChapter,
  ReportSection,
} from '../../../risk-intelligence/shared/riskReports.types';
import type { RiskRow } from '../../../risk-intelligence/types';

/** These two sections carry no number of their own: they are known by their titles. */
const naturalAndHealth = 4;
const titledSubcategories: Readonly<Record<string, number>> = {
  'Natural and Environmental': 909,
  Medical: 910,
};
const travel = 5;

const subcategoryOf = ({ chapter_id, title, subcategory_id }: ReportSection): number | undefined =>
  (chapter_id === naturalAndHealth ? titledSubcategories[title] : undefined) ?? subcategory_id;

/** The category of a section, by its chapter and subcategory. */
const categories: Readonly<Record<string, string>> = {
  '1.1': 'political',
  '2.2': 'conflict',
  '2.3': 'terrorism',
  '2.4': 'unrest',
  '3.5': 'crime',
  '4.909': 'natural',
  '4.910': 'health',
};

/** A country's risks in the order of its report. The whole chapter on getting about is one row. */
export const listCountryRisks = (chapters: readonly ReportChapter[]): RiskRow[] => {
  const rows: RiskRow[] = [];
  for (const { risk_level, sections = [] } of chapters)
    for (const section of sections) {
      const { chapter_id } = section;
      const subcategory_id = subcategoryOf(section);
      const category = categories[`${chapter_id}.${subcategory_id}`];
      const row = { risk_level: risk_level ?? undefined, chapter_id };
      if (category) rows.push({ ...row, category, subcategory_id });
      else if (chapter_id === travel && !rows.some(({ category: known }) => known === 'travel'))
        rows.push({ ...row, category: 'travel' });
    }
  return rows;
};

/** The fields of a city report that are shown as risk rows, in this order. */
const cityRiskCategories = Object.freeze([
  'health',
  'safety',
  'arrival',
  'calendar',
  'getting_around',
] as const);

export const listCityRisks = (report: CityReport): RiskRow[] =>
  cityRiskCategories
    .filter((category) => report[category])
    .map((category, chapter_id) => ({ category, text: report[category], chapter_id }));

type Told = Pick<ReportSection, 'text'> & Partial<Pick<ReportSection, 'title'>>;

/** What the report says about a row. */
export const getSections = (row: RiskRow, chapters: readonly ReportChapter[] | null): Told[] => {
  if (row.text !== undefined) return [{ text: row.text }];
  const isAbout = (section: ReportSection) =>
    section.chapter_id === row.chapter_id &&
    (row.subcategory_id === undefined || subcategoryOf(section) === row.subcategory_id);
  return (chapters ?? []).flatMap(({ sections = [] }) => sections.filter(isAbout));
};
