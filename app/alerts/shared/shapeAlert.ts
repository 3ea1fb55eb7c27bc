import { dayjs } from '../../core/utils/dayjs';
import { flag, numeric, type Read } from '../../core/utils/readers';
import { isRecord, type RawRecord, recordsOf, textOf } from '../../core/utils/readRecord';
import { getInitiatorColor } from '../api/getSenderColor';
import type {
  AlertFollowUp,
  AlertFreeForm,
  AlertId,
  AlertListItem,
  AlertResponse,
  AlertResponseOption,
  FollowupType,
  FreeFormType,
  RespondType,
} from '../types';

export const isAlertId = (value: unknown): value is AlertId =>
  typeof value === 'number' || (typeof value === 'string' && value !== '');

const readTime = (value: unknown): AlertListItem['sentOn'] => {
  const isTime = typeof value === 'string' || typeof value === 'number';
  return isTime && dayjs.utc(value).isValid() ? value : undefined;
};

const readFreeForm = (freeForm: RawRecord): AlertFreeForm => ({
  ...(freeForm as unknown as AlertFreeForm),
  freeFormType: Number(freeForm.freeFormType) as FreeFormType,
  followup: readFollowUp(freeForm.followup),
});

/** A question without a kind is none: the answer before it goes out alone. */
const readFollowUp = (value: unknown): AlertFollowUp | undefined =>
  isRecord(value) && value.followupType
    ? {
        ...(value as unknown as AlertFollowUp),
        followupType: Number(value.followupType) as FollowupType,
        text: textOf(value.text),
        options: readOptions(value.options),
        freeForm: isRecord(value.freeForm) ? readFreeForm(value.freeForm) : undefined,
      }
    : undefined;

const readOptions = (value: unknown): AlertResponseOption[] =>
  recordsOf(value).map((option, place) => ({
    ...(option as unknown as AlertResponseOption),
    text: textOf(option.text),
    index: numeric(option.index) ?? place + 1,
    optionType: numeric(option.optionType) as RespondType | undefined,
    followup: readFollowUp(option.followup),
  }));

const colour = /^#[\da-f]{6}$/i;

/**
 * An alert of any service, with everything that a screen draws: a field that is missing or odd is an empty one.
 * Whatever else the service sends stays as it came.
 */
export const shapeAlert = (alert: RawRecord): AlertListItem => {
  const initiatorInitials = textOf(alert.initiatorInitials);
  const initiatorColor = textOf(alert.initiatorColor);
  return {
    ...(alert as unknown as AlertListItem),
    title: textOf(alert.title),
    message: textOf(alert.message),
    sentOn: readTime(alert.sentOn),
    read: flag(alert.read),
    closed: flag(alert.closed),
    responded: flag(alert.responded),
    initiator: textOf(alert.initiator),
    initiatorInitials,
    initiatorColor: colour.test(initiatorColor) ? initiatorColor : getInitiatorColor(initiatorInitials),
    responses: recordsOf(alert.responses) as unknown as AlertResponse[],
    options: readOptions(alert.options),
  };
};

/** Reads an alert. One without an id could neither be opened nor told from the others. */
export const alertReader =
  <Alert>(shape: (alert: RawRecord) => Alert): Read<Alert> =>
  (body) =>
    isRecord(body) && isAlertId(body.id) ? shape(body) : undefined;
