import type { AppThunk } from '../../core/store/types';
import { log } from '../../core/utils/log';
import { addListToPolygon, selectEventDetails } from '../../dashboard/shared/mapReducer';
import { RiskIntelligenceApiService } from '../api/RiskIntelligenceApiService';
import { RIEventToDefaultEvent } from '../feed/RIEventToDefaultEvent';
import { RIEventToDefaultEventToMap } from '../feed/RIEventToDefaultEventToMap';
import { getEventDetails } from './getEventDetails';

const zoomLevel = 10;

const showReport =
  (reportId: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const report = (await RiskIntelligenceApiService.getRIReportDetails(reportId))?.data;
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
