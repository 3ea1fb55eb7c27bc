import { RiskIntelligenceApiService } from '../api/RiskIntelligenceApiService';
import type { RIRealtimeEvent } from '../types';

/** What the real-time service knows of an event, its sources among it. */
export const getEventDetails = async (eventId: string): Promise<RIRealtimeEvent | undefined> =>
  (await RiskIntelligenceApiService.getEventDetails(eventId))?.data;
