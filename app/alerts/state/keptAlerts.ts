import { keep } from '../../core/known/keptFacts';
import { readKnown } from '../../core/known/known';
import type { AlertListItem } from '../types';
import { restoreAlerts } from './alertListReducer';

/** More than somebody reads again without a network, and quickly written. */
const keptCount = 20;

let newest: { of: AlertListItem[]; alerts: AlertListItem[] } = { of: [], alerts: [] };

/** The same list for the same alerts: the phone writes only what has changed. */
const pickNewest = (alerts: AlertListItem[]): AlertListItem[] => {
  if (newest.of !== alerts) newest = { of: alerts, alerts: alerts.slice(0, keptCount) };
  return newest.alerts;
};

/** An instruction can be read again after a restart, though no service answers. */
export const keptAlerts = keep({
  read: (state) => {
    const { value } = readKnown(state, 'organisationAlerts', state.alertListReducer.alerts);
    return value && pickNewest(value);
  },
  restore: restoreAlerts,
});
