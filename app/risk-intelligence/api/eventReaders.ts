import { flag, list, numeric, type Read, record, text } from '../../core/utils/readers';
import { isRecord } from '../../core/utils/readRecord';
import type { EventSource } from '../../map/types';
import type {
  PlacedReport,
  RIFeedItem,
  RINotification,
  RIPlace,
  RIRealtimeEvent,
  RIRecentAlert,
  RIReport,
} from '../types';

const degreesText: Read<string> = (body) => (numeric(body) === undefined ? undefined : text(body));

type Article = NonNullable<EventSource['articles']>[number];

const source = record<EventSource>(
  { id: text },
  { name: text, articles: list(record<Article>({ url: text }, { title: text })) },
);

export const readRealtimeEvent = record<RIRealtimeEvent>(
  { id: text },
  {
    severity: text,
    labels: list(record<{ id: string }>({ id: text })),
    location: record<{ lat: number; lon: number }>({ lat: numeric, lon: numeric }),
    title: text,
    description: text,
    start_ts: numeric,
    until_ts: numeric,
    sources: list(source),
  },
);

export const readReport = record<RIReport>(
  { id: text },
  {
    location: record<RIPlace>({ n: degreesText, t: degreesText }),
    id3: text,
    title: text,
    description: text,
    severity: text,
    labels_obj: list(record<{ machine_name?: string }>({}, { machine_name: text })),
    location_name: text,
    start_ts: numeric,
    until_ts: numeric,
  },
);

/** A report for the map. The feed has other items beside them, and some have no place. */
export const readReportItem: Read<PlacedReport> = (body) => {
  const object = isRecord(body) && body.type === 'report' ? readReport(body.object) : undefined;
  return object?.location && { type: 'report', object: { ...object, location: object.location } };
};

/** The question whether somebody is safe gets lost over nothing but its id. */
const itemObject = record<RINotification>(
  { id: text },
  {
    created_on: numeric,
    title: text,
    description: text,
    request_checkin: (body) => (flag(body) ? 1 : 0),
  },
);

/** What the service has to say in the inbox: a message, or a report in short. */
export const readInboxItem: Read<RIFeedItem> = (body) => {
  const object = isRecord(body) ? itemObject(body.object) : undefined;
  const isKnown = isRecord(body) && (body.type === 'notification' || body.type === 'report');
  return object && isKnown ? ({ type: body.type, object } as RIFeedItem) : undefined;
};

export const readRecentAlert = record<RIRecentAlert>(
  {},
  { alert_subject: text, alert_summary: text, alert_severity: text, location_explanation: text },
);
