import { globalBaseUrls } from '../../core/config/HostUrl';
import { RequestHeader } from '../../core/config/HttpStatusCode';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { StorageKeys } from '../../core/config/StorageKeys';
import { getAuthorization } from '../../core/network/authorizationManager';
import { client, mobileServiceClientNoLogout } from '../../core/network/client';
import { longestAnswerMs } from '../../core/network/HttpClient';
import { joinPath, joinUrl } from '../../core/network/joinPath';
import { readStoredJson } from '../../core/settings/readStoredJson';
import { files } from '../../platform/storage/files';
import type { SentrelIncident, SentrelReport } from '../types';

const addressOf = (...segments: (string | number)[]): string =>
  joinUrl(
    globalBaseUrls.currentIncidentEnvironment,
    joinPath(RelativePathUrl.UploadSentrelPhoto, ...segments),
  );

/** The sender of a report waits for it, and learns soon when the service hangs. */
export const reportClient = (baseUrl?: string) =>
  mobileServiceClientNoLogout(baseUrl, { timeoutMs: longestAnswerMs });

/** New incident reports. A refused one doesn't sign the person out: what they wrote would be lost. */
export const SentrelApiService = {
  postSentrel: (incident: SentrelReport) =>
    reportClient(globalBaseUrls.currentIncidentEnvironment).post<{ result?: { id?: string } }>(
      RelativePathUrl.Sentrel,
      incident,
    ),
  /** Tries twice more after a failure, and then rejects. */
  uploadPhoto: (path: string, incidentId: string, index: number): Promise<void> =>
    files.upload({
      url: addressOf(incidentId, index),
      path,
      field: 'uploaded_media',
      mimeType: 'image/jpeg',
      headers: { [RequestHeader.AUTHORIZATION]: getAuthorization('accessToken') ?? '' },
    }),
};

/** The reports that the person has sent. */
export const SentrelHistoryApiService = {
  /** Newest first. `offset` is the creation time of the last one that is known, see `toFiletimeFromDate`. */
  getIncidentHistories: async (maximumNumber: number, offset?: number, clientOf = client) => {
    const profile = await readStoredJson<{ id: string }>(StorageKeys.USER_DETAILS);
    const body = { senderId: profile?.id, MaximumNumber: maximumNumber, Offset: offset };
    return clientOf(globalBaseUrls.currentIncidentEnvironment).post<{
      result?: { items?: SentrelIncident[] };
    }>(RelativePathUrl.GetIncidentHistories, body);
  },
  getSentrelHistoryDetail: (id: string) =>
    client(globalBaseUrls.currentIncidentEnvironment).get<{ result?: SentrelIncident }>(
      joinPath(RelativePathUrl.GetIncidentHistoryDetail, id),
    ),
};

export const thumbnailOf = (photoId: string): string => addressOf(photoId, 'thumbnail');
