import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { selfPortalClient } from '../../core/network/client';
import { longestAnswerMs } from '../../core/network/HttpClient';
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
    selfPortalClient(undefined, { timeoutMs: longestAnswerMs }).get<Data>(pathOf(portalId, path));

/** The person's contact in the organisation's self-service portal, and what the portal asks of it. */
export const ProfileManagementApiService = {
  getAllLanguages: get<PortalLanguage[]>(RelativePathUrl.GetLanguages),
  getAllTimeZones: get<PortalTimeZone[]>(RelativePathUrl.GetTimeZones),
  getProfilePageFields: get<ContactProfileForm>(RelativePathUrl.GetProfilePageFields),
  getProfilePageInfo: get<ContactProfile>(RelativePathUrl.GetProfilePageInfo),
  getAllPagerCarriers: get<PagerCarrier[]>(RelativePathUrl.GetPagerCarriers),
  updateProfilePageData: (portalId: PortalId, contact: ContactProfile) =>
    selfPortalClient().put(pathOf(portalId, RelativePathUrl.UpdateProfilePageData), contact),
};
