import { globalBaseUrls } from '../../core/config/HostUrl';
import { RequestHeader } from '../../core/config/HttpStatusCode';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { getAuthorization } from '../../core/network/authorizationManager';
import { client } from '../../core/network/client';
import { longestAnswerMs } from '../../core/network/HttpClient';
import { joinPath, joinUrl } from '../../core/network/joinPath';
import { isWebPage, judgeReply, type Reply } from '../../core/network/judgeReply';
import { endSession } from '../../core/session/endSession';
import { session } from '../../core/session/session';
import { ownerOf } from '../../core/session/sessionReducer';
import { list, nothing, numeric, type Read, record, text } from '../../core/utils/readers';
import { isRecord } from '../../core/utils/readRecord';
import { files } from '../../platform/storage/files';
import type { UploadAnswer } from '../../platform/storage/files.types';
import type { SentrelIncident, SentrelReport } from '../types';

/** Somebody waits for all of it, and learns soon when the service hangs. */
const incidentClient = () =>
  client(globalBaseUrls.currentIncidentEnvironment, { timeoutMs: longestAnswerMs });

const incident = record<SentrelIncident>(
  { id: text },
  {
    title: text,
    details: text,
    createdTime: text,
    sentrelAddress: record<NonNullable<SentrelIncident['sentrelAddress']>>(
      { latitude: numeric, longitude: numeric },
      { fullFormattedAddress: text },
    ),
    sentrelAddressDetail: text,
    photos: list(text),
  },
);

const detail: Read<SentrelIncident> = (body) => (isRecord(body) ? incident(body.result) : undefined);

/** Null, or nothing at all, comes for somebody without a report. */
const page: Read<SentrelIncident[]> = (body) => {
  const result = isRecord(body) ? body.result : body || null;
  return result === null
    ? []
    : record<{ items: SentrelIncident[] }>({ items: list(incident) })(result)?.items;
};

/** What the service has taken is there, also when it doesn't say under which id. */
const created: Read<{ id?: string }> = (body) => ({ id: detail(body)?.id });

const addressOf = (...segments: (string | number)[]): string =>
  joinUrl(
    globalBaseUrls.currentIncidentEnvironment,
    joinPath(RelativePathUrl.UploadSentrelPhoto, ...segments),
  );

/** The phone hands over the body of an upload as it came. */
const parse = (body: string): unknown => {
  try {
    return JSON.parse(body);
  } catch {
    return body;
  }
};

/** What is too large is refused on the way, with a page. All other pages come from somebody in the service's place. */
const judgeUpload = (answer?: UploadAnswer): Reply => {
  if (!answer) return { fate: 'unknown' };
  const reply = judgeReply({ ...answer, data: parse(answer.data) }, nothing);
  const isTooLarge = reply.fate === 'refused' && reply.reason === 'tooLarge';
  return isWebPage(answer.data) && !isTooLarge ? { fate: 'unknown' } : reply;
};

/** New incident reports. */
export const SentrelApiService = {
  postSentrel: (report: SentrelReport) => incidentClient().post(RelativePathUrl.Sentrel, created, report),
  uploadPhoto: async (path: string, incidentId: string, index: number): Promise<Reply> => {
    const authorization = getAuthorization('accessToken');
    const request = {
      url: addressOf(incidentId, index),
      path,
      field: 'uploaded_media',
      mimeType: 'image/jpeg',
      headers: { [RequestHeader.AUTHORIZATION]: authorization ?? '' },
    };
    const reply = judgeUpload(await files.upload(request).catch(() => undefined));
    const isSignedOut = reply.fate === 'refused' && reply.reason === 'signedOut';
    if (isSignedOut && authorization === getAuthorization('accessToken')) await endSession();
    return reply;
  },
};

/** The reports that the person has sent. */
export const SentrelHistoryApiService = {
  /** Newest first. `offset` is the creation time of the last one that is known, see `toFiletimeFromDate`. */
  getIncidentHistories: async (maximumNumber: number, offset?: number) => {
    const body = { senderId: ownerOf(session.current) ?? '', MaximumNumber: maximumNumber, Offset: offset };
    return incidentClient().post(RelativePathUrl.GetIncidentHistories, page, body);
  },
  getSentrelHistoryDetail: (id: string) =>
    incidentClient().get(joinPath(RelativePathUrl.GetIncidentHistoryDetail, id), detail),
};

export const thumbnailOf = (photoId: string): string => addressOf(photoId, 'thumbnail');
