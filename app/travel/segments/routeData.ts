import { Constants } from '../../core/config/Constants';
import { localeStrings } from '../../localization/localeStrings';
import type { RouteDirection } from '../types';

export const routeData: readonly [inbound: RouteDirection, outbound: RouteDirection] = [
  { localeKey: Constants.INBOUND_LOCAL_KEY, value: true, id: 1 },
  { localeKey: Constants.OUTBOUND_LOCAL_KEY, value: false, id: 2 },
];

/** Names a direction in the current language. */
export const nameDirection = (direction: RouteDirection): RouteDirection => ({
  ...direction,
  name: localeStrings.textFor(direction.localeKey),
});

export const updateRouteData = (directions: readonly RouteDirection[]): RouteDirection[] =>
  directions.map(nameDirection);
