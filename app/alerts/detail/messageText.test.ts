import { parseRecordedText, splitMessageText } from './messageText';

describe('splitMessageText', () => {
  it.each([
    ['Meet at gate 4', 'Meet at gate 4'],
    ['Call 5550100123', 'Call 55 50 10 01 23.'],
    ['Call 5550100123, then press 4', 'Call 55 50 10 01 23, then press 4'],
    ['Call 5550100123 or 5550100199', 'Call 55 50 10 01 23 or 5550100199'],
    ['Call +15550100123 now', 'Call +15550100123 now'],
    ['Join https://acme.test/j/9123456789?pwd=abc', 'Join https://acme.test/j/9123456789?pwd=abc'],
    ['Ticket INC-5550100123', 'Ticket INC-5550100123'],
    ['اتصل بالرقم 0501234567 الآن', 'اتصل بالرقم \u206805 01 23 45 67\u2069 الآن'],
  ])('shows "%s" as "%s"', (message, shown) => {
    expect(splitMessageText(message)).toEqual({ firstLine: shown, rest: undefined });
  });

  it('leaves the lines after the first as they are', () => {
    expect(splitMessageText('Fire\n5550100123\n\nOut!')).toEqual({
      firstLine: 'Fire',
      rest: '5550100123\n\nOut!',
    });
  });
});

describe('parseRecordedText', () => {
  it('marks each phone number and each number of nine digits, and loses nothing', () => {
    const text = 'Call +1 555-010-0100 or +1 (555) 010 0199, conference 123456789, not 1234567890.';
    const parts = parseRecordedText(text);
    expect(parts.map((part) => part.text).join('')).toBe(text);
    expect(parts.filter((part) => part.mark)).toEqual([
      { text: '+1 555-010-0100', mark: 'phone' },
      { text: '+1 (555) 010 0199', mark: 'phone' },
      { text: '123456789', mark: 'identifier' },
    ]);
  });

  it('marks the numbers of other countries as they were found', () => {
    const marked = parseRecordedText('Call +44 (0)20 7946 0104 now', ['+44 (0)20 7946 0104']);
    expect(marked[1]).toEqual({ text: '+44 (0)20 7946 0104', mark: 'phone' });
  });
});
