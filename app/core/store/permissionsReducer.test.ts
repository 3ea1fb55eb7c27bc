import {
  loadPermissionsError,
  loadPermissionsSuccess,
  permissionsReducer,
  setFeaturePermissions,
} from './permissionsReducer';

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
