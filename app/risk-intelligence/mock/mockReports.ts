import { judgeReply, type Reply } from '../../core/network/judgeReply';
import { PlaceTypes } from '../../core/places/PlaceTypes';
import type { LngLat } from '../../core/utils/geodesy';
import type { RiskIntelligenceApiService } from '../shared/RiskIntelligenceApiService';
import type { CityReport, CountryReport, CovidReport, ReportChapter } from '../shared/riskReports.types';
import type { PlacedReport, PlaceGeometry, SelectedPlace } from '../types';

type Service = Pick<
  typeof RiskIntelligenceApiService,
  | 'getCountryReport'
  | 'getCovidReport'
  | 'getCityReportUsingIATA'
  | 'getCityReportUsingCoordinates'
  | 'getLayers'
  | 'getProximityFeed'
>;

const text = '<p>Sample text for testers, with a <a href="https://example.com">link</a>.</p>';

const section = (chapter_id: number, title: string, subcategory_id?: number) => ({
  chapter_id,
  title,
  subcategory_id,
  text,
});

const chapters: ReportChapter[] = [
  { chapter_id: 1, risk_level: 'Low', sections: [section(1, 'Political overview', 1)] },
  {
    chapter_id: 2,
    risk_level: 'Moderate',
    sections: [section(2, 'Conflict', 2), section(2, 'Terrorism', 3), section(2, 'Unrest', 4)],
  },
  { chapter_id: 3, risk_level: 'Medium', sections: [section(3, 'Crime', 5)] },
  {
    chapter_id: 4,
    risk_level: 'High',
    sections: [section(4, 'Natural and Environmental'), section(4, 'Medical')],
  },
  { chapter_id: 5, risk_level: 'Extreme', sections: [section(5, 'Local travel', 11)] },
];

const mockdataCountryIntel: CountryReport = {
  type: 'country',
  country_name: 'A territory with a name that is long enough to try every layout of a card',
  risk_level: 'Moderate',
  summary: { summary: text, risk_level: 'Moderate' },
  geometries: [],
  chapters,
};

const mockDataCityIntel: CityReport = {
  id: 1,
  type: 'place',
  name: 'Sample city',
  risk_level_id: 3,
  risk_level: 'Medium',
  overview: text,
};

const mockdataCovidIntel: CovidReport = {
  name: 'Sample country',
  covid_risk_level: 'Extreme',
  summary: text,
  infection: { rate: 1152.08, level: 'Extreme' },
  cases: { confirmed: 120_000, deaths: 800, active: 5, recovered: null, as_of_date: '2022-06-24' },
  vaccinated: { one_dose: { percent: 80.776, as_of_date: '2022-06-24' }, fully: { percent: null } },
};

const report = (id: string, title: string, [n, t]: LngLat): PlacedReport => {
  const now = Math.floor(Date.now() / 1000);
  return {
    type: 'report',
    object: {
      id,
      id3: id,
      title,
      description: text,
      severity: 'high',
      labels_obj: [{ machine_name: 'protest' }],
      location: { n: String(n), t: String(t) },
      location_name: 'United States',
      start_ts: now - 3600,
      until_ts: now + 3600,
      created_on: now,
      isMock: true,
    },
  };
};

const [west, south, east, north] = [-77.12, 38.8, -76.91, 39];

const mockOutline: PlaceGeometry = {
  code: 'us',
  riskLevel: 'Low',
  geometries: [
    {
      name: 'Polygon',
      coordinates: [
        [
          [west, south],
          [east, south],
          [east, north],
          [west, north],
          [west, south],
        ],
      ],
    },
  ],
  searchData: { type: PlaceTypes.City, centerPoint: [(west + east) / 2, (south + north) / 2], zoomLevel: 10 },
};

/** What testers find, whatever they pick: the place of the reports, and an outline for all but countries. */
export const getMockData = (
  type: string,
): { place: Pick<SelectedPlace, 'name'>; outline: PlaceGeometry } => ({
  place: { name: type === PlaceTypes.Country ? mockdataCountryIntel.country_name : mockDataCityIntel.name },
  outline: mockOutline,
});

/** The service of testers: the same reports on every place, or none. */
export const mockReports = (isHidden: boolean): Service => {
  const answer = async <Data>(data: Data): Promise<Reply<Data>> => judgeReply({ status: 200 }, () => data);
  const city = () => answer(isHidden ? {} : mockDataCityIntel);
  const feed = () => [
    report('mock-1', 'Sample protest', [-77.03, 38.9]),
    report('mock-2', 'Sample storm', [-87.63, 41.88]),
  ];
  return {
    getCountryReport: () => answer(isHidden ? { chapters: [], summary: {} } : mockdataCountryIntel),
    getCovidReport: () => answer(isHidden ? {} : mockdataCovidIntel),
    getCityReportUsingIATA: city,
    getCityReportUsingCoordinates: city,
    getLayers: () => answer([]),
    getProximityFeed: () => answer(isHidden ? [] : feed()),
  };
};
