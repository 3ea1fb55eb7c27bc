interface MessageText {
  firstLine: string;
  /** The other lines as they came; none in a message of one line. */
  rest: string | undefined;
}

/** Ten digits in a row and no more: a longer run is another kind of number and stays whole. */
const tenDigits = /(?<!\d)(\d\d)(\d\d)(\d\d)(\d\d)(\d\d)(?!\d)/;

const spaceNumber = (line: string): string =>
  line.replace(tenDigits, (number, ...details) => {
    const pairs = details.slice(0, 5).join(' ');
    const isAtEnd = Number(details[5]) + number.length === line.length;
    return isAtEnd ? `${pairs}.` : pairs;
  });

/** Makes the first ten-digit number of the first line readable, in five pairs. */
export const splitMessageText = (message: string): MessageText => {
  const [firstLine = '', ...others] = message.split('\n');
  return { firstLine: spaceNumber(firstLine), rest: others.length ? others.join('\n') : undefined };
};
