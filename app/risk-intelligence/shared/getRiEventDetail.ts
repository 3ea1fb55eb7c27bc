import type { AppThunk } from '../../core/store/types';
import { log } from '../../core/utils/log';
import { withoutNulls } from '../../core/utils/readRecord';
import { addListToPolygon, selectEventDetails } from '../../dashboard/shared/mapReducer';
import { RiskIntelligenceApiService } from '../api/RiskIntelligenceApiService';
import { RIEventToDefaultEvent, RIEventToDefaultEventToMap } from '../feed/mappers';
import type { RIRealtimeEvent } from '../types';

/** What the real-time service knows of an event, its sources among it. */
const getEventDetails = async (eventId: string): Promise<RIRealtimeEvent | undefined> =>
  withoutNulls((await RiskIntelligenceApiService.getEventDetails(eventId))?.data);

const zoomLevel = 10;

const showReport =
  (reportId: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const report = withoutNulls((await RiskIntelligenceApiService.getRIReportDetails(reportId))?.data);
    if (!report) return;
    const event = RIEventToDefaultEventToMap(RIEventToDefaultEvent({ object: report }));
    dispatch(addListToPolygon({ marker: { [event.id]: event } }));
    const sources = (await getEventDetails(event.id))?.sources;
    const centerPoint = event.centerPoint ?? event.coordinates;
    dispatch(selectEventDetails({ ...event, detailKey: event.id, sources, centerPoint, zoomLevel }));
  };

/** Shows the event of a report on the map and selects it. Never rejects: after a failure nothing is selected. */
export const getRiEventDetail =
  (reportId: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      await dispatch(showReport(reportId));
    } catch (error) {
      log('RI EVENT', 'not shown', String(error));
    }
  };
