import { StorageKeys } from '../../core/config/StorageKeys';
import { dataOf } from '../../core/network/judgeReply';
import type { AppThunk } from '../../core/store/types';
import { textOf } from '../../core/utils/readRecord';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { clearRecentEventsRI, setRecentEventsRI } from '../shared/eventsRIReducer';
import { RiskIntelligenceApiService } from '../shared/RiskIntelligenceApiService';
import type { RIRecentAlert, RIRecentEvent, SelectedPlace } from '../types';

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

/** Null for a country that the service doesn't know, and nothing without an answer. */
const fetchEvents = async (countryCode: string): Promise<RIRecentEvent[] | null | undefined> => {
  const { countryList } = await import('../../core/places/countryList.data');
  const name = countryList.find(({ code }) => code === countryCode)?.name.toUpperCase();
  if (!name) return null;
  const days = Number.parseInt((await keyValueStorage.get(StorageKeys.PREVIOUS_DAYS)) ?? '', 10);
  return dataOf(await RiskIntelligenceApiService.getRecentEvents(days || usualDays, name))
    ?.map(toRecentEvent)
    .sort((one, other) => Number(other.sentOn) - Number(one.sentOn))
    .slice(0, mostEvents);
};

/** The newest events of a country. There is no list, instead of an empty one, when they could not be had. */
export const getRecentEvents =
  ({ place, isWanted }: { place: SelectedPlace; isWanted: () => boolean }): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const events = await fetchEvents(place.code ?? '');
    if (isWanted()) dispatch(events ? setRecentEventsRI(events) : clearRecentEventsRI());
    return events !== undefined;
  };
