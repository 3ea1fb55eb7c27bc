export const flightCardTitle = (
  from: string | undefined,
  to: string | undefined,
  number: string | undefined,
  fallback: string,
): string => (from && to ? `${from} - ${to} ${number ?? ''}` : fallback);
