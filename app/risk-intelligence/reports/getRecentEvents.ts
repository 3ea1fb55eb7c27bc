import { Constants } from '../../core/config/Constants';
import { StorageKeys } from '../../core/config/StorageKeys';
import type { AppThunk } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { textOf, withoutNulls } from '../../core/utils/readRecord';
import { withTimeout } from '../../core/utils/withTimeout';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { clearRecentEventsRI, setRecentEventsRI } from '../shared/eventsRIReducer';
import { RiskIntelligenceApiService } from '../shared/RiskIntelligenceApiService';
import { whileEventsLoad } from '../shared/whileEventsLoad';
import type { RIRecentAlert, RIRecentEvent } from '../types';

/** "Paris: Strike: all lines" happened in Paris, and is a strike. */
const titleOf = ({ alert_subject, location_explanation: place }: RIRecentAlert): string => {
  const subject = textOf(alert_subject);
  const isAfterPlace = !!place && subject.startsWith(place);
  return (isAfterPlace && subject.split(':')[1]?.trim()) || subject;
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

const fetchEvents = async (countryCode: string): Promise<RIRecentEvent[]> => {
  const { countryList } = await import('../../core/places/countryList.data');
  const name = countryList.find(({ code }) => code === countryCode)?.name.toUpperCase();
  if (!name) throw new Error('The table lacks the country');
  const days = Number.parseInt((await keyValueStorage.get(StorageKeys.PREVIOUS_DAYS)) ?? '', 10);
  const alerts = (await RiskIntelligenceApiService.getRecentEvents(days || usualDays, name))?.data;
  if (!Array.isArray(alerts)) throw new Error('No events came');
  return withoutNulls(alerts)
    .map(toRecentEvent)
    .sort((one, other) => Number(other.sentOn) - Number(one.sentOn))
    .slice(0, mostEvents);
};

/**
 * The newest events of a country. There is no list, instead of an empty one, when they could not be had in time; what comes
 * later is shown all the same.
 */
export const getRecentEvents =
  (countryCode: string, isWanted: () => boolean): AppThunk<Promise<void>> =>
  (dispatch) =>
    dispatch(
      whileEventsLoad(async () => {
        const load = async () => {
          const events = await fetchEvents(countryCode);
          if (isWanted()) dispatch(setRecentEventsRI(events));
        };
        const isLoaded = await attempt('RECENT EVENTS', () =>
          withTimeout(load(), Constants.RI_REPORTS_API_TIMEOUT),
        );
        if (!isLoaded && isWanted()) dispatch(clearRecentEventsRI());
      }),
    );
