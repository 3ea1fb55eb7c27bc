import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { selfPortalClient } from '../../core/network/client';
import type { ApiResult } from '../../core/network/HttpClient.types';
import { fillPath } from '../../core/network/joinPath';
import type {
  ContactProfile,
  ContactProfileForm,
  PagerCarrier,
  PortalLanguage,
  PortalTimeZone,
} from '../types';

export type PortalId = string | number;

const pathOf = (portalId: PortalId, path: string): string =>
  fillPath(RelativePathUrl.PortalApiPrefix, { portalId }) + path;

const get =
  <Data>(path: string) =>
  (portalId: PortalId): Promise<ApiResult<Data> | undefined> =>
    selfPortalClient().get<Data>(pathOf(portalId, path));

/** The person's contact in the organisation's self-service portal, and what the portal asks of it. */
export const ProfileManagementApiService = {
  getAllLanguages: get<PortalLanguage[]>('/languages'),
  getAllTimeZones: get<PortalTimeZone[]>('/timezones'),
  getProfilePageFields: get<ContactProfileForm>('/contact/form'),
  getProfilePageInfo: get<ContactProfile>('/contact'),
  getAllPagerCarriers: get<PagerCarrier[]>('/pagercarriers'),
  updateProfilePageData: (portalId: PortalId, contact: ContactProfile) =>
    selfPortalClient().put(pathOf(portalId, '/contact'), contact),
};
