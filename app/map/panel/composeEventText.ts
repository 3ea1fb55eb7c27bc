import { formatTimeWithYear, type ServiceTime } from '../../core/utils/dateTimeUtils';
import { localeStrings } from '../../localization/localeStrings';
import { AlertTypes, type EventSelection } from '../types';

/** The end of a paragraph's automation id, and its text. */
type Paragraph = [name: string, text: string | false | null | undefined];

const join = (...words: (string | undefined)[]): string => words.filter(Boolean).join(' ');

/** Nothing for a sentence that has no words of its own. */
const sentence = (text: string): string => text && `${text}.`;

const showTime = (word: string, time?: ServiceTime): string =>
  time ? `${word} ${formatTimeWithYear(time)}` : '';

const weatherParagraphs = (event: EventSelection): Paragraph[] => {
  const { issued, dueTo, theArea, effective, expires, issuedBy, at } = localeStrings;
  const { effectiveTimeLocal, expireTimeLocal, issueTimeLocal, source } = event;
  const cause = event.flood?.floodImmediateCause;
  const response = event.responseTypes?.[0]?.responseType;
  return [
    ['MessageType', sentence(join(event.messageType, event.eventDescription, issued))],
    ['HeadlineText', sentence([event.headlineText, cause && `${dueTo} ${cause}`].filter(Boolean).join(', '))],
    ['ResponseType', response && `${response} ${theArea}.`],
    ['Description', event.texts?.[0]?.description],
    ['EffectiveTimeLocal', effectiveTimeLocal && `${effective} ${effectiveTimeLocal}`],
    ['ExpireTimeLocal', showTime(expires, expireTimeLocal)],
    ['Source', source && join(issuedBy, source, showTime(at, issueTimeLocal))],
  ];
};

/** Everything that the sender says of an event. What a record lacks leaves no gap. */
export const composeEventText = (event: EventSelection): [name: string, text: string][] => {
  const paragraphs: Paragraph[] =
    event.alertType === AlertTypes.Weather ? weatherParagraphs(event) : [['Description', event.message]];
  return paragraphs.flatMap(([name, text]) => (text ? [[name, text]] : []));
};
