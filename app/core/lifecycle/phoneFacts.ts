type Reading = () => Promise<void>;

let read: Reading | undefined;
let reading: Promise<void> | undefined;

/** How everything that lies on the phone is read. The start-up hands it over. */
export const phoneFacts = {
  fill: (value: Reading): void => {
    read = value;
    reading = undefined;
  },
};

/**
 * Ends when the application knows what lies on the phone: addresses, tokens, who is signed in, settings, what was sent.
 * It is read once a run, for whoever comes first: the start, or a message, a tap or a task that the phone has woken the
 * application for. Nothing living is ever overwritten by it.
 */
export const untilPhoneIsRead = (): Promise<void> => {
  if (!read) throw new Error('Nobody has said how the phone is read');
  reading ??= read();
  return reading;
};
