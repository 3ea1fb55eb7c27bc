import { showToast } from '../../components/toast/toasts';
import { Constants } from '../../core/config/Constants';
import { navigation } from '../../core/navigation/navigation';
import { dataOf, outcomeOf } from '../../core/network/judgeReply';
import { forgetSent } from '../../core/sent/keepSent';
import { beginRequest, send, sendAgain } from '../../core/sent/sent';
import type { Fate, Outcome, Sent, SentWork } from '../../core/sent/types';
import type { AppThunk, RootState } from '../../core/store/types';
import { createLock } from '../../core/utils/createLock';
import { Time } from '../../core/utils/dayjs';
import { utcInstantOf } from '../../core/utils/instantOf';
import { localeStrings } from '../../localization/localeStrings';
import { SentrelApiService, SentrelHistoryApiService } from '../api/SentrelApiService';
import type { SentrelIncident, SentrelReport, WrittenReport } from '../types';
import { forgetDraft } from './keptDraft';
import { uploadListPhotos } from './sendPhotos';

type SentReport = Sent<'report'>;
type ReportOutcome = Outcome<'report'>;

const describe = ({ detail, photos }: WrittenReport): SentrelReport => {
  const [longitude, latitude] = detail.sentrelAddress;
  return {
    title: detail.title ?? '',
    details: detail.details ?? '',
    senderAddress: detail.senderAddress ?? {},
    sentrelAddress: { longitude, latitude, ...Constants.INITIAL_REGION },
    sentrelAddressInfo: detail.sentrelAddressInfo,
    sentrelAddressDetail: detail.sentrelAddressDetail ?? '',
    numberOfPhotos: photos.length,
  };
};

/** The person may have changed it since it went out. Where the phone was is found out while they write. */
const isUnchanged = (sent: SentReport, written: WrittenReport): boolean => {
  const [before, after] = [sent.content, written].map((report) =>
    JSON.stringify({ ...describe(report), senderAddress: undefined }),
  );
  return before === after;
};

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
    utcInstantOf(createdTime) > since - clockGap;

/** The same words sent once more are another incident. */
const knownIncidents = ({ sentReducer }: RootState): readonly (string | undefined)[] =>
  sentReducer.mine.map((sent) => (sent.kind === 'report' ? sent.content.incidentId : undefined));

/** What an earlier try has left with the service: its id, null when it isn't there, nothing when nobody knows. */
const findSent = async (
  getState: () => RootState,
  { content, triedSince }: SentReport,
): Promise<string | null | undefined> => {
  const { getIncidentHistories } = SentrelHistoryApiService;
  const reply = await getIncidentHistories(Constants.PAGE_SIZE);
  const known = knownIncidents(getState());
  const others = dataOf(reply)?.filter(({ id }) => !known.includes(id));
  return others && (others.find(isReportOf(describe(content), triedSince))?.id ?? null);
};

/** The photos follow by themselves. */
const noteArrival =
  (sent: SentReport, id: string): AppThunk<ReportOutcome> =>
  (dispatch) => {
    const { what, content } = sent;
    const paths = content.photos.map(({ uri }) => uri);
    dispatch(uploadListPhotos({ id, title: what }, paths));
    void forgetDraft((draft) => draft.detail.id === content.detail.id && isUnchanged(sent, draft));
    // The screen that sends tells it by itself.
    if (navigation.currentScreen !== 'SentrelConfirmation')
      showToast('success', localeStrings.sentrelSuccessMessage);
    return { fate: 'taken', content: { ...content, incidentId: id } };
  };

const notFound = { fate: 'unknown', next: 'ask' } as const;

/** However often it is tried, there is one incident. */
const create =
  (sent: SentReport): AppThunk<Promise<ReportOutcome>> =>
  async (dispatch, getState) => {
    const earlier = sent.triedSince < sent.sentAt ? await findSent(getState, sent) : null;
    if (earlier === undefined) return notFound;
    if (earlier) return dispatch(noteArrival(sent, earlier));
    await dispatch(beginRequest<'report'>(sent.id));
    const reply = await SentrelApiService.postSentrel(describe(sent.content));
    if (reply.fate !== 'taken') return outcomeOf(reply);
    const id = reply.data.id ?? (await findSent(getState, sent));
    return id ? dispatch(noteArrival(sent, id)) : notFound;
  };

/** The phone may be trying it again by itself when the person presses: the second try looks for what the first has left. */
const { run: inOrder } = createLock();

export const reportWork: SentWork<'report'> = {
  send: (sent) => (dispatch) => inOrder(() => dispatch(create(sent))),
  ask: (sent) => async (dispatch, getState) => {
    const id = await findSent(getState, sent);
    if (id) return dispatch(noteArrival(sent, id));
    return id === null ? { fate: 'refused' } : notFound;
  },
};

/** The report with this id, as the person has sent it last. */
export const findReport = ({ sentReducer }: RootState, draftId: string): SentReport | undefined =>
  sentReducer.mine.find(
    (sent): sent is SentReport => sent.kind === 'report' && sent.content.detail.id === draftId,
  );

/** The service has the report as it is written now. */
export const hasArrived = (sent: SentReport | undefined, written: WrittenReport): boolean =>
  sent?.fate === 'taken' && isUnchanged(sent, written);

/** The phone sends the report by itself, as it is written now. */
export const isWaiting = (sent: SentReport | undefined, written: WrittenReport): boolean =>
  !!sent?.next && isUnchanged(sent, written);

/** The person has thrown it away: what waits of it doesn't go out any more. */
export const withdrawReport = (draftId: string): AppThunk<Promise<void>> =>
  forgetSent((sent) => sent.kind === 'report' && sent.content.detail.id === draftId && sent.fate !== 'taken');

/** Sends a report, or tries it again with what was changed since. The person may be anywhere when its fate is known. */
export const sendSentrel =
  ({ detail, photos }: WrittenReport): AppThunk<Promise<Fate>> =>
  async (dispatch, getState) => {
    const earlier = findReport(getState(), detail.id);
    if (earlier?.fate === 'underWay') return 'underWay';
    const report = {
      what: detail.title ?? '',
      content: { detail, photos },
      files: photos.map(({ uri }) => uri),
    };
    return dispatch(earlier ? sendAgain({ ...earlier, ...report }) : send('report', report));
  };
