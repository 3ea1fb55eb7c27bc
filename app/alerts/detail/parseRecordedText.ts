import {
  matchPhoneNumberPatternString,
  matchTelephonyIDPatternString,
} from '../../components/forms/inputValidators';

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

/** The parts of a text, with its phone numbers and its identifiers of nine digits marked. */
export const parseRecordedText = (text: string): TextPart[] =>
  markMatches(text, matchPhoneNumberPatternString(), 'phone').flatMap((part) =>
    part.mark ? part : markMatches(part.text, identifier, 'identifier'),
  );
