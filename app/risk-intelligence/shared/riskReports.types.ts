import type { LngLat } from '../../core/utils/geodesy';

/** A GeoJSON geometry under the provider's names. */
export interface ReportGeometry {
  name: 'Polygon' | 'MultiPolygon';
  coordinates: LngLat[][] | LngLat[][][];
}

export interface ReportSection {
  chapter_id: number;
  title: string;
  /** HTML */
  text?: string | null;
  subcategory_id?: number;
  subcategory?: string;
  emergency_numbers?: { service_category: string; number: string; additional_info?: string | null }[];
}

export interface ReportChapter {
  chapter_id: number;
  title?: string;
  risk_level?: string | null;
  sections?: ReportSection[];
}

export interface CountrySummary {
  /** HTML */
  summary?: string | null;
  risk_level?: string | null;
}

export interface CountryReport {
  type?: string;
  country?: string;
  country_code?: string;
  country_name?: string;
  risk_level?: string | null;
  client_id?: number;
  global_region_id?: number;
  global_region_name?: string;
  summary?: CountrySummary;
  geometries?: ReportGeometry[];
  chapters?: ReportChapter[];
}

/** The risk texts are HTML; a city has only some of them. */
export interface CityReport {
  id?: number;
  type?: string;
  name?: string;
  code?: string;
  country?: string;
  risk_level_id?: number;
  risk_level?: string;
  overview?: string | null;
  latitude?: string;
  longitude?: string;
  zoom?: string;
  client_id?: number;
  health?: string;
  safety?: string;
  arrival?: string;
  calendar?: string;
  getting_around?: string;
}

interface DatedText {
  /** HTML */
  text?: string | null;
  last_update?: string | null;
}

interface VaccinatedShare {
  percent?: number | null;
  as_of_date?: string | null;
}

export interface CovidInternationalTravel {
  masks?: DatedText & { requirement?: string };
  testing?: DatedText & {
    when?: string;
    /** One or more addresses, separated by "; ". */
    rules?: string;
    need_test?: string;
    test_type?: string;
    exemptions?: string | null;
    minimum_age?: number;
    requirement?: string;
    test_validity?: { hours?: number; before?: string };
    arrival_test_days?: number | null;
  };
  tracing_app?: DatedText & { need_app?: string; ios_urls?: string[]; android_urls?: string[] };
  vaccination?: DatedText & {
    source_url?: string;
    requirement?: string;
    qualified_vaccines?: string[];
    accepted_certificates?: string;
    vaccinated_travellers?: { policy?: string; exemptions?: string | null };
  };
  exit_country?: DatedText & { exit_ban?: string; requirement?: string; exit_requirements?: string };
  entry_and_borders?: DatedText & {
    entry_ban?: string;
    exemptions?: string | null;
    entry_rules?: string;
    through_date?: string;
    land_border_ban?: string | null;
    banned_countries?: string[];
    maritime_border_ban?: string;
  };
  international_flights?: DatedText & { is_banned?: string; through_date?: string };
  quarantine_on_arrival?: DatedText & {
    days?: number;
    type?: string;
    rules?: string;
    who_needs?: string;
    mandate_list?: string;
    required_countries?: string[];
  };
  health_travel_documentations?: DatedText & {
    health_document?: string | null;
    travel_document?: string;
    need_documentations?: string;
  };
  other_international_travel_restrictions?: DatedText;
}

export interface CovidCity {
  id?: number | string;
  name?: string;
  code?: string;
  summary?: string | null;
  lat?: number | string;
  lng?: number | string;
  covid_risk_level?: string;
}

/** Beside its own fields a region carries records of rules under their names. */
export interface CovidRegion {
  id?: number | string;
  name?: string;
  code?: string;
  summary?: string | null;
  covid_risk_level?: string;
  [rules: string]: unknown;
}

export interface CovidReport {
  id?: string;
  code?: string;
  name?: string;
  risk_level?: string | null;
  covid_risk_level?: string | null;
  summary?: string | null;
  hotspots?: string | null;
  cases?: {
    active?: number | null;
    deaths?: number | null;
    confirmed?: number | null;
    recovered?: number | null;
    as_of_date?: string | null;
  };
  infection?: { rate?: number | null; level?: string | null; as_of_date?: string | null };
  vaccinated?: { fully?: VaccinatedShare; one_dose?: VaccinatedShare };
  policy?: {
    text?: string | null;
    start_date?: string | null;
    end_date?: string | null;
    last_update?: string | null;
    source_url?: string | null;
    current_status?: string | null;
  };
  resources?: {
    covid_dashboard?: string | null;
    government_covid_site?: string | null;
    health_dept_covid_site?: string | null;
  };
  cities?: CovidCity[];
  regions?: CovidRegion[];
  domestic_situation?: {
    domestic_travel?: DatedText;
    areas_on_lockdown?: DatedText;
    areas_under_curfew?: DatedText;
    other_domestic_restrictions?: DatedText;
    additional_sections?: DatedText[];
  };
  international_travel?: CovidInternationalTravel;
  domestic_infection_map?: string | null;
}
