import { Constants } from '../../core/config/Constants';
import { dataOf } from '../../core/network/judgeReply';
import type { AppThunk } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { createTurns } from '../../core/utils/createTurns';
import { withTimeout } from '../../core/utils/withTimeout';
import { addDetailsRI } from '../../risk-intelligence/shared/eventsRIReducer';
import { RiskIntelligenceApiService } from '../../risk-intelligence/shared/RiskIntelligenceApiService';
import { RIEventToDefaultEvent, RIEventToDefaultEventToMap } from '../events/mappers';
import type { EventSelection } from '../types';
import { addListToPolygon } from './mapReducer';
import { openEvent } from './openEvent';

const zoomLevel = 10;

/** Puts the event of a report on the map, and returns what opens it. */
const drawReport =
  (reportId: string): AppThunk<Promise<EventSelection>> =>
  async (dispatch) => {
    const report = dataOf(await RiskIntelligenceApiService.getRIReportDetails(reportId));
    if (!report?.location) throw new Error('No report came, or nobody knows its place');
    const event = RIEventToDefaultEventToMap(
      RIEventToDefaultEvent({ object: { ...report, location: report.location } }),
    );
    dispatch(addListToPolygon({ marker: { [event.id]: event } }));
    dispatch(addDetailsRI(event));
    return { ...event, detailKey: event.id, centerPoint: event.centerPoint ?? event.coordinates, zoomLevel };
  };

const beginTurn = createTurns();

/** Shows the event of a report on the map and opens it. Returns false when it doesn't come and nobody has opened another. */
export const getRiEventDetail =
  (reportId: string): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const isNewest = beginTurn();
    const isShown = await attempt('RI EVENT', async () => {
      const event = await withTimeout(dispatch(drawReport(reportId)), Constants.RI_REPORTS_API_TIMEOUT);
      // The person has opened another one meanwhile.
      if (isNewest()) dispatch(openEvent({ ...event, list: 'reports' }));
    });
    return isShown || !isNewest();
  };
