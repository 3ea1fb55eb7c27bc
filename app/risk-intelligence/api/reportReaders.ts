import { filled, list, number, type Read, record, text } from '../../core/utils/readers';
import type {
  CityReport,
  CountryReport,
  CountrySummary,
  CovidReport,
  ReportChapter,
  ReportGeometry,
  ReportSection,
} from '../shared/riskReports.types';

/** A service that has no report on a place may answer with nothing. */
const orNone =
  <Report>(read: Read<Report>): Read<Report | null> =>
  (body) =>
    body === undefined || body === null ? null : filled(read)(body);

const section = record<ReportSection>(
  { chapter_id: number },
  { title: text, text, subcategory_id: number, subcategory: text },
);

export const readCountryReport = orNone(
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
export const readCovidReport = orNone(
  record<CovidReport>(
    {},
    {
      name: text,
      covid_risk_level: text,
      cases: anyRecord,
      infection: record<NonNullable<CovidReport['infection']>>({}, { rate: number, level: text }),
      vaccinated: record<NonNullable<CovidReport['vaccinated']>>(
        {},
        { fully: anyRecord, one_dose: anyRecord },
      ),
    },
  ),
);

export const readCityReport = orNone(
  record<CityReport>(
    {},
    {
      name: text,
      risk_level_id: number,
      overview: text,
      health: text,
      safety: text,
      arrival: text,
      calendar: text,
      getting_around: text,
    },
  ),
);
