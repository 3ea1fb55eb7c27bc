import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { selfPortalClient } from '../../core/network/client';
import { fillPath } from '../../core/network/joinPath';
import type { Reply } from '../../core/network/judgeReply';
import { list, nothing, number, type Read, record, text } from '../../core/utils/readers';
import { readContact, readForm } from '../profile/readProfile';
import type { ContactProfile, PagerCarrier, PortalLanguage, PortalTimeZone } from '../types';

export type PortalId = string | number;

const pathOf = (portalId: PortalId, path: string): string =>
  fillPath(RelativePathUrl.PortalApiPrefix, { portalId }) + path;

const get =
  <Data>(path: string, read: Read<Data>) =>
  (portalId: PortalId, token?: string): Promise<Reply<Data>> =>
    selfPortalClient(token).get(pathOf(portalId, path), read);

/** The person's contact in the organisation's self-service portal, and what the portal asks of it. */
export const ProfileManagementApiService = {
  getAllLanguages: get(
    RelativePathUrl.GetLanguages,
    list(record<PortalLanguage>({ id: text, displayName: text })),
  ),
  getAllTimeZones: get(RelativePathUrl.GetTimeZones, list(record<PortalTimeZone>({ id: text, label: text }))),
  getProfilePageFields: get(RelativePathUrl.GetProfilePageFields, readForm),
  getProfilePageInfo: get(RelativePathUrl.GetProfilePageInfo, readContact),
  getAllPagerCarriers: get(
    RelativePathUrl.GetPagerCarriers,
    list(record<PagerCarrier>({ id: number, displayName: text })),
  ),
  updateProfilePageData: (portalId: PortalId, contact: ContactProfile) =>
    selfPortalClient().put(pathOf(portalId, RelativePathUrl.UpdateProfilePageData), nothing, contact),
};
