/** The instant at which clocks in a time zone show a local date-time such as 2026-12-20T10:00:00. */
export const instantOf = (local: string, timeZone: string): number => {
  const asUtc = Date.parse(`${local.slice(0, 19)}Z`);
  const shown = new Date(asUtc).toLocaleString('sv-SE', { timeZone }).replace(' ', 'T');
  return asUtc - (Date.parse(`${shown}Z`) - asUtc);
};
