import { deploymentSettings } from '../../core/config/deploymentSettings';
import { globalBaseUrls } from '../../core/config/HostUrl';
import { mobileServiceClientNoLogout } from '../../core/network/client';
import type { HttpClientOptions } from '../../core/network/HttpClient.types';
import { joinPath } from '../../core/network/joinPath';
import { featureManager } from '../../core/store/featureManager';
import { list, type Read, record } from '../../core/utils/readers';
import type { RawRecord } from '../../core/utils/readRecord';
import { readCountryReport, readCovidReport } from './reportReaders';

/** Travellers are known there by their sign-in, others by the organisation's keys. */
const usualOptions = (): HttpClientOptions =>
  featureManager.IsVynApp
    ? { tokenType: 'jwtToken' }
    : {
        tokenType: 'riskLine',
        headers: { 'x-company-key': deploymentSettings.keys.riskLineCompany, accept: 'application/json' },
      };

const riskLineClient = (baseUrl?: string, options = usualOptions()) =>
  mobileServiceClientNoLogout(baseUrl || globalBaseUrls.currentRiskLineApiEnvironment, options);

const rows: Read<RawRecord[]> = (body) =>
  Array.isArray(body) ? list(record<RawRecord>({}))(body) : undefined;

/** What the reports are sorted by, under the name that the provider gives it. */
const getCollection = <Name extends string>(path: string, name: Name) =>
  riskLineClient().get(
    `/v2/client-docs/collections/${path}`,
    record<Record<Name, RawRecord[]>>({ [name]: rows } as Record<Name, Read<RawRecord[]>>),
  );

/** The provider of the risk data. The reports that people read come from it through the risk-intelligence service. */
export const RiskLineApiService = {
  getCountries: () => getCollection('countries', 'countries'),
  getCategories: () => getCollection('categories', 'categories'),
  getRiskLevels: () => getCollection('risk-levels', 'risk_levels'),
  getCountryReport: (code: string) =>
    riskLineClient().get(`${joinPath('/v2-data/countries', code)}/report`, readCountryReport),
  /** Several codes are joined by commas. */
  getCovidCountries: (codes: string) =>
    riskLineClient().get('/v2/covid-countries', list(readCovidReport), { country_codes: codes }),
};
