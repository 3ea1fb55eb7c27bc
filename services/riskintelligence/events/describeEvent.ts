import { findCountry } from '../../world/countries';
import type { RiskEvent } from './RiskEvent';

const placeOf = ({ place, country }: RiskEvent): string =>
  [...new Set([place, findCountry(country)?.name])].filter(Boolean).join(', ');

/** The report that the feed has of an event; the two services number it differently. */
export const reportIdOf = ({ id }: Pick<RiskEvent, 'id'>): string => `report-${id}`;

/** As the real-time service tells it. */
export const describeLive = (event: RiskEvent) => ({
  id: event.id,
  severity: event.severity,
  labels: [{ id: event.category }],
  location: { lat: event.latitude, lon: event.longitude, name: placeOf(event) },
  event_ts_details: { ts: event.updated },
  title: event.title,
  description: event.description,
  start_ts: event.start,
  until_ts: event.until,
  sources: event.sources,
  metadata: {},
});

/** As the feed tells it; with the distance to the person in kilometres, where one is known. */
export const describeReport = (event: RiskEvent, distance?: number) => ({
  id: reportIdOf(event),
  id3: event.id,
  title: event.title,
  description: event.description,
  severity: event.severity,
  labels_obj: [{ label: event.label, machine_name: event.category }],
  location: { n: String(event.longitude), t: String(event.latitude), name: event.place },
  location_name: placeOf(event),
  start_ts: event.start,
  until_ts: event.until,
  created_on: event.start,
  countryCode: event.country.toUpperCase(),
  ...(distance !== undefined && { distance: String(Math.round(distance)) }),
});

/** As the list of a country's recent alerts tells it: the place stands before the title. */
export const describeRecent = (event: RiskEvent) => ({
  alert_subject: `${placeOf(event)}: ${event.title}`,
  location_explanation: placeOf(event),
  alert_summary: event.description,
  event_time: event.start,
  alert_severity: event.severity,
  lat: event.latitude,
  lon: event.longitude,
});
