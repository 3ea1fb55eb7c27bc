import { startApp } from '../../../test/startApp';
import { authorizationManager } from '../../core/network/authorizationManager';
import { developerToggles } from '../../core/store/featuresReducer';
import { setFeaturePermissions } from '../../core/store/permissionsReducer';
import { getSettingItemsByKeys } from './getSettingItemsByKeys';

const shown = () =>
  getSettingItemsByKeys([
    'BASED_ALERT',
    'GHOSTING_LOCATION',
    'PRECISE_LOCATION_SHARING',
    'LOCATION_REPORTING',
    'NOTIFICATION_RANGE',
    'ALLOW_COMMUNITY_BASED_EVENTS',
  ]).map(({ key }) => key);

const precise = { isPreciseLocationOn: true, isTravelCountryIntelOn: true };

it.each([
  ['nothing but location-based alerts for everybody', {}, {}, []],
  ['masking only with a token of the risk service', { isRIGhostingOn: true }, {}, []],
  ['masking', { isRIGhostingOn: true }, { rivo: true }, ['GHOSTING_LOCATION']],
  ['precise sharing only where it is offered', precise, { rivo: true }, []],
  [
    'precise sharing only with country reports',
    { isPreciseLocationOn: true },
    { isPrecise: true, rivo: true },
    [],
  ],
  ['precise sharing only with a risk service', precise, { isPrecise: true }, []],
  ['precise sharing', precise, { isPrecise: true, rivo: true }, ['PRECISE_LOCATION_SHARING']],
  ['reports of the position only to a risk service', { isLocationReportingOn: true }, {}, []],
  ['reports of the position', { isLocationReportingOn: true }, { rivo: true }, ['LOCATION_REPORTING']],
  ['the range only where it is offered', { isNotificationRangeOn: true }, {}, []],
  ['the range', { isNotificationRangeOn: true }, { isRange: true }, ['NOTIFICATION_RANGE']],
  ['the events of a community', {}, { isArdenix: true }, ['ALLOW_COMMUNITY_BASED_EVENTS']],
])('offers %s', async (_name, person, build: Record<string, boolean>, rows) => {
  const { dispatch } = await startApp({ brand: build.isArdenix ? 'ardenix' : 'halvern', person: null });
  if (build.rivo) await authorizationManager.setToken('RIVO_TOKEN', 'r1');
  dispatch(setFeaturePermissions(person));
  dispatch(developerToggles.togglePreciseLocationSharingOption(build.isPrecise === true));
  dispatch(developerToggles.toggleNotificationRangeOption(build.isRange === true));
  expect(shown()).toEqual(['BASED_ALERT', ...rows]);
});
