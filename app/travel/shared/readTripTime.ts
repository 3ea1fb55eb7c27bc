/**
 * When a part of a trip begins or ends, in milliseconds; nothing where the portal doesn't say. It names a moment, which
 * every card shows in the phone's own time. A text without an offset is in that time already.
 */
export const readTripTime = (text = ''): number | undefined => {
  // Engines read three digits of a fraction at most; the portal writes up to seven.
  const time = Date.parse(text.replace(/\.\d+/, ''));
  return Number.isNaN(time) ? undefined : time;
};
