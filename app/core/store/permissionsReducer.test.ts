import { loadPermissionsSuccess, permissionsReducer, setFeaturePermissions } from './permissionsReducer';

it('replaces the feature flags whole and keeps the menu', () => {
  const loaded = permissionsReducer(undefined, loadPermissionsSuccess({ permissions: { Inbox: true } }));
  expect(permissionsReducer(loaded, setFeaturePermissions({ isSOSOn: true }))).toEqual({
    permissions: { Inbox: true },
    featurePermissions: { isSOSOn: true },
  });
});
