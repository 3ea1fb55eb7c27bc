import type { AppThunk } from '../../core/store/types';
import type { LngLat } from '../../core/utils/geodesy';
import { log } from '../../core/utils/log';
import { SeverityColors } from '../../dashboard/shared/EventIcons';
import { addListToPolygon, selectEventDetails } from '../../dashboard/shared/mapReducer';
import type { Geometry } from '../../dashboard/types';
import { RiskIntelligenceApiService } from '../api/RiskIntelligenceApiService';
import type { RIFeedEvent, RIFeedMapEvent, RIRealtimeEvent, RIReport } from '../types';

/** A report in the form of the event feed. */
const RIEventToDefaultEvent = ({ object }: { object: RIReport }): RIFeedEvent => {
  const coordinates: LngLat = [Number(object.location.n), Number(object.location.t)];
  return {
    id: object.id3,
    phenomena: object.labels_obj?.[0]?.machine_name || 'genericAlert',
    severity: object.severity,
    eventDescription: object.title,
    issueTimeLocal: object.start_ts,
    startTimeLocal: object.start_ts,
    isRIEvent: true,
    alertType: object.alertType,
    isMock: object.isMock,
    expireTimeLocal: object.until_ts,
    centerPoint: object.centerPoint,
    zoomLevel: object.zoomLevel,
    areaName: object.areaName,
    adminDistrictCode: object.adminDistrictCode,
    distance: object.distance,
    countryCode: object.countryCode,
    coordinates,
    locationName: object.location_name,
    collectionType: 'marker',
    description: object.description,
  };
};

/** An event of the feed that is at once its feature on the map. */
const RIEventToDefaultEventToMap = (event: RIFeedEvent): RIFeedMapEvent => {
  const { coordinates } = event;
  const [longitude, latitude] = coordinates;
  const geometry: Geometry = { type: 'Point', coordinates };
  return {
    ...event,
    type: 'Feature',
    geometry,
    features: [{ type: 'Feature', geometry }],
    detailKey: true,
    longitude,
    latitude,
    properties: {
      id: event.id,
      collectionType: 'marker',
      severity: event.severity,
      severityColor: SeverityColors[event.severity ?? ''],
      icon: event.phenomena || 'genericAlert',
      isRIEvent: true,
      issueDate: event.startTimeLocal,
      expirationDate: event.expireTimeLocal,
    },
  };
};

/** What the real-time service knows of an event, its sources among it. */
const getEventDetails = async (eventId: string): Promise<RIRealtimeEvent | undefined> =>
  (await RiskIntelligenceApiService.getEventDetails(eventId))?.data;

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
