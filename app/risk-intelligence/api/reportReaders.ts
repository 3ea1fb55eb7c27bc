import { filled, list, numeric, orNone, type Read, record, text } from '../../core/utils/readers';
import type {
  CityReport,
  CountryReport,
  CountrySummary,
  CovidReport,
  ReportChapter,
  ReportGeometry,
  ReportSection,
} from '../shared/riskReports.types';

/** An empty record is no word on whether there is a report. */
const reportOrNone = <Report>(read: Read<Report>) => orNone(filled(read));

const section = record<ReportSection>(
  { chapter_id: numeric },
  { title: text, text, subcategory_id: numeric, subcategory: text },
);

export const readCountryReport = reportOrNone(
  record<CountryReport>(
    {},
    {
      risk_level: text,
      summary: record<CountrySummary>({}, { summary: text, risk_level: text }),
      chapters: list(record<ReportChapter>({}, { title: text, risk_level: text, sections: list(section) })),
      geometries: list(record<ReportGeometry>({ name: text as Read<ReportGeometry['name']> })),
    },
  ),
);

const anyRecord = record<object>({});

/** What is shown field by field may have any form. */
export const readCovidReport = reportOrNone(
  record<CovidReport>(
    {},
    {
      name: text,
      covid_risk_level: text,
      cases: anyRecord,
      infection: record<NonNullable<CovidReport['infection']>>({}, { rate: numeric, level: text }),
      vaccinated: record<NonNullable<CovidReport['vaccinated']>>(
        {},
        { fully: anyRecord, one_dose: anyRecord },
      ),
    },
  ),
);

export const readCityReport = reportOrNone(
  record<CityReport>(
    {},
    {
      name: text,
      risk_level_id: numeric,
      overview: text,
      health: text,
      safety: text,
      arrival: text,
      calendar: text,
      getting_around: text,
    },
  ),
);
