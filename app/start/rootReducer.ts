import { combineReducers, type Reducer, type UnknownAction } from 'redux';

import { alertsFeature } from '../alerts/feature';
import { authFeature } from '../auth/feature';
import { checkinFeature } from '../checkin/feature';
import { modalReducer } from '../components/dialogs/modalReducer';
import { knownReducer } from '../core/known/knownReducer';
import { geoLocationReducer } from '../core/location/geoLocationReducer';
import { sentReducer } from '../core/sent/sentReducer';
import { sessionReducer } from '../core/session/sessionReducer';
import { settingsReducer } from '../core/settings/settingsReducer';
import { appReducer } from '../core/store/appReducer';
import { featuresReducer } from '../core/store/featuresReducer';
import { networkReducer } from '../core/store/networkReducer';
import { permissionsReducer } from '../core/store/permissionsReducer';
import type { RootState } from '../core/store/types';
import { languageCodeReducer } from '../localization/languageCodeReducer';
import { mapFeature } from '../map/feature';
import { riskIntelligenceFeature } from '../risk-intelligence/feature';
import { safetyFeature } from '../safety/feature';
import { settingsFeature } from '../settings/feature';
import { travelFeature } from '../travel/feature';

const slices = {
  ...authFeature.reducers,
  ...alertsFeature.reducers,
  ...mapFeature.reducers,
  ...safetyFeature.reducers,
  ...checkinFeature.reducers,
  ...riskIntelligenceFeature.reducers,
  ...travelFeature.reducers,
  ...settingsFeature.reducers,
  appReducer,
  featuresReducer,
  geoLocationReducer,
  knownReducer,
  languageCodeReducer,
  modalReducer,
  networkReducer,
  permissionsReducer,
  sentReducer,
  sessionReducer,
  settingsReducer,
};

const joined = combineReducers(slices);

type Joined = ReturnType<typeof joined>;

declare module '../core/store/types' {
  // eslint-disable-next-line @typescript-eslint/no-empty-object-type
  interface RootState extends Joined {}
}

/** What outlives a sign-out: the device's own facts, and what the sign-in form remembers. */
const slicesOfTheDevice: ReadonlySet<string> = new Set([
  'appReducer',
  'countryCodeReducer',
  'featuresReducer',
  'geoLocationReducer',
  'languageCodeReducer',
  'loginReducer',
  'modalReducer',
  'networkReducer',
  'sentReducer',
  'sessionReducer',
  'settingsReducer',
  'vynReducer',
] satisfies (keyof RootState)[]);

const withoutPersonalData = (state: RootState): Partial<RootState> =>
  Object.fromEntries(Object.entries(state).filter(([name]) => slicesOfTheDevice.has(name)));

/** The next person on the phone finds nothing of the last one. */
const startingPoint = (state: RootState | undefined, type: string): Partial<RootState> | undefined => {
  if (type === 'LOG_OUT' || !state) return undefined;
  return type === 'LOGOUT_SUCCESS' ? withoutPersonalData(state) : state;
};

export const rootReducer: Reducer<RootState, UnknownAction, Partial<RootState>> = (state, action) =>
  joined(startingPoint(state as RootState | undefined, action.type), action);
