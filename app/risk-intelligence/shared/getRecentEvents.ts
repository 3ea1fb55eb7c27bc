import { StorageKeys } from '../../core/config/StorageKeys';
import type { AppThunk } from '../../core/store/types';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { RiskIntelligenceApiService } from '../api/RiskIntelligenceApiService';
import type { RIRecentAlert, RIRecentEvent } from '../types';
import { clearRecentEventsRI, setRecentEventsRI } from './eventsRIReducer';
import { whileEventsLoad } from './whileEventsLoad';

/** "Paris: Strike: all lines" happened in Paris, and is a strike. */
const titleOf = ({ alert_subject = '', location_explanation: place }: RIRecentAlert): string => {
  const isAfterPlace = !!place && alert_subject.startsWith(place);
  return (isAfterPlace && alert_subject.split(':')[1]?.trim()) || alert_subject;
};

const toRecentEvent = (alert: RIRecentAlert, id: number): RIRecentEvent => ({
  id,
  title: titleOf(alert),
  summary: alert.alert_summary,
  sentOn: alert.event_time,
  riskCategory: 'genericAlert',
  riskLevel: alert.alert_severity,
  location_explanation: alert.location_explanation,
  latitude: alert.lat,
  longitude: alert.lon,
});

const mostEvents = 20;
const usualDays = 30;

/** The newest events of a country. There is no list, instead of an empty one, when they could not be had. */
export const getRecentEvents =
  (countryCode: string, isWanted: () => boolean): AppThunk<Promise<void>> =>
  (dispatch) =>
    dispatch(
      whileEventsLoad(async () => {
        const { countryList } = await import('../../dashboard/shared/countryList.data');
        const name = countryList.find(({ code }) => code === countryCode)?.name.toUpperCase();
        const days = Number.parseInt((await keyValueStorage.get(StorageKeys.PREVIOUS_DAYS)) ?? '', 10);
        const reply = name && (await RiskIntelligenceApiService.getRecentEvents(days || usualDays, name));
        if (!isWanted()) return;
        const alerts = reply ? reply.data : undefined;
        if (!Array.isArray(alerts)) return void dispatch(clearRecentEventsRI());
        const events = alerts.map(toRecentEvent);
        events.sort((one, other) => Number(other.sentOn) - Number(one.sentOn));
        dispatch(setRecentEventsRI(events.slice(0, mostEvents)));
      }),
    );
