import { matchTelephonyIDPatternString } from '../../components/forms/inputValidators';
import { matchPhoneNumberPatternString } from '../../core/utils/findPhoneNumbers';
import { isolate } from '../../core/utils/isolate';

interface MessageText {
  firstLine: string;
  /** The other lines as they came; none in a message of one line. */
  rest: string | undefined;
}

/** Ten digits in a row that stand alone. Others are a part of something, of a link for instance, and stay whole. */
const tenDigits = /(?<![\w+/=&?#%@.:-])(\d\d)(\d\d)(\d\d)(\d\d)(\d\d)(?![\w/=&#%@-]|[.:]\w)/;

const spaceNumber = (line: string): string =>
  line.replace(tenDigits, (number, ...details) => {
    const pairs = isolate(details.slice(0, 5).join(' '), line);
    const isAtEnd = Number(details[5]) + number.length === line.length;
    return isAtEnd ? `${pairs}.` : pairs;
  });

/** Makes the first ten-digit number of the first line readable, in five pairs. */
export const splitMessageText = (message: string): MessageText => {
  const [firstLine = '', ...others] = message.split('\n');
  return { firstLine: spaceNumber(firstLine), rest: others.length ? others.join('\n') : undefined };
};

export interface TextPart {
  text: string;
  mark?: 'phone' | 'identifier';
}

const everywhere = ({ source }: RegExp): RegExp => new RegExp(source, 'g');

/** Cuts a text at every match and marks the matches. */
const markMatches = (text: string, pattern: RegExp, mark: TextPart['mark']): TextPart[] => {
  const parts: TextPart[] = [];
  let end = 0;
  for (const { 0: match, index } of text.matchAll(everywhere(pattern))) {
    parts.push({ text: text.slice(end, index) }, { text: match, mark });
    end = index + match.length;
  }
  return [...parts, { text: text.slice(end) }].filter((part) => part.text);
};

const identifier = new RegExp(`(?<!\\d)${matchTelephonyIDPatternString().source}(?!\\d)`);

const escape = (text: string): string => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

/** The parts of a text, with its phone numbers and its identifiers of nine digits marked. */
export const parseRecordedText = (text: string, phoneNumbers: readonly string[] = []): TextPart[] => {
  const numbers = [...phoneNumbers.map(escape), matchPhoneNumberPatternString().source];
  return markMatches(text, new RegExp(numbers.join('|')), 'phone').flatMap((part) =>
    part.mark ? part : markMatches(part.text, identifier, 'identifier'),
  );
};
