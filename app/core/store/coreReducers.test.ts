import { appReducer, hideToolbar, setShowToolbar, showToolbar } from './appReducer';
import { geoLocationReducer, getLocationPermission, requestLocationPermission } from './geoLocationReducer';
import {
  loadPermissionsError,
  loadPermissionsSuccess,
  permissionsReducer,
  setFeaturePermissions,
} from './permissionsReducer';

it('hides the tab bar where the switch says "show" with true', () => {
  const shown = appReducer(undefined, showToolbar());
  expect(shown.isHideToolbar).toBe(false);
  expect(appReducer(shown, setShowToolbar(true)).isHideToolbar).toBe(true);
  expect(appReducer(shown, hideToolbar()).isHideToolbar).toBe(true);
});

it('merges a position answer: null clears, absent fields stay', () => {
  const known = geoLocationReducer(
    undefined,
    getLocationPermission({ position: { latitude: 1, longitude: 2 }, locationPermission: 'ALLOW' }),
  );
  const refused = getLocationPermission({ position: null, locationPermission: 'DENY' });
  expect(geoLocationReducer(known, refused)).toEqual({
    isLoading: true,
    requestPermission: false,
    position: null,
    locationPermission: 'DENY',
    isMapDetailsVisible: true,
  });
  expect(geoLocationReducer(known, requestLocationPermission())).toMatchObject({
    isLoading: false,
    requestPermission: true,
    locationPermission: 'ALLOW',
  });
});

it('replaces the feature flags whole and keeps the menu after a failed load', () => {
  const loaded = permissionsReducer(undefined, loadPermissionsSuccess({ permissions: { Inbox: true } }));
  const state = permissionsReducer(loaded, setFeaturePermissions({ isSOSOn: true }));
  expect(state).toEqual({
    permissions: { Inbox: true },
    isLoading: false,
    featurePermissions: { isSOSOn: true },
  });
  expect(permissionsReducer(state, loadPermissionsError(500))).toBe(state);
});
