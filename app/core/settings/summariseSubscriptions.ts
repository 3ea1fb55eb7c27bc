import type { WeatherSubscriptions } from '../config/WeatherSubscriptions';
import type { SubscriptionsHelper } from './settingsReducer';

/** Counts the event types of which every level is on. */
export const summariseSubscriptions = (subscriptions: WeatherSubscriptions): SubscriptionsHelper => {
  const summary: SubscriptionsHelper = { totalCount: 0 };
  Object.entries(subscriptions).forEach(([group, events]) => {
    const isWhole = Object.entries(events).map(([event, levels]) => {
      const isOn = Object.values(levels).every(Boolean);
      // The same event type can stand in two groups.
      summary[`${group}${event}`] = isOn;
      return isOn;
    });
    const count = isWhole.filter(Boolean).length;
    summary[group] = count;
    summary.totalCount += count;
  });
  return summary;
};
