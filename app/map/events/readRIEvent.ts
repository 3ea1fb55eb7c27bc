import { withoutNulls } from '../../core/utils/readRecord';
import { RiskIntelligenceApiService } from '../../risk-intelligence/shared/RiskIntelligenceApiService';
import type { RIRealtimeEvent } from '../../risk-intelligence/types';
import type { RIEventDetails } from '../types';

const RIEventDetailsMapper = (event: RIRealtimeEvent): RIEventDetails => ({
  id: event.id,
  detailKey: event.id,
  isRIEvent: true,
  eventDescription: event.title,
  locationName: event.location?.name,
  description: event.description,
  severity: event.severity,
  phenomena: event.labels?.[0]?.id,
  longitude: event.location?.lon,
  latitude: event.location?.lat,
  issueTimeLocal: event.start_ts,
  expireTimeLocal: event.until_ts,
  sources: event.sources,
  metadata: event.metadata,
});

/** What the real-time service knows of an event, ready to be selected on the map. */
export const readRIEvent = async (eventId: string): Promise<RIEventDetails | undefined> => {
  const event = withoutNulls((await RiskIntelligenceApiService.getEventDetails(eventId))?.data);
  return event?.id ? RIEventDetailsMapper(event) : undefined;
};
