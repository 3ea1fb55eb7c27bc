/**
 * The moment that a service's date-time names, in milliseconds; nothing where it names none. A text without an offset is in
 * the phone's own time.
 */
export const readServiceTime = (text = ''): number | undefined => {
  // Engines read three digits of a fraction at most; services write up to seven.
  const time = Date.parse(text.replace(/\.\d+/, ''));
  return Number.isNaN(time) ? undefined : time;
};
