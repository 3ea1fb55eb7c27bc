/** The zeros of Arabic, Persian, Hindi, Thai and wide Chinese digits. The others follow each of them in order. */
const zeros = [0x660, 0x6f0, 0x966, 0xe50, 0xff10];

const toPlainDigit = (digit: string): string => {
  const value = zeros
    .map((zero) => digit.charCodeAt(0) - zero)
    .find((distance) => distance >= 0 && distance < 10);
  return value === undefined ? digit : String(value);
};

/**
 * A text with the digits that services and diallers read: many keyboards type digits of their own. A number in Arabic ones also
 * shows its groups in the wrong order, so fields for phone numbers take these.
 */
export const toPlainDigits = (text: string): string => text.replace(/\p{Nd}/gu, toPlainDigit);
