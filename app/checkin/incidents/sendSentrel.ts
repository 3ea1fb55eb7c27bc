import { tellNotSent } from '../../components/dialogs/tellNotSent';
import { showToast } from '../../components/toast/toasts';
import { Constants } from '../../core/config/Constants';
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { authorizationManager } from '../../core/network/authorizationManager';
import type { AppThunk } from '../../core/store/types';
import { dayjs, Time } from '../../core/utils/dayjs';
import { localeStrings } from '../../localization/localeStrings';
import type { Picture } from '../../platform/device/pictures.types';
import { reportClient, SentrelApiService, SentrelHistoryApiService } from '../api/SentrelApiService';
import {
  sendNewSentrelError,
  sendNewSentrelPending,
  sendNewSentrelReset,
  sendNewSentrelSuccess,
} from '../state/newSentrelReducer';
import type { SentrelDraft, SentrelIncident, SentrelReport } from '../types';
import { findLastReport, forgetReport, keepReport } from './keptReport';
import { uploadListPhotos } from './sendPhotos';

const { BAD_REQUEST, INTERNAL_SERVER_ERROR, NO_NETWORK_CONNECTION, UNAUTHORIZED } = HttpStatusCode;

/** Without an id the service has refused the report, or nobody knows. */
interface Answer {
  id?: string;
  status?: number;
}

const isRefused = ({ status = 0 }: Answer): boolean =>
  status >= BAD_REQUEST && status < INTERNAL_SERVER_ERROR && status !== NO_NETWORK_CONNECTION;

/** The first try that may have arrived although its answer didn't. */
let openTry: { since: number; session: number } | undefined;

const nearly = (one?: number, other?: number): boolean => Math.abs(Number(one) - Number(other)) < 0.00001;

/** The service's clock may differ from the phone's. */
const clockGap = Time.hour;

const isReportOf =
  (report: SentrelReport, since: number) =>
  ({ title, details, sentrelAddress, sentrelAddressDetail, createdTime }: SentrelIncident): boolean =>
    title === report.title &&
    details === report.details &&
    (sentrelAddressDetail ?? '') === report.sentrelAddressDetail &&
    nearly(sentrelAddress?.latitude, report.sentrelAddress.latitude) &&
    nearly(sentrelAddress?.longitude, report.sentrelAddress.longitude) &&
    Date.parse(createdTime) > since - clockGap;

/** Incidents whose creation was confirmed: whoever sends the same words once more means another one. */
const confirmed = new Set<string>();

/** What an earlier try has left with the service; nothing when the report must be sent. */
const findSent = async (report: SentrelReport, since: number): Promise<Answer | undefined> => {
  const reply = await SentrelHistoryApiService.getIncidentHistories(
    Constants.PAGE_SIZE,
    undefined,
    reportClient,
  );
  const items = reply?.data?.result?.items;
  if (!items) return { status: reply?.status };
  return items.filter(({ id }) => !confirmed.has(id)).find(isReportOf(report, since));
};

/** However often it is tried, there is one incident. */
const create = async (report: SentrelReport): Promise<Answer> => {
  const session = authorizationManager.sessionNumber;
  if (openTry?.session !== session) openTry = undefined;
  const known = openTry && (await findSent(report, openTry.since));
  if (known?.id) openTry = undefined;
  if (known) return known;
  const since = openTry?.since ?? Date.now();
  const reply = await SentrelApiService.postSentrel(report);
  const answer = { id: reply?.data?.result?.id, status: reply?.status };
  openTry = answer.id || isRefused(answer) ? undefined : { since, session };
  return answer;
};

const describe = (detail: SentrelDraft, numberOfPhotos: number): SentrelReport => {
  const [longitude, latitude] = detail.sentrelAddress;
  return {
    title: detail.title ?? '',
    details: detail.details ?? '',
    senderAddress: detail.senderAddress ?? {},
    sentrelAddress: { longitude, latitude, ...Constants.INITIAL_REGION },
    sentrelAddressInfo: detail.sentrelAddressInfo,
    sentrelAddressDetail: detail.sentrelAddressDetail ?? '',
    numberOfPhotos,
  };
};

interface Sending {
  detail: SentrelDraft;
  photos: readonly Picture[];
  /** Runs when the person wants another try. */
  retry: () => void;
}

/**
 * Creates the incident and hands its photos over; resolves when the service took it. The person may be anywhere
 * when it hasn't: that is told over every screen.
 */
export const sendSentrel =
  ({ detail, photos, retry }: Sending): AppThunk<Promise<number | undefined>> =>
  async (dispatch, getState) => {
    if (getState().newSentrelReducer.isLoading) return undefined;
    const session = authorizationManager.sessionNumber;
    dispatch(sendNewSentrelPending());
    await keepReport({ sentAt: openTry?.since ?? Date.now(), detail, photos });
    const report = describe(detail, photos.length);
    const answer = await create(report);
    if (session !== authorizationManager.sessionNumber) return undefined;
    const { id } = answer;
    if (!id) {
      const outcome = isRefused(answer) ? 'refused' : 'unknown';
      dispatch(sendNewSentrelError(answer));
      const isExpired = answer.status === UNAUTHORIZED;
      const wayOn = isExpired ? { reason: localeStrings.timeoutMessage } : { retry };
      const onClosed = () => void forgetReport();
      dispatch(tellNotSent({ sendings: [{ what: report.title, outcome }], session, ...wayOn, onClosed }));
      return undefined;
    }
    confirmed.add(id);
    const paths = photos.map(({ uri }) => uri);
    await uploadListPhotos({ id, title: report.title }, paths);
    await forgetReport();
    dispatch(sendNewSentrelSuccess({ id }));
    return Date.now();
  };

/** Asks about a report that the application was closed over, before anybody knew whether it had arrived. */
export const askAboutLastReport = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const session = authorizationManager.sessionNumber;
  const kept = await findLastReport();
  // Of one that is under way now, its sender hears anyway.
  if (!kept || getState().newSentrelReducer.isLoading) return;
  const { detail, photos, sentAt } = kept;
  const send = async (): Promise<void> => {
    openTry = { since: sentAt, session };
    if (!(await dispatch(sendSentrel({ detail, photos, retry: () => void send() })))) return;
    dispatch(sendNewSentrelReset());
    showToast('success', localeStrings.sentrelSuccessMessage);
  };
  dispatch(
    tellNotSent({
      sendings: [{ what: detail.title ?? '', outcome: 'unknown' }],
      session,
      reason: dayjs(sentAt).fromNow(),
      retry: () => void send(),
      onClosed: () => void forgetReport(),
    }),
  );
};
